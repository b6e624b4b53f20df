using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Slides an object in from above and out again, and darkens the game behind it.</summary>
public sealed class SlideIn : Component
{
    private const float SlideTime = 0.25f;

    private static readonly Vector3 height = new(0, 760, 0);

    /// <summary>Tall enough to cover the view during the whole slide.</summary>
    [Required] public Veil veil = null!;

    /// <summary>Blocks touches while the object slides in or out.</summary>
    [Required] public SceneObject shield = null!;

    private Vector3? home;
    private bool isLeaving;

    public bool IsOpen => Object.IsActiveSelf && !isLeaving;

    private Tag Sliding => TagOf("_sliding");

    public void Open()
    {
        if (IsOpen)
        {
            return;
        }
        Vanish(); // it may still be sliding out
        home ??= LocalPosition;
        LocalPosition = home.Value + height;
        Object.SetActive(true);
        shield.SetActive(true);
        veil.Show(playAnimate: true);
        Stage.Tweens.MoveLocal(Object, home.Value, SlideTime, Sliding).Then(() => shield.SetActive(false));
    }

    /// <summary>Slides out, or closes at once if the object isn't visible.</summary>
    public void Close(bool playAnimate)
    {
        if (!playAnimate || !IsEnabled)
        {
            Vanish();
        }
        else if (!isLeaving)
        {
            isLeaving = true;
            shield.SetActive(true);
            veil.Hide(playAnimate: true);
            Stage.Tweens.Kill(Sliding);
            Stage.Tweens.MoveLocal(Object, home.GetValueOrDefault(LocalPosition) + height, SlideTime, Sliding).Then(Vanish);
        }
    }

    private void Vanish()
    {
        Stage.Tweens.Kill(Sliding);
        isLeaving = false;
        shield.SetActive(false);
        Object.SetActive(false);
        LocalPosition = home ?? LocalPosition;
    }
}

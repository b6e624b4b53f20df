using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// What opens over the game comes down from above like scenery, and leaves there. Behind it everything darkens, and what is on its way
/// out can't be tapped any more.
/// </summary>
public sealed class DropScene : Component
{
    private const float SlideTime = 0.25f;

    private static readonly Vector3 height = new(0, 760, 0);

    /// <summary>So high that it covers the view all the way.</summary>
    [Required] public Veil veil = null!;

    /// <summary>Lies over all of it while it leaves.</summary>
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
        Vanish(); // it may still be on its way out
        home ??= LocalPosition;
        LocalPosition = home.Value + height;
        Object.SetActive(true);
        veil.Show(playAnimate: true);
        Stage.Tweens.MoveLocal(Object, home.Value, SlideTime, Sliding);
    }

    /// <summary>What nobody has seen yet is gone at once.</summary>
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

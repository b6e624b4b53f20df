using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Darkens everything behind a dialog and blocks touches there.</summary>
public sealed class Veil : Component
{
    /// <summary>Seconds until it has appeared or disappeared. It blocks touches until the end.</summary>
    public float fadeTime = 0.25f;

    [OwnPart] public Frame frame = null!;

    public void Show(bool playAnimate)
    {
        if (!Object.IsActive)
        {
            frame.color = Color.Clear; // if it is still visible, it only gets darker again
            Object.SetActive(true);
        }
        if (playAnimate)
        {
            Fade(Color.White);
        }
        else
        {
            Stage.Tweens.Kill(Object.Id);
            frame.color = Color.White;
        }
    }

    public void Hide(bool playAnimate)
    {
        if (playAnimate && Object.IsActive)
        {
            Fade(Color.Clear).Then(() => Object.SetActive(false));
        }
        else
        {
            Stage.Tweens.Kill(Object.Id);
            Object.SetActive(false);
        }
    }

    private Tween Fade(Color to)
    {
        Stage.Tweens.Kill(Object.Id);
        return Stage.Tweens.Color(() => frame.color, color => frame.color = color, to, fadeTime, Object.Id);
    }
}

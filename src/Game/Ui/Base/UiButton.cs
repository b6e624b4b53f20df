using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A button of the interface. It is disabled for a moment after each click, so that fast taps don't open things twice.</summary>
public abstract class UiButton : UiObject
{
    private const float PulseTime = 0.25f;
    private const float PulseScale = 1.2f;

    [OwnPart] public TouchItem uiItem = null!;
    public float clickCooldown = 1;

    private Vector2 baseScale;

    private Tag Pulse => TagOf("_animate-scale");

    /// <summary>Grows and shrinks once, to draw attention.</summary>
    public void TriggerAnimate()
    {
        Stage.Tweens.Kill(Pulse);
        Stage.Tweens.Scale(Object, Object.LocalScale * PulseScale, PulseTime, Pulse)
            .Then(() => Stage.Tweens.Scale(Object, baseScale, PulseTime, Pulse));
    }

    protected abstract void OnButtonClick();

    protected override void OnAwake()
    {
        baseScale = Object.LocalScale;
        WhileEnabled(uiItem.Clicked, HandleClick);
        base.OnAwake();
    }

    private void HandleClick()
    {
        if (clickCooldown > 0)
        {
            uiItem.Enabled = false;
            Invoke(EndClickCooldown, clickCooldown);
        }
        OnButtonClick();
    }

    private void EndClickCooldown() => uiItem.Enabled = true;
}

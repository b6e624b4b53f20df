using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Animates a touch area like a button: it is pressed in, springs back and clicks. If disabled, it shakes.</summary>
public sealed class ButtonFeedback : Component
{
    private const float RestTime = 1;

    [OwnPart] public TouchItem uiItem = null!;
    [OwnPart] public Animator animator = null!;
    public Sound? clickShotSound;
    public Sound? refuseShotSound;

    private double lastClick = double.NegativeInfinity;

    protected override void OnAwake()
    {
        WhileEnabled(uiItem.Pressed, () => animator.SetBool("isPressed", true));
        WhileEnabled(uiItem.Released, () => animator.SetBool("isPressed", false));
        WhileEnabled(uiItem.Clicked, Click);
        WhileEnabled(uiItem.Refused, Refuse);
    }

    private void Click()
    {
        lastClick = Stage.Clock.Now;
        GameManager.PlayShotSound(clickShotSound);
    }

    private void Refuse()
    {
        // Right after a click, the button is only cooling down.
        if (Stage.Clock.Now > lastClick + RestTime)
        {
            animator.Play("shake_soft");
            GameManager.PlayShotSound(refuseShotSound);
        }
    }
}

using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Lets what can be tapped feel like a button: it gives way under the finger, springs back, and clicks.</summary>
public sealed class ButtonFeel : Component
{
    [OwnPart] public TouchItem uiItem = null!;
    [OwnPart] public Animator animator = null!;
    public Sound? clickShotSound;

    protected override void OnAwake()
    {
        WhileEnabled(uiItem.Pressed, () => animator.SetBool("isPressed", true));
        WhileEnabled(uiItem.Released, () => animator.SetBool("isPressed", false));
        WhileEnabled(uiItem.Clicked, () => GameManager.PlayShotSound(clickShotSound));
    }
}

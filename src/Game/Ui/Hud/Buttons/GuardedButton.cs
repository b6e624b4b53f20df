namespace Marigold.Game;

/// <summary>A button that can require passing the parental gate.</summary>
public abstract class GuardedButton : UiButton
{
    public bool parentalGate;

    /// <summary>A text that the parental gate shows.</summary>
    public string warning = "";

    /// <summary>Performs the button's action, after the gate if there is one.</summary>
    protected abstract void Act();

    protected override void OnButtonClick() => GameManager.AskParent(Act, isNeeded: parentalGate, warning);
}

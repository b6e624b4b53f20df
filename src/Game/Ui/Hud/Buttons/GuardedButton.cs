namespace Marigold.Game;

/// <summary>A button that can ask for a grown-up first.</summary>
public abstract class GuardedButton : UiButton
{
    public bool parentalGate;

    /// <summary>What the grown-up should know before.</summary>
    public string warning = "";

    /// <summary>What the button does, once it may.</summary>
    protected abstract void Act();

    protected override void OnButtonClick() => GameManager.AskGrownUp(Act, isNeeded: parentalGate, warning);
}

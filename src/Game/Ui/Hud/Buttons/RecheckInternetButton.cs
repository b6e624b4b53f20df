namespace Marigold.Game;

/// <summary>Looks whether the connection is back.</summary>
public sealed class RecheckInternetButton : UiButton
{
    protected override void OnButtonClick() => GameManager.CheckOnline();
}

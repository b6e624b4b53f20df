namespace Marigold.Game;

/// <summary>Checks the network connection again.</summary>
public sealed class RecheckInternetButton : UiButton
{
    protected override void OnButtonClick() => Reachability.Check();
}

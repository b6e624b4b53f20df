namespace Marigold.Game;

/// <summary>Looks once more whether there is a network.</summary>
public sealed class RecheckInternetButton : UiButton
{
    protected override void OnButtonClick() => Reachability.Check();
}

namespace Marigold.Game;

/// <summary>Opens a page in the web browser.</summary>
public sealed class LinkButton : GuardedButton
{
    public string linkURL = "";

    protected override void Act() => Links.Open(linkURL);
}

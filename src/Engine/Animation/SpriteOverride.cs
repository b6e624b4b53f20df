namespace Marigold.Engine;

/// <summary>
/// What a motion changes about how a sprite looks. The sprite's own picture and colour stay untouched, and show again when the motion
/// ends.
/// </summary>
internal sealed class SpriteOverride
{
    private string name = "";
    private bool isReplaced;
    private Picture? replaced;
    private Picture? shown;

    public Color Tint { get; set; } = Color.White;

    /// <summary>Whether the motion shows or hides the sprite; null leaves it to the sprite.</summary>
    public bool? IsShown { get; set; }

    /// <summary>Replaces the sprite's picture with another one of the same collection. Null shows its own again.</summary>
    public void Show(string? picture)
    {
        isReplaced = picture is not null;
        if (picture is not null && name != picture)
        {
            name = picture;
            replaced = null;
        }
    }

    /// <summary>Returns the picture to show instead of the sprite's own.</summary>
    public Picture ReplacementFor(Picture own)
    {
        if (!isReplaced)
        {
            return own;
        }
        if (replaced != own)
        {
            replaced = own;
            shown = own.FindSibling(name) ?? own;
        }
        return shown!;
    }
}

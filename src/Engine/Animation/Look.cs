namespace Marigold.Engine;

/// <summary>
/// What a motion shows over a sprite's own look, for as long as it likes. The sprite's own picture and colour stay what others made
/// them.
/// </summary>
internal sealed class Look
{
    private string name = "";
    private bool isReplaced;
    private Picture? over;
    private Picture? shown;

    public Color Tint { get; set; } = Color.White;

    /// <summary>Shown or hidden by the motion, or as the sprite itself wants it.</summary>
    public bool? IsShown { get; set; }

    /// <summary>Another drawing from the sheet of the sprite's own picture, or none for its own. The last one is remembered: eyes blink.</summary>
    public void Show(string? picture)
    {
        isReplaced = picture is not null;
        if (picture is not null && name != picture)
        {
            name = picture;
            over = null;
        }
    }

    /// <summary>What to show in place of a picture.</summary>
    public Picture Over(Picture own)
    {
        if (!isReplaced)
        {
            return own;
        }
        if (over != own)
        {
            over = own;
            shown = own.Beside(name) ?? own;
        }
        return shown!;
    }
}

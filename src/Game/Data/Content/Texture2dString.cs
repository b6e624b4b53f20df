using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A picture by its name, such as "food/Apple". "blank" shows nothing.</summary>
public sealed class Texture2dString
{
    public const string Blank = PictureLibrary.Blank;

    [Main] public string Name { get; init; } = Blank;

    public Picture? Picture => GameContent.Pictures.Find(Name);
}

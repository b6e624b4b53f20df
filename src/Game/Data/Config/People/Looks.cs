using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A hair colour in several shades. A person's hair colour level selects one of them.</summary>
public sealed class HairColorConfig
{
    [Main] public List<Color> Colors { get; init; } = [];
}

public sealed class SkinColorConfig
{
    [Main] public Color Color { get; init; } = Color.White;
}

/// <summary>Brows, eyes, a nose, cheeks, a mustache or a mouth.</summary>
public sealed class FacePartConfig
{
    [Main] public string CenterPartImage { get; init; } = Texture2dString.Blank;
}

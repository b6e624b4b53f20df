using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Eight layers around the head.</summary>
public sealed class HairStyleConfig : LayeredLook
{
    public string TopFrontPartImage => PartImage("HairTopFront");
    public string TopMiddleFrontPartImage => PartImage("HairTopMiddleFront");
    public string TopMiddleBackPartImage => PartImage("HairTopMiddleBack");
    public string TopBackPartImage => PartImage("HairTopBack");
    public string BottomFrontPartImage => PartImage("HairBottomFront");
    public string BottomMiddleFrontPartImage => PartImage("HairBottomMiddleFront");
    public string BottomMiddleBackPartImage => PartImage("HairBottomMiddleBack");
    public string BottomBackPartImage => PartImage("HairBottomBack");
}

/// <summary>One hair colour in its shades; a person's hair colour level chooses one of them.</summary>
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

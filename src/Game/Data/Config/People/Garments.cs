namespace Marigold.Game;

/// <summary>A garment in one piece, over shirt, trousers and skirt.</summary>
public sealed class OnesieConfig : LayeredLook
{
    public string ShirtCenterFrontPartImage => Part("ShirtCenterFront");
    public string ShirtCenterBackPartImage => Part("ShirtCenterBack");
    public string ShirtLeftTopPartImage => Part("ShirtLeftTop");
    public string ShirtLeftBottomPartImage => Part("ShirtLeftBottom");
    public string ShirtRightTopPartImage => Part("ShirtRightTop");
    public string ShirtRightBottomPartImage => Part("ShirtRightBottom");
    public string PantCenterFrontPartImage => Part("PantCenterFront");
    public string PantCenterBackPartImage => Part("PantCenterBack");
    public string PantLeftTopPartImage => Part("PantLeftTop");
    public string PantLeftBottomPartImage => Part("PantLeftBottom");
    public string PantRightTopPartImage => Part("PantRightTop");
    public string PantRightBottomPartImage => Part("PantRightBottom");
    public string SkirtCenterFrontPartImage => Part("SkirtCenterFront");
    public string SkirtCenterBackPartImage => Part("SkirtCenterBack");
}

public sealed class ShirtConfig : LayeredLook
{
    public string CenterFrontPartImage => Part("ShirtCenterFront");
    public string CenterBackPartImage => Part("ShirtCenterBack");
    public string LeftTopPartImage => Part("ShirtLeftTop");
    public string LeftBottomPartImage => Part("ShirtLeftBottom");
    public string RightTopPartImage => Part("ShirtRightTop");
    public string RightBottomPartImage => Part("ShirtRightBottom");
}

public sealed class PantConfig : LayeredLook
{
    public string CenterFrontPartImage => Part("PantCenterFront");
    public string CenterBackPartImage => Part("PantCenterBack");
    public string LeftTopPartImage => Part("PantLeftTop");
    public string LeftBottomPartImage => Part("PantLeftBottom");
    public string RightTopPartImage => Part("PantRightTop");
    public string RightBottomPartImage => Part("PantRightBottom");
}

public sealed class SkirtConfig : LayeredLook
{
    public string CenterFrontPartImage => Part("SkirtCenterFront");
    public string CenterBackPartImage => Part("SkirtCenterBack");
}

public sealed class SockConfig : LayeredLook
{
    public string LeftTopPartImage => Part("SockLeftTop");
    public string LeftBottomPartImage => Part("SockLeftBottom");
    public string RightTopPartImage => Part("SockRightTop");
    public string RightBottomPartImage => Part("SockRightBottom");
}

public sealed class ShoeConfig : LayeredLook
{
    public string LeftPartImage => Part("ShoeLeft");
    public string RightPartImage => Part("ShoeRight");
}

public sealed class UnderwearConfig : LayeredLook
{
    public string TopPartImage => Part("UnderwearTop");
    public string BottomPartImage => Part("UnderwearBottom");
}

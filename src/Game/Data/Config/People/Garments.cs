/*
 * Gives the layers of each kind of garment named properties, so that readers needn't spell the
 * layer keys. The properties call LayeredLook.PartImage, which looks up the key among the pictures
 * that LayeredLook.FindImages has stored for that look. Until FindImages has run, and for a layer
 * that no piece covers, the result is Texture2dString.Blank rather than null. The keys must match
 * the layer names in content exactly, because a misspelt key also yields the blank picture,
 * without a report.
 */
namespace Marigold.Game;

/// <summary>A garment in one piece, over shirt, trousers and skirt.</summary>
public sealed class OnesieConfig : LayeredLook
{
    /// <summary>
    /// FindImages appends the layer to the name of the picture: a piece drawn as "coat" that covers
    /// ShirtCenterFront gives "coat_ShirtCenterFront" here.
    /// </summary>
    public string ShirtCenterFrontPartImage => PartImage("ShirtCenterFront");
    public string ShirtCenterBackPartImage => PartImage("ShirtCenterBack");
    public string ShirtLeftTopPartImage => PartImage("ShirtLeftTop");
    public string ShirtLeftBottomPartImage => PartImage("ShirtLeftBottom");
    public string ShirtRightTopPartImage => PartImage("ShirtRightTop");
    public string ShirtRightBottomPartImage => PartImage("ShirtRightBottom");
    public string PantCenterFrontPartImage => PartImage("PantCenterFront");
    public string PantCenterBackPartImage => PartImage("PantCenterBack");
    public string PantLeftTopPartImage => PartImage("PantLeftTop");
    public string PantLeftBottomPartImage => PartImage("PantLeftBottom");
    public string PantRightTopPartImage => PartImage("PantRightTop");
    public string PantRightBottomPartImage => PartImage("PantRightBottom");
    public string SkirtCenterFrontPartImage => PartImage("SkirtCenterFront");
    public string SkirtCenterBackPartImage => PartImage("SkirtCenterBack");
}

public sealed class ShirtConfig : LayeredLook
{
    /// <summary>
    /// These are the same keys as in OnesieConfig, so a shirt layer renamed in content must change
    /// in both classes.
    /// </summary>
    public string CenterFrontPartImage => PartImage("ShirtCenterFront");
    public string CenterBackPartImage => PartImage("ShirtCenterBack");
    public string LeftTopPartImage => PartImage("ShirtLeftTop");
    public string LeftBottomPartImage => PartImage("ShirtLeftBottom");
    public string RightTopPartImage => PartImage("ShirtRightTop");
    public string RightBottomPartImage => PartImage("ShirtRightBottom");
}

public sealed class PantConfig : LayeredLook
{
    public string CenterFrontPartImage => PartImage("PantCenterFront");
    public string CenterBackPartImage => PartImage("PantCenterBack");
    public string LeftTopPartImage => PartImage("PantLeftTop");
    public string LeftBottomPartImage => PartImage("PantLeftBottom");
    public string RightTopPartImage => PartImage("PantRightTop");
    public string RightBottomPartImage => PartImage("PantRightBottom");
}

public sealed class SkirtConfig : LayeredLook
{
    public string CenterFrontPartImage => PartImage("SkirtCenterFront");
    public string CenterBackPartImage => PartImage("SkirtCenterBack");
}

public sealed class SockConfig : LayeredLook
{
    public string LeftTopPartImage => PartImage("SockLeftTop");
    public string LeftBottomPartImage => PartImage("SockLeftBottom");
    public string RightTopPartImage => PartImage("SockRightTop");
    public string RightBottomPartImage => PartImage("SockRightBottom");
}

public sealed class ShoeConfig : LayeredLook
{
    public string LeftPartImage => PartImage("ShoeLeft");
    public string RightPartImage => PartImage("ShoeRight");
}

public sealed class UnderwearConfig : LayeredLook
{
    /// <summary>
    /// If two pieces of one look cover the same layer, the later piece in its text supplies the
    /// picture.
    /// </summary>
    public string TopPartImage => PartImage("UnderwearTop");
    public string BottomPartImage => PartImage("UnderwearBottom");
}

/*
 * Keeps which garment of each kind a person wears and the sprites that draw it, and maps a
 * CostumeType to both. IdOf hands out the id field itself, to read or to replace, while LayersOf
 * collects the sprites of a kind with their name suffixes. Nothing here links the two: writing an
 * id leaves the sprites as they are, so whoever changes one must also update the layers. A onesie
 * has an id of its own but no sprites of its own, since it is drawn on the layers of shirt, pant
 * and skirt.
 */
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A person's clothes: the layers that show them, and the garment of each kind. 0 is none.</summary>
public sealed class HumanCostume
{
    /// <summary>Whether the person starts with random clothes.</summary>
    public bool randomCostumeOnInit;

    /// <summary>Whether the player can't put other clothes on the person.</summary>
    public bool lockCostume;

    /// <summary>
    /// A layer may be null, and LayersOf passes it on as null, so callers must check each entry.
    /// </summary>
    public Sprite? shirtCenterFrontSprite;
    public Sprite? shirtCenterBackSprite;
    public Sprite? shirtLeftTopSprite;
    public Sprite? shirtLeftBottomSprite;
    public Sprite? shirtRightTopSprite;
    public Sprite? shirtRightBottomSprite;

    public Sprite? pantCenterFrontSprite;
    public Sprite? pantCenterBackSprite;
    public Sprite? pantLeftTopSprite;
    public Sprite? pantLeftBottomSprite;
    public Sprite? pantRightTopSprite;
    public Sprite? pantRightBottomSprite;

    public Sprite? skirtCenterFrontSprite;
    public Sprite? skirtCenterBackSprite;

    public Sprite? sockLeftTopSprite;
    public Sprite? sockLeftBottomSprite;
    public Sprite? sockRightTopSprite;
    public Sprite? sockRightBottomSprite;

    public Sprite? shoeLeftSprite;
    public Sprite? shoeRightSprite;

    public Sprite? underwearTopSprite;
    public Sprite? underwearBottomSprite;

    /// <summary>
    /// Separate from shirtId, pantId and skirtId, which keep their values when this one is set,
    /// although all four kinds draw on the same layers.
    /// </summary>
    [Id("Onesie")] public int onesieId;
    [Id("Shirt")] public int shirtId;
    [Id("Pant")] public int pantId;
    [Id("Skirt")] public int skirtId;
    [Id("Sock")] public int sockId;
    [Id("Shoe")] public int shoeId;
    [Id("Underwear")] public int underwearId;

    /// <summary>The id of the garment of a kind.</summary>
    public ref int IdOf(CostumeType kind)
    {
        // Returns a reference to the field, so IdOf(CostumeType.Shirt) = 5 writes shirtId; a plain
        // var id = IdOf(...) only copies the number.
        switch (kind)
        {
            case CostumeType.Onesie: return ref onesieId;
            case CostumeType.Shirt: return ref shirtId;
            case CostumeType.Pant: return ref pantId;
            case CostumeType.Skirt: return ref skirtId;
            case CostumeType.Sock: return ref sockId;
            case CostumeType.Shoe: return ref shoeId;
            // Takes underwear and every kind without a case above. A new CostumeType needs its own
            // case here, or writing its id would overwrite the underwear's; LayersOf falls back to
            // underwear in the same way.
            default: return ref underwearId;
        }
    }

    /// <summary>The layers that show a kind of garment, with the suffixes of their pictures' names.</summary>
    internal (string Name, Sprite? Sprite)[] LayersOf(CostumeType kind) => kind switch
    {
        CostumeType.Onesie => [.. LayersOf(CostumeType.Shirt), .. LayersOf(CostumeType.Pant), .. LayersOf(CostumeType.Skirt)],
        CostumeType.Shirt =>
        [
            ("ShirtCenterFront", shirtCenterFrontSprite),
            ("ShirtCenterBack", shirtCenterBackSprite),
            ("ShirtLeftTop", shirtLeftTopSprite),
            ("ShirtLeftBottom", shirtLeftBottomSprite),
            ("ShirtRightTop", shirtRightTopSprite),
            ("ShirtRightBottom", shirtRightBottomSprite),
        ],
        CostumeType.Pant =>
        [
            ("PantCenterFront", pantCenterFrontSprite),
            ("PantCenterBack", pantCenterBackSprite),
            ("PantLeftTop", pantLeftTopSprite),
            ("PantLeftBottom", pantLeftBottomSprite),
            ("PantRightTop", pantRightTopSprite),
            ("PantRightBottom", pantRightBottomSprite),
        ],
        CostumeType.Skirt => [("SkirtCenterFront", skirtCenterFrontSprite), ("SkirtCenterBack", skirtCenterBackSprite)],
        CostumeType.Sock =>
        [
            ("SockLeftTop", sockLeftTopSprite),
            ("SockLeftBottom", sockLeftBottomSprite),
            ("SockRightTop", sockRightTopSprite),
            ("SockRightBottom", sockRightBottomSprite),
        ],
        CostumeType.Shoe => [("ShoeLeft", shoeLeftSprite), ("ShoeRight", shoeRightSprite)],
        _ => [("UnderwearTop", underwearTopSprite), ("UnderwearBottom", underwearBottomSprite)],
    };
}

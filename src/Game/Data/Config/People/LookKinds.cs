namespace Marigold.Game;

/// <summary>The kinds of clothes.</summary>
public enum CostumeType
{
    Onesie,
    Shirt,
    Pant,
    Skirt,
    Sock,
    Shoe,
    Underwear,
}

/// <summary>The parts of a person's looks.</summary>
public enum StyleType
{
    HairStyle,
    HairColor,
    SkinColor,
    Brow,
    Eye,
    Nose,
    Cheek,
    Mustache,
    Mouth,
}

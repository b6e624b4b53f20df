/*
 * Holds the sprites of a person's body, hair and face beside the ids of the chosen styles, the
 * locks on those styles, and a saved copy of three of the ids. Hair and Skin gather sprites into
 * groups that can be handled together, and IsLocked combines the locks into one answer for a
 * StyleType. KeepAsDefault must run after the starting ids are set and before the defaults are
 * read, as they are 0 until then. Writing an id changes no sprite here.
 */
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A person's looks: the layers of body, hair and face, and the style of each.</summary>
public sealed class HumanStyle
{
    /// <summary>Whether the person starts with a random style.</summary>
    public bool randomStyleOnInit;

    /// <summary>Keep styling tools from changing the person's style: all of it, or only one part.</summary>
    public bool lockStyle;
    /// <summary>
    /// The locks for single parts matter only while lockStyle is false.
    /// </summary>
    public bool lockHairStyle;
    public bool lockCheek;
    public bool lockMouth;

    public Sprite? headSprite;
    public Sprite? bodySprite;
    public Sprite? bodyMaskSprite;
    public Sprite? armLeftTopSprite;
    public Sprite? armLeftBottomSprite;
    public Sprite? armRightTopSprite;
    public Sprite? armRightBottomSprite;
    public Sprite? legLeftTopSprite;
    public Sprite? legLeftBottomSprite;
    public Sprite? legRightTopSprite;
    public Sprite? legRightBottomSprite;
    public Sprite? footLeftSprite;
    public Sprite? footRightSprite;

    public Sprite? hairTopFrontSprite;
    public Sprite? hairTopMiddleFrontSprite;
    public Sprite? hairTopMiddleBackSprite;
    public Sprite? hairTopBackSprite;
    public Sprite? hairBottomFrontSprite;
    public Sprite? hairBottomMiddleFrontSprite;
    public Sprite? hairBottomMiddleBackSprite;
    public Sprite? hairBottomBackSprite;
    /// <summary>
    /// Not part of Hair, so code that goes through that group doesn't reach this layer.
    /// </summary>
    public Sprite? hairLightSprite;

    public Sprite? browSprite;
    public Sprite? eyeSprite;
    public Sprite? noseSprite;
    public Sprite? cheekSprite;
    public Sprite? mustacheSprite;
    public Sprite? mouthSprite;
    public Sprite? cheekOpenMouthSprite;
    public Sprite? cheekEatSprite;

    [Id("HairStyle")] public int hairstyleId;
    [Id("HairColor")] public int haircolorId;

    /// <summary>The shade of the hair colour.</summary>
    public int haircolorLevel;
    [Id("SkinColor")] public int skincolorId;
    [Id("Brow")] public int browId;
    [Id("Eye")] public int eyeId;
    [Id("Nose")] public int noseId;
    [Id("Cheek")] public int cheekId;
    [Id("Mustache")] public int mustacheId;
    [Id("Mouth")] public int mouthId;

    /// <summary>The original style, which a dryer or a sponge restores.</summary>
    public int DefaultHairstyleId { get; private set; }
    public int DefaultCheekId { get; private set; }
    public int DefaultMouthId { get; private set; }

    /// <summary>The layers of the hair, with the suffixes of their pictures' names.</summary>
    internal (string Name, Sprite? Sprite)[] Hair =>
    [
        ("HairTopFront", hairTopFrontSprite),
        ("HairTopMiddleFront", hairTopMiddleFrontSprite),
        ("HairTopMiddleBack", hairTopMiddleBackSprite),
        ("HairTopBack", hairTopBackSprite),
        ("HairBottomFront", hairBottomFrontSprite),
        ("HairBottomMiddleFront", hairBottomMiddleFrontSprite),
        ("HairBottomMiddleBack", hairBottomMiddleBackSprite),
        ("HairBottomBack", hairBottomBackSprite),
    ];

    /// <summary>
    /// Spans body and face: the nose and two of the cheek sprites belong to it, but cheekSprite
    /// doesn't. Each read builds a new array from the current fields, and missing layers stay in it
    /// as null.
    /// </summary>
    internal Sprite?[] Skin =>
    [
        headSprite, cheekOpenMouthSprite, cheekEatSprite, bodySprite, bodyMaskSprite,
        armLeftTopSprite, armLeftBottomSprite, armRightTopSprite, armRightBottomSprite,
        legLeftTopSprite, legLeftBottomSprite, legRightTopSprite, legRightBottomSprite,
        footLeftSprite, footRightSprite, noseSprite,
    ];

    /// <summary>
    /// With only lockCheek set, Cheek gives true and Mouth false. With lockStyle set, every kind
    /// gives true, even those without a lock of their own.
    /// </summary>
    internal bool IsLocked(StyleType kind) => lockStyle || kind switch
    {
        StyleType.HairStyle => lockHairStyle,
        StyleType.Cheek => lockCheek,
        StyleType.Mouth => lockMouth,
        _ => false,
    };

    internal void KeepAsDefault()
    {
        // Copies the numbers, so later changes don't reach them: if hairstyleId is 3 now and
        // becomes 7, the default stays 3. A second call would then replace it with 7.
        DefaultHairstyleId = hairstyleId;
        DefaultCheekId = cheekId;
        DefaultMouthId = mouthId;
    }
}

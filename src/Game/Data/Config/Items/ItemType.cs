namespace Marigold.Game;

public enum ItemType
{
    General,
    Food,
    Book,
    Egg,
    Seed,
    Plant,
    MusicInstrument,
    Toy,
    Tool,
    Weapon,
    Magic,
    Misc,
    Accessory,
    Human_Costume,
}

/// <summary>Where on the body an accessory is worn.</summary>
public enum AccessoryGearType
{
    HelmGear,
    HeadGear,
    EyeGear,
    EarGear,
    BackGear,
    BodyGear,
}

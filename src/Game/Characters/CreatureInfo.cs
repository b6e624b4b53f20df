namespace Marigold.Game;

/// <summary>What an animal or a spirit is good at.</summary>
public enum AnimalStrength
{
    Cute,
    Strong,
    Smart,
    Magic,
    Lucky,
    Bravery,
    Mystery,
}

/// <summary>Who an animal or a spirit is.</summary>
public abstract class CreatureInfo
{
    public string name = "?????";

    /// <summary>The subtypes tell apart who shares a template.</summary>
    public int subtypeId;
    public int subtype2Id;
    public Gender gender;
    public RarityLevel rarityLevel;
    public AnimalStrength strengths;
    public int strengthLevel = 1;

    public int SubtypeId => subtypeId;
    public int Subtype2Id => subtype2Id;
    public Gender Gender => gender;
    public RarityLevel RarityLevel => rarityLevel;
    public AnimalStrength Strengths => strengths;
    public int StrengthLevel => strengthLevel;
}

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
    public int SubtypeId { get; set; }
    public int Subtype2Id { get; set; }
    public Gender Gender { get; set; }
    public RarityLevel RarityLevel { get; set; }
    public AnimalStrength Strengths { get; set; }
    public int StrengthLevel { get; set; } = 1;

}

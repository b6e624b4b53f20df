namespace Marigold.Game;

/// <summary>Who somebody is.</summary>
public abstract class CharacterInfo
{
    public string name = "?????";
    public Gender Gender { get; set; }
    public RarityLevel RarityLevel { get; set; }
    public int StrengthLevel { get; set; } = 1;

    /// <summary>What she is good at.</summary>
    public abstract string StrengthName { get; }
}

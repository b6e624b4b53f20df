namespace Marigold.Game;

/// <summary>The name and traits of a character.</summary>
public abstract class CharacterInfo
{
    public string name = "?????";
    public Gender Gender { get; set; }
    public RarityLevel RarityLevel { get; set; }
    public int StrengthLevel { get; set; } = 1;

    /// <summary>What the character is good at.</summary>
    public abstract string StrengthName { get; }
}

using Marigold.Engine;

namespace Marigold.Game;

/// <summary>What a person is good at.</summary>
public enum HumanStrength
{
    Cheerful,
    Funny,
    Popular,
    Superstar,
    Strength,
    Prince,
    Tiarina,
    Magic,
    Cook,
    Lucky,
    Bravery,
    Mystery,
}

/// <summary>The name and traits of a person.</summary>
public sealed class HumanInfo : ResidentInfo
{
    /// <summary>The index in the catalogue of people; -1 for a person who isn't in it.</summary>
    [Id("HumanCharacter")] public int HumanCharacterId { get; set; } = -1;
    public AgeGroup AgeGroup { get; set; }
    public HumanStrength Strengths { get; set; }
    public float brushHairCooldown = 10;

    public override string StrengthName => Strengths.ToString();

    public override float BrushCooldown => brushHairCooldown;

    protected override CareConfig GlobalConfig => HumanConfig.Data;
}

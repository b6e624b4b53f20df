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

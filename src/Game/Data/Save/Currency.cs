namespace Marigold.Game;

/// <summary>The three kinds of money.</summary>
public enum Currency
{
    Star,
    Heart,
    Diamond,
}

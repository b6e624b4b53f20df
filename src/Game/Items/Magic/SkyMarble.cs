namespace Marigold.Game;

/// <summary>The kinds of sky marbles. Each one's number is the index of its action in the magic altar.</summary>
public enum SkyMarble
{
    Fireball,
    Firework,
    Rain,
    Snow,
    Rainbow,
    Aurora,
    Pegasus,
    Dragon,
    GiantBean,
    Maple,
    ShootingStar,
}

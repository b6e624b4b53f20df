namespace Marigold.Game;

/// <summary>What a marble of the sky holds: the number of the altar's act.</summary>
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

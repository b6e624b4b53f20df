namespace Marigold.Game;

/// <summary>Heals sick animals nearby. It has no effect on people.</summary>
public sealed class Item_RecoveryGrassPot : SpreadingPot
{
    /// <summary>In percent.</summary>
    public float healChance = 100;

    protected override void Reach(Resident character)
    {
        if (character is Animal && Stage.Random.Happens(healChance))
        {
            character.Ailments.Heal();
        }
    }
}

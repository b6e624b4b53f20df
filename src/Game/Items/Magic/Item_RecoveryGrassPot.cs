namespace Marigold.Game;

/// <summary>Cures sick animals. People don't believe in it.</summary>
public sealed class Item_RecoveryGrassPot : SpreadingPot
{
    /// <summary>In percent.</summary>
    public float healChance = 100;

    protected override void Reach(Resident who)
    {
        if (who is Animal && Stage.Random.Happens(healChance))
        {
            who.Ailments.Heal();
        }
    }
}

namespace Marigold.Game;

/// <summary>Turns everybody green who isn't quick. The others are shocked.</summary>
public sealed class Item_PoisonPot : SpreadingPot
{
    /// <summary>In percent.</summary>
    public float poisonedChance = 50;

    protected override void Reach(Resident who)
    {
        if (Stage.Random.Happens(poisonedChance))
        {
            who.Ailments.Set(CharacterStatus.Poisoned);
        }
        else
        {
            who.EmotionDisplay(Emotion.Shock, playAnimate: false);
        }
    }
}

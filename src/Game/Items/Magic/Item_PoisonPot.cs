namespace Marigold.Game;

/// <summary>Poisons some of the characters nearby, and shocks the others.</summary>
public sealed class Item_PoisonPot : SpreadingPot
{
    /// <summary>In percent.</summary>
    public float poisonedChance = 50;

    protected override void Reach(Resident character)
    {
        if (Stage.Random.Happens(poisonedChance))
        {
            character.Ailments.Set(CharacterStatus.Poisoned);
        }
        else
        {
            character.EmotionDisplay(Emotion.Shock, playAnimate: false);
        }
    }
}

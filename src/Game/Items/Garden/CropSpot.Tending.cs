using Marigold.Engine;

namespace Marigold.Game;

// What is held over the soil: seeds, a watering can, a shovel.
public sealed partial class CropSpot
{
    private Item_Seed? heldOver;

    private void MeetSeeds(Collider met)
    {
        if (met.Object.Get<Item_Seed>() is { IsTouching: true } seed)
        {
            heldOver = seed;
            Stage.Tweens.Delay(WorkTime, DelayedCall, () =>
            {
                if (heldOver == seed && seed.Exists() && seed.IsTouching)
                {
                    AddSeed(seed, playAnimate: true);
                }
            });
        }
    }

    private void LoseSeeds(Collider left)
    {
        if (heldOver?.Object == left.Object)
        {
            heldOver = null;
        }
    }

    private void TellSeeds(DraggableObject dropped)
    {
        if (CurrentCrop == CropType.None && dropped is Item_Seed seed)
        {
            seed.AskForHand();
        }
    }

    private bool Treat(AbilityType ability)
    {
        if (CurrentCrop == CropType.None || ability is not (AbilityType.Water or AbilityType.Dig))
        {
            return false;
        }
        Stage.Tweens.Delay(WorkTime, DelayedCall, () =>
        {
            if (ability == AbilityType.Water)
            {
                WaterCrop(playAnimate: true);
            }
            else
            {
                RemoveCrop(playAnimate: true);
            }
        });
        return true;
    }
}

using Marigold.Engine;

namespace Marigold.Game;

// Reacts to seeds, watering cans and shovels that are held over the soil.
public sealed partial class CropSpot
{
    private Item_Seed? hoveringSeed;

    private void OnSeedEnter(Collider collider)
    {
        if (collider.Object.Get<Item_Seed>() is { IsTouching: true } seed)
        {
            hoveringSeed = seed;
            Stage.Tweens.Delay(WorkTime, DelayedCall, () =>
            {
                if (hoveringSeed == seed && seed.Exists() && seed.IsTouching)
                {
                    AddSeed(seed, playAnimate: true);
                }
            });
        }
    }

    private void OnSeedExit(Collider collider)
    {
        if (hoveringSeed?.Object == collider.Object)
        {
            hoveringSeed = null;
        }
    }

    private void OnSeedDropped(DraggableObject dropped)
    {
        if (CurrentCrop == CropType.None && dropped is Item_Seed seed)
        {
            seed.ShowHint();
        }
    }

    private bool OnAbility(AbilityType ability)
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

using Marigold.Engine;

namespace Marigold.Game;

// Reacts to seeds, watering cans and shovels that are held over the soil.
public sealed partial class CropSpot
{
    private Item_Seed? seedsOver;

    private void OnSeedsOver(Collider collider)
    {
        if (collider.Object.Get<Item_Seed>() is { IsTouching: true } seed)
        {
            seedsOver = seed;
            Stage.Tweens.Delay(WorkTime, DelayedCall, () =>
            {
                if (seedsOver == seed && seed.Exists() && seed.IsTouching)
                {
                    AddSeed(seed, playAnimate: true);
                }
            });
        }
    }

    private void OnSeedsGone(Collider collider)
    {
        if (seedsOver?.Object == collider.Object)
        {
            seedsOver = null;
        }
    }

    private void OnSeedsDropped(DraggableObject dropped)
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

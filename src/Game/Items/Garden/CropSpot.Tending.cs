using Marigold.Engine;

namespace Marigold.Game;

// Reacts to seeds, watering cans and shovels that are held over the soil.
public sealed partial class CropSpot
{
    /// <summary>The seed packets that fingers hold over the soil.</summary>
    private readonly HashSet<Item_Seed> hoveringSeeds = [];

    private void OnSeedEnter(Collider collider)
    {
        if (collider.Object.Get<Item_Seed>() is { IsTouching: true } seed)
        {
            hoveringSeeds.Add(seed);
            SowLater(seed);
        }
    }

    /// <summary>Sows the seeds if the packet is still held here by then.</summary>
    private void SowLater(Item_Seed seed) => Stage.Tweens.Delay(WorkTime, DelayedCall, () =>
    {
        if (hoveringSeeds.Contains(seed) && seed.Exists() && seed.IsTouching)
        {
            AddSeed(seed, playAnimate: true);
        }
    });

    private void OnSeedExit(Collider collider)
    {
        if (collider.Object.Get<Item_Seed>() is { } seed)
        {
            hoveringSeeds.Remove(seed);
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

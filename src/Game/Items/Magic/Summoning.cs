using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Summons an animal or a spirit for an item or a machine. There is one guest at a time.</summary>
public class Summoning
{
    /// <summary>The possible guests, with the weight of each.</summary>
    public Dictionary<AnimalData, float> animals = [];
    public Dictionary<SpiritData, float> spirits = [];

    public ParticleEffect? startSummonShotEffect;
    public Sound? startSummonShotSound;
    public ParticleEffect? stopSummonShotEffect;
    public Sound? stopSummonShotSound;

    /// <summary>The guest, while one is there.</summary>
    public DraggableObject? Guest { get; private set; }

    /// <summary>Raised when the guest was dismissed or removed.</summary>
    public Event OnLeave { get; } = new();

    /// <summary>Brings out a random guest with their feet at this point. Guests without a template are left out.</summary>
    public void Summon(AreaObject caller, Vector3 foot, bool playAnimate)
    {
        if (Guest is not null || caller.Stage.Random.Pick(FindTemplates()) is not { } template)
        {
            return;
        }
        Guest = caller.Spawn(template, foot, playAnimate);
        Guest.OnRemove.Add(OnGuestRemoved);
        (Guest as Animal)?.EnableForceStopEvoluton();
        if (playAnimate)
        {
            caller.PlayShotEffect(startSummonShotEffect, foot);
            caller.PlayShotSound(startSummonShotSound);
        }
    }

    /// <summary>Removes the guest.</summary>
    public void Dismiss(bool playAnimate)
    {
        if (Guest is { } guest)
        {
            guest.OnRemove.Remove(OnGuestRemoved);
            EndVisit(guest, playAnimate);
            guest.Remove();
        }
    }

    private void OnGuestRemoved(DraggableObject guest) => EndVisit(guest, playAnimate: true);

    private void EndVisit(DraggableObject guest, bool playAnimate)
    {
        Guest = null;
        if (playAnimate)
        {
            guest.PlayShotEffect(stopSummonShotEffect, guest.GetBasePosition());
            guest.PlayShotSound(stopSummonShotSound);
        }
        OnLeave.Raise();
    }

    private Dictionary<DraggableObject, float> FindTemplates()
    {
        var entries = animals.Select(animal => (AnimalConfig.Prefab.GetPrefab(animal.Key), animal.Value))
            .Concat(spirits.Select(spirit => (SpiritConfig.Prefab.GetPrefab(spirit.Key), spirit.Value)));
        var templates = new Dictionary<DraggableObject, float>();
        foreach (var (name, chance) in entries)
        {
            if (name?.Find<DraggableObject>() is { } template)
            {
                templates[template] = chance;
            }
        }
        return templates;
    }
}

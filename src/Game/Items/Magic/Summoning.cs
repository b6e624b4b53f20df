using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// Calls an animal or a spirit for a while: a flute its lion, an altar its horse. There is one guest at a time, and he can leave before
/// he is sent home.
/// </summary>
public class Summoning
{
    /// <summary>Who may come, each with his chance.</summary>
    public Dictionary<AnimalData, float> animals = [];
    public Dictionary<SpiritData, float> spirits = [];

    public ParticleEffect? startSummonShotEffect;
    public Sound? startSummonShotSound;
    public ParticleEffect? stopSummonShotEffect;
    public Sound? stopSummonShotSound;

    /// <summary>Who is there because of this.</summary>
    public DraggableObject? Guest { get; private set; }

    /// <summary>The guest has left: he was sent home, or taken away.</summary>
    public Event OnLeave { get; } = new();

    /// <summary>One of them comes, his feet at this place. Who isn't drawn yet can't.</summary>
    public void Call(AreaObject caller, Vector3 foot, bool playAnimate)
    {
        if (Guest is not null || caller.Stage.Random.Pick(Guests()) is not { } template)
        {
            return;
        }
        Guest = caller.BringOut(template, foot, playAnimate);
        Guest.OnRemove.Add(SeeOff);
        (Guest as Animal)?.EnableForceStopEvoluton();
        if (playAnimate)
        {
            caller.PlayShotEffect(startSummonShotEffect, foot);
            caller.PlayShotSound(startSummonShotSound);
        }
    }

    /// <summary>Sends the guest home.</summary>
    public void Dismiss(bool playAnimate)
    {
        if (Guest is { } guest)
        {
            guest.OnRemove.Remove(SeeOff);
            Part(guest, playAnimate);
            guest.Remove();
        }
    }

    private void SeeOff(DraggableObject guest) => Part(guest, playAnimate: true);

    private void Part(DraggableObject guest, bool playAnimate)
    {
        Guest = null;
        if (playAnimate)
        {
            guest.PlayShotEffect(stopSummonShotEffect, guest.GetBasePosition());
            guest.PlayShotSound(stopSummonShotSound);
        }
        OnLeave.Raise();
    }

    private Dictionary<DraggableObject, float> Guests()
    {
        var known = animals.Select(animal => (AnimalConfig.Prefab.GetPrefab(animal.Key), animal.Value))
            .Concat(spirits.Select(spirit => (SpiritConfig.Prefab.GetPrefab(spirit.Key), spirit.Value)));
        var drawn = new Dictionary<DraggableObject, float>();
        foreach (var (name, chance) in known)
        {
            if (name?.Find<DraggableObject>() is { } template)
            {
                drawn[template] = chance;
            }
        }
        return drawn;
    }
}

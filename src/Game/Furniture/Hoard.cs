using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Furniture has more in it than one sees: a tap on it brings out one of these things, too, and each time another one.</summary>
public sealed class Hoard : Component
{
    /// <summary>At so many places they come down, so far apart: nothing hides what came before it.</summary>
    private const int Places = 5;
    private const float Gap = 60;

    /// <summary>While so many lie about, or one of each, no more come: they would bury the room.</summary>
    private const int Most = 6;

    /// <summary>The furniture answers the tap first.</summary>
    private const float SoundDelay = 0.35f;

    /// <summary>All of them come, in any order, before one comes again.</summary>
    [Main] public DraggableObject[] things = [];

    /// <summary>For so many seconds after one was found there is no other.</summary>
    public float cooldown = 6;
    public ParticleEffect? shotEffect;
    public Sound? shotSound;

    private readonly List<DraggableObject> lying = [];
    private int next;
    private int given;
    private double readyAt;

    private Furniture Home => Object.GetInParents<Furniture>()!;

    protected override void OnAwake() => WhileEnabled(Home.uiItem.Clicked, Give);

    private void Give()
    {
        var ground = Home.GetAreaParent()?.DraggableObjectParent;
        lying.RemoveAll(thing => !thing.Object.IsActive || thing.Object.Parent != ground);
        if (Stage.Clock.Now < readyAt || things.Length == 0 || lying.Count >= Math.Max(Most, things.Length))
        {
            return;
        }
        readyAt = Stage.Clock.Now + cooldown;
        if (next == 0)
        {
            Stage.Random.Shuffle<DraggableObject>(things);
        }
        var place = Position + new Vector3(Gap * (given++ * 2 % Places - Places / 2), 0, 0);
        var found = Stage.SpawnFromPool(things[next], ground, place, things[next].Object.Turn);
        found.ReturnToArea();
        found.Emerge();
        lying.Add(found);
        next = (next + 1) % things.Length;
        Home.PlayShotEffect(shotEffect, Position);
        Stage.Tweens.Delay(SoundDelay, Object.Id, () => Home.PlayShotSound(shotSound));
    }
}

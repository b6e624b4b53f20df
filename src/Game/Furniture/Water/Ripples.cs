using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// The effects of water on the objects in it: a ring around them, a dip when they arrive, and a splash when they arrive or are touched.
/// Water also puts out fires, and transforms items that react to it.
/// </summary>
internal sealed class Ripples(FixedObject owner, ParticleEffect? ring, ParticleEffect? splash, Sound? sound)
{
    private const string Ring = "WaterRipple";
    private const float HumanDip = 40;
    private const float SinkTime = 0.5f;
    private const float RiseTime = 1;

    /// <summary>Added to a sitting person's height when checking whether they reach out of the water.</summary>
    private const float HumanSlack = 50;

    /// <summary>Where the surface of the water meets an object, and whether the object reaches through it.</summary>
    private readonly record struct Surface(Vector3 At, bool IsCrossed);

    /// <summary>Adds the effects to everything that swims, floats or sinks in the water.</summary>
    public void AddTo(WaterArea water)
    {
        water.OnRemoveChild.Add(static (thing, _) => thing.RemoveEnhanceEffect(Ring));
        water.OnOrganizeChildComplete.Add((thing, playAnimate) =>
        {
            var surface = SurfaceOf(thing, water);
            Wet(thing);
            if (!thing.IsRemoving)
            {
                Dip(thing, water.deep);
                Settle(thing, surface);
            }
            if (playAnimate)
            {
                Splash(surface);
            }
        });
        water.OnTouchChild.Add(thing =>
        {
            thing.RemoveEnhanceEffect(Ring);
            Splash(SurfaceOf(thing, water));
        });
    }

    /// <summary>Adds the effects to guests who sit at the edge with their feet in the water.</summary>
    /// <param name="deep">The height of the water above the seat.</param>
    public void AddTo(SitSpot seat, float deep)
    {
        seat.OnRemoveChild.Add(static (thing, _) => thing.RemoveEnhanceEffect(Ring));
        seat.OnOrganizeChildComplete.Add((thing, playAnimate) =>
        {
            var surface = SurfaceOf(thing, seat, deep);
            Wet(thing);
            Settle(thing, surface);
            if (playAnimate)
            {
                Splash(surface);
            }
        });
        seat.OnTouchChild.Add(thing =>
        {
            thing.RemoveEnhanceEffect(Ring);
            var surface = SurfaceOf(thing, seat, deep);
            if (surface.IsCrossed)
            {
                owner.PlayShotEffect(splash, surface.At);
            }
            owner.PlayShotSound(sound);
        });
    }

    private void Settle(DraggableObject thing, Surface surface)
    {
        if (surface.IsCrossed)
        {
            thing.AddEnhanceEffect(Ring, ring, surface.At, thing.Object); // doesn't move with the body when a swimmer falls asleep
        }
    }

    private void Splash(Surface surface)
    {
        owner.PlayShotEffect(splash, surface.At);
        owner.PlayShotSound(sound);
    }

    private static void Wet(DraggableObject thing)
    {
        (thing as Resident)?.Ailments.Extinguish();
        (thing as Item)?.Transformation(ItemTransformationTrigger.OnTouchWater, playAnimate: true);
    }

    /// <summary>The surface at an object in the water. The top of a sunken item, or of what stands on it, may be dry.</summary>
    private static Surface SurfaceOf(DraggableObject thing, WaterArea water)
    {
        var at = thing.Axis.Position;
        if (thing.State != ObjectState.Sink)
        {
            return new(at with { Y = water.SurfaceAt(thing) }, IsCrossed: true);
        }
        float height = thing.GetSize(thing.State).Y;
        return new(at with { Y = thing.GetBasePosition().Y + MathF.Min(height, water.deep) }, height > water.deep);
    }

    private static Surface SurfaceOf(DraggableObject thing, SitSpot seat, float deep)
    {
        float height = thing is Human ? thing.GetTopExtents(false) + HumanSlack : thing.GetSize().Y;
        return new(thing.Axis.Position with { Y = seat.GetChildParent().Position.Y + deep }, deep < height);
    }

    /// <summary>Lets an arriving object dip into the water for a moment, if it is small enough.</summary>
    private static void Dip(DraggableObject thing, float deep)
    {
        float below = thing.GetBottomExtents(false);
        if (thing.State != ObjectState.Sink && below < deep)
        {
            thing.Dip(thing is Human ? HumanDip : below / 4, SinkTime, RiseTime);
        }
    }
}

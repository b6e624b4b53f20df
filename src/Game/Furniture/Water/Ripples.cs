using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// The effects of water on the objects in it: they are surrounded by a ring, dip when they arrive, and splash then and when they are
/// touched. Water also puts out fires, and transforms items that react to it.
/// </summary>
internal sealed class Ripples(FixedObject owner, ParticleEffect? ring, ParticleEffect? splash, Sound? sound)
{
    private const string Ring = "WaterRipple";
    private const float HumanDip = 40;
    private const float SinkTime = 0.5f;
    private const float RiseTime = 1;

    /// <summary>Added to a person's height when checking whether someone on a seat reaches out of the water.</summary>
    private const float HumanSlack = 50;

    /// <summary>Where the surface of the water meets an object, and whether the object reaches through it.</summary>
    private readonly record struct Surface(Vector3 At, bool IsCrossed);

    /// <summary>Adds the effects to everything that swims, floats or sinks in the water.</summary>
    public void AddTo(WaterArea water)
    {
        water.OnRemoveChild.Add(static (who, _) => who.RemoveEnhanceEffect(Ring));
        water.OnOrganizeChildComplete.Add((who, playAnimate) =>
        {
            var surface = SurfaceOf(who, water);
            Wet(who);
            if (!who.IsRemoving)
            {
                Dip(who, water.deep);
                Settle(who, surface);
            }
            if (playAnimate)
            {
                Splash(surface);
            }
        });
        water.OnTouchChild.Add(who =>
        {
            who.RemoveEnhanceEffect(Ring);
            Splash(SurfaceOf(who, water));
        });
    }

    /// <summary>Adds the effects to guests who sit at the edge with their feet in the water.</summary>
    /// <param name="deep">The height of the water above the seat.</param>
    public void AddTo(SitSpot seat, float deep)
    {
        seat.OnRemoveChild.Add(static (who, _) => who.RemoveEnhanceEffect(Ring));
        seat.OnOrganizeChildComplete.Add((who, playAnimate) =>
        {
            var surface = SurfaceOf(who, seat, deep);
            Wet(who);
            Settle(who, surface);
            if (playAnimate)
            {
                Splash(surface);
            }
        });
        seat.OnTouchChild.Add(who =>
        {
            who.RemoveEnhanceEffect(Ring);
            var surface = SurfaceOf(who, seat, deep);
            if (surface.IsCrossed)
            {
                owner.PlayShotEffect(splash, surface.At);
            }
            owner.PlayShotSound(sound);
        });
    }

    private void Settle(DraggableObject who, Surface surface)
    {
        if (surface.IsCrossed)
        {
            who.AddEnhanceEffect(Ring, ring, surface.At, who.Object); // doesn't move with the body when a swimmer falls asleep
        }
    }

    private void Splash(Surface surface)
    {
        owner.PlayShotEffect(splash, surface.At);
        owner.PlayShotSound(sound);
    }

    private static void Wet(DraggableObject who)
    {
        (who as Resident)?.Ailments.Extinguish();
        (who as Item)?.Transformation(ItemTransformationTrigger.OnTouchWater, playAnimate: true);
    }

    /// <summary>The surface at an object in the water. The top of a sunken item may be dry.</summary>
    private static Surface SurfaceOf(DraggableObject who, WaterArea water)
    {
        var at = who.Axis.Position;
        if (who.State != ObjectState.Sink)
        {
            return new(at with { Y = water.SurfaceAt(who) }, IsCrossed: true);
        }
        float height = who.GetSize().Y;
        return new(at with { Y = who.GetBasePosition().Y + MathF.Min(height, water.deep) }, height > water.deep);
    }

    private static Surface SurfaceOf(DraggableObject who, SitSpot seat, float deep)
    {
        float height = who is Human ? who.GetTopExtents(false) + HumanSlack : who.GetSize().Y;
        return new(who.Axis.Position with { Y = seat.GetChildParent().Position.Y + deep }, deep < height);
    }

    /// <summary>Lets an arriving object dip into the water for a moment, if it is small enough.</summary>
    private static void Dip(DraggableObject who, float deep)
    {
        float below = who.GetBottomExtents(false);
        if (who.State != ObjectState.Sink && below < deep)
        {
            who.Dip(who is Human ? HumanDip : below / 4, SinkTime, RiseTime);
        }
    }
}

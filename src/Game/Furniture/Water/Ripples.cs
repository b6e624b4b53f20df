using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// What water does with whoever is in it: a ring lies around him, he dips when he comes, and it splashes then and whenever he is touched.
/// It puts out fires, and changes the things that water changes.
/// </summary>
internal sealed class Ripples(FixedObject owner, ParticleEffect? ring, ParticleEffect? splash, Sound? sound)
{
    private const string Ring = "WaterRipple";
    private const float HumanDip = 40;
    private const float SinkTime = 0.5f;
    private const float RiseTime = 1;

    /// <summary>Who sits half in the water seems to be a little larger than he is.</summary>
    private const float HumanSlack = 50;

    /// <summary>Where the water meets somebody, and whether he reaches out of it there.</summary>
    private readonly record struct Surface(Vector3 At, bool IsCrossed);

    /// <summary>For all who swim, float or lie there.</summary>
    public void Stir(WaterArea water)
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

    /// <summary>For who sits at the edge with his feet in the water.</summary>
    /// <param name="deep">So high above the seat the water stands.</param>
    public void Stir(SitSpot seat, float deep)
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
            who.AddEnhanceEffect(Ring, ring, surface.At, who.Object); // the water stays where it is when he falls asleep on it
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

    /// <summary>Of what has sunk the top may be dry.</summary>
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

    /// <summary>Whoever is small enough goes under a little when he comes.</summary>
    private static void Dip(DraggableObject who, float deep)
    {
        float below = who.GetBottomExtents(false);
        if (who.State != ObjectState.Sink && below < deep)
        {
            who.Dip(who is Human ? HumanDip : below / 4, SinkTime, RiseTime);
        }
    }
}

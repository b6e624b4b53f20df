using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

// What a character wears and holds.
public abstract partial class Resident
{
    private readonly List<HeldPoint> heldPoints = [];

    /// <summary>In the dock, includes wide accessories such as wings and hats, so that characters in a row don't overlap.</summary>
    public override Vector3 GetSize(ObjectState state)
    {
        var size = base.GetSize(state);
        foreach (var point in state == ObjectState.Collect ? heldPoints : [])
        {
            if (point is WearPoint { Thing: { } worn })
            {
                size.X = MathF.Max(size.X, worn.GetSize(ObjectState.Custom).X * point.Point.LocalScale.X);
            }
        }
        return size;
    }

    public override void CollectChildObject(bool registeredOnly, bool playAnimate)
    {
        base.CollectChildObject(registeredOnly, playAnimate);
        foreach (var held in Held())
        {
            Collect(held, registeredOnly, playAnimate);
        }
    }

    /// <summary>Whether the accessory suits this character.</summary>
    protected abstract bool CanWear(Item_Accessory accessory);

    /// <summary>Adds a point at which the character can wear accessories.</summary>
    /// <param name="reach">How close to the point an accessory must be let go.</param>
    /// <param name="starter">What the character wears there from the start.</param>
    protected WearPoint? WearAt(SceneObject? bodyPoint, float reach, Item_Accessory? starter, params AccessoryGearType[] gears)
    {
        if (bodyPoint is null)
        {
            return null;
        }
        var point = new WearPoint(this, bodyPoint, heldPoints, thing =>
            thing is Item_Accessory accessory && gears.Contains(accessory.Gear) && CanWear(accessory));
        HoldAt(point, _ => Shot.WearAccessory, isPleased: true);
        TakeNear(bodyPoint, reach, point);
        GiveStarter(point, starter);
        return point;
    }

    /// <summary>Lets the character put on accessories that are let go near a part of the body, wherever they are worn.</summary>
    protected void TakeNear(SceneObject part, float reach, WearPoint point) =>
        Senses.Add(new(part, reach, thing => point.Suits(thing) && IsReadyToDress, thing => point.Take(thing, playAnimate: true))
        {
            HasPriority = true,
        });

    /// <summary>Gives the character a copy of what content lets them wear or hold from the start.</summary>
    protected void GiveStarter(HeldPoint point, DraggableObject? starter)
    {
        if (starter is not null)
        {
            var copy = Stage.Copy(starter.Object, point.Point, point.Point.Position, 0).Get<DraggableObject>()!;
            copy.Init();
            point.Take(copy, playAnimate: false);
        }
    }

    /// <summary>Adds a point at which the character wears or holds something.</summary>
    protected void HoldAt(HeldPoint point, Func<DraggableObject, Shot> shot, bool isPleased)
    {
        heldPoints.Add(point);
        point.OnSettled.Add((held, playAnimate) =>
        {
            held.SwitchMode(ModeOfHeld);
            if (playAnimate)
            {
                if (isPleased)
                {
                    EmotionDisplay(Emotion.Happy, false);
                }
                Show(shot(held), point.Point);
            }
        });
    }

    protected override void RefreshChildObjectMode()
    {
        Held().ForEach(held => held.SwitchMode(ModeOfHeld));
        base.RefreshChildObjectMode();
    }

    protected override void ReleaseChildObjects()
    {
        heldPoints.ForEach(static point => point.Drop(playAnimate: true));
        base.ReleaseChildObjects();
    }

    /// <summary>The mode of what the character wears, holds or carries on their back. In the dock, nothing can be taken off.</summary>
    protected override DraggableMode ModeOfHeld => DraggableMode == DraggableMode.Collect ? DraggableMode.Lock : base.ModeOfHeld;

    /// <summary>Whether the character can be dressed: not while they are busy, burned or frozen.</summary>
    protected bool IsReadyToDress => !Ailments.IsHelpless && !IsDoingSomething;

    private List<DraggableObject> Held() => [.. heldPoints.Select(point => point.Thing).OfType<DraggableObject>()];
}

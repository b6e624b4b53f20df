using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

// What somebody wears and has in the hands. It goes where she goes; what something new has replaced lies beside her.
public abstract partial class Resident
{
    private readonly List<HeldPoint> places = [];

    /// <summary>With her wings and the brim of her hat she needs more room in a row.</summary>
    public override Vector3 GetSize(ObjectState state)
    {
        var size = base.GetSize(state);
        foreach (var place in places)
        {
            if (place is WearPoint { Thing: { } worn })
            {
                size.X = MathF.Max(size.X, worn.GetSize(ObjectState.Custom).X * place.Point.LocalScale.X);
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

    /// <summary>Whether such a thing is made for her.</summary>
    protected abstract bool CanWear(Item_Accessory accessory);

    /// <summary>Here she wears something.</summary>
    /// <param name="reach">So near to the place it may be let go.</param>
    /// <param name="starter">What she wears there from the start.</param>
    protected WearPoint? WearAt(SceneObject? place, float reach, Item_Accessory? starter, params AccessoryGearType[] gears)
    {
        if (place is null)
        {
            return null;
        }
        var point = new WearPoint(this, place, places, thing => thing is Item_Accessory accessory && gears.Contains(accessory.Gear) && CanWear(accessory));
        HoldAt(point, _ => Shot.WearAccessory, isPleased: true);
        Senses.Add(new(place, reach, thing => point.Suits(thing) && IsReadyToDress, thing => point.Take(thing, playAnimate: true)) { IsMadeForIt = true });
        GiveStarter(point, starter);
        return point;
    }

    /// <summary>What content gives her from the start is one of its kind, made for her.</summary>
    protected void GiveStarter(HeldPoint point, DraggableObject? starter)
    {
        if (starter is not null)
        {
            var own = Stage.Copy(starter.Object, point.Point, point.Point.Position, 0).Get<DraggableObject>()!;
            own.Init();
            point.Take(own, playAnimate: false);
        }
    }

    /// <summary>Here she holds something.</summary>
    protected void HoldAt(HeldPoint point, Func<DraggableObject, Shot> shot, bool isPleased)
    {
        places.Add(point);
        point.OnSettled.Add((held, playAnimate) =>
        {
            held.SwitchMode(ModeOfWorn);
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
        Held().ForEach(held => held.SwitchMode(ModeOfWorn));
        base.RefreshChildObjectMode();
    }

    protected override void ReleaseChildObjects()
    {
        foreach (var place in places)
        {
            var held = place.Thing;
            place.Drop(playAnimate: true);
            held?.Scatter();
        }
        base.ReleaseChildObjects();
    }

    /// <summary>Nothing is pulled off somebody who is put away in the dock.</summary>
    private DraggableMode ModeOfWorn => DraggableMode == DraggableMode.Collect ? DraggableMode.Lock : ModeOfHeld;

    /// <summary>Nobody is dressed while she eats, burns or is frozen.</summary>
    protected bool IsReadyToDress => !Ailments.IsHelpless && !IsDoingSomething;

    private List<DraggableObject> Held() => [.. places.Select(place => place.Thing).OfType<DraggableObject>()];
}

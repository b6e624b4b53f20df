using Marigold.Engine;

namespace Marigold.Game;

// What an animal produces: a hen lays an egg when tapped, a sheep gives wool when brushed. Then there is a cooldown.
public partial class Animal
{
    private readonly Countdown produceCooldown;

    /// <summary>Produces the item for this event, if there is one and chance allows it.</summary>
    public void Produce(AnimalProduceEvent produceEvent, bool playAnimate)
    {
        if (!IsInArea || IsDoingSomething || produceCooldown.IsRunning || !Ailments.IsWell
            || ProduceConfig.Of(data.ToAnimalData(), produceEvent) is not { } product
            || !Stage.Random.Happens(product.produceChance)
            || ItemConfig.Prefab.GetPrefab(product.produceData)?.Find<Item>() is not { } template)
        {
            return;
        }
        var from = points.produce ?? points.body ?? Axis;
        var made = Stage.SpawnFromPool(template, GetAreaParent()?.DraggableObjectParent, from.Position, 0);
        DropInFront(made, playAnimate);
        made.GrowIn();
        Discoveries.Announce(made, AnnouncementDelay);
        if (playAnimate)
        {
            Show(Shot.Produce, from);
        }
        produceCooldown.Start(product.produceCooldown);
    }

    /// <summary>Gives the animal experience for good care, and may make them produce something.</summary>
    internal override void OnCared(Want kind, CareResult result)
    {
        if (kind == Want.Food)
        {
            EarnExp((int)result, result == CareResult.Fulfilled ? wants.food.MatchRewardDuration : 0);
        }
        else if (result == CareResult.Fulfilled && kind is not (Want.BrushTeeth or Want.RubSoap))
        {
            EarnExp(1);
        }
        if (ProduceEventOf(kind, result) is { } produceEvent)
        {
            Produce(produceEvent, playAnimate: true);
        }
    }

    private static AnimalProduceEvent? ProduceEventOf(Want kind, CareResult result) => kind switch
    {
        Want.Food => AnimalProduceEvent.OnEat + (int)result,
        Want.Brush => AnimalProduceEvent.OnBrush + (int)result,
        Want.Day => result == CareResult.None ? AnimalProduceEvent.OnDay : AnimalProduceEvent.OnDayWhileWanted,
        Want.Night => result == CareResult.None ? AnimalProduceEvent.OnNight : AnimalProduceEvent.OnNightWhileWanted,
        _ => null,
    };
}

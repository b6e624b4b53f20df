using Marigold.Engine;

namespace Marigold.Game;

// What an animal gives: the hen an egg when she is tapped, the sheep some wool when it is brushed. Then it rests for a while.
public partial class Animal
{
    private readonly Countdown produceCooldown;

    /// <summary>Gives what it has for such a moment, if it feels like it.</summary>
    public void Produce(AnimalProduceEvent moment, bool playAnimate)
    {
        if (IsDoingSomething || produceCooldown.IsRunning || !Ailments.IsWell
            || ProduceConfig.Of(data.ToAnimalData(), moment) is not { } gift
            || !Stage.Random.Happens(gift.produceChance)
            || ItemConfig.Prefab.GetPrefab(gift.produceData)?.Find<Item>() is not { } template)
        {
            return;
        }
        var from = points.produce ?? points.ass ?? Axis;
        var made = Stage.SpawnFromPool(template, GetAreaParent()?.DraggableObjectParent, from.Position, 0);
        PutDown(made, playAnimate);
        made.Emerge();
        made.AnnounceMade();
        if (playAnimate)
        {
            Show(Shot.Produce, from);
        }
        produceCooldown.Start(gift.produceCooldown, static () => { });
    }

    /// <summary>What is done for it makes it grow, and perhaps it has something to give for it.</summary>
    internal override void OnCared(Want deed, Wish wish)
    {
        if (deed == Want.Food)
        {
            EarnExp((int)wish);
        }
        else if (wish == Wish.Fulfilled && deed is not (Want.BrushTeeth or Want.RubSoap))
        {
            EarnExp(1);
        }
        if (MomentOf(deed, wish) is { } moment)
        {
            Produce(moment, playAnimate: true);
        }
    }

    private static AnimalProduceEvent? MomentOf(Want deed, Wish wish) => deed switch
    {
        Want.Food => AnimalProduceEvent.OnEat + (int)wish,
        Want.Brush => AnimalProduceEvent.OnBrush + (int)wish,
        Want.Day => wish == Wish.None ? AnimalProduceEvent.OnDay : AnimalProduceEvent.OnDayWhileWanted,
        Want.Night => wish == Wish.None ? AnimalProduceEvent.OnNight : AnimalProduceEvent.OnNightWhileWanted,
        _ => null,
    };
}

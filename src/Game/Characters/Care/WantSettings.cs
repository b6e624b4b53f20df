using Marigold.Engine;

namespace Marigold.Game;

/// <summary>How often a character wants something, what it is, and how the player is rewarded for it.</summary>
public abstract class WantSettings
{
    /// <summary>Seconds between two wants, and seconds until the character gives one up.</summary>
    public RandomRange wantCooldown = new(60, 180);
    public RandomRange wantDuration = new(30, 90);

    /// <summary>The total of all chances, including that of wanting nothing. 0 means the sum of the chances below.</summary>
    public float wantSomethingChanceRange;

    public FoodWant food = new();
    public BrushWant brushTeeth = new();
    public SoapWant rubSoap = new();
    public Reward toilet = new();
    public Reward bed = new();
    public Reward day = new();
    public Reward night = new();

    /// <summary>The chance of each want, relative to the others.</summary>
    [KeyedBy(typeof(Want))] public List<float> chances;

    protected WantSettings(List<float> chances)
    {
        this.chances = chances;
    }

    public virtual Reward? RewardFor(Want want) => want switch
    {
        Want.BrushTeeth => brushTeeth,
        Want.RubSoap => rubSoap,
        Want.Toilet => toilet,
        Want.Bed => bed,
        Want.Day => day,
        Want.Night => night,
        _ => null,
    };
}

public sealed class HumanWant() : WantSettings([25, 25, 10, 5, 5, 0, 10, 10, 5, 5])
{
    public BrushWant brushHair = new();

    public override Reward? RewardFor(Want want) => want == Want.Brush ? brushHair : base.RewardFor(want);
}

public sealed class AnimalWant() : WantSettings([25, 25, 20, 0, 0, 10, 0, 0, 10, 10])
{
    public BrushWant brush = new();
    public ExcreteWant excrete = new();

    public override Reward? RewardFor(Want want) => want switch
    {
        Want.Brush => brush,
        Want.Excrete => excrete,
        _ => base.RewardFor(want),
    };
}

/// <summary>The rewards for feeding a character that wants food: one for any food, and several for the dish that they want.</summary>
public sealed class FoodWant
{
    /// <summary>Seconds between two rewards for the wanted dish.</summary>
    internal const float RewardInterval = 0.2f;

    public Currency normalRewardCurrencyType = Currency.Heart;
    public (int Min, int Max) normalRewardValue = (1, 1);
    public Currency matchRewardCurrencyType = Currency.Heart;
    public (int Min, int Max) matchRewardValue = (1, 1);
    public int matchRewardTimes = 5;

    /// <summary>Seconds until all rewards for the wanted dish have been given.</summary>
    internal float MatchRewardDuration => matchRewardTimes * RewardInterval;
}

/// <summary>A want that is fulfilled after a number of strokes.</summary>
public abstract class StrokeWant : Reward
{
    public abstract int Strokes { get; }
}

public sealed class BrushWant : StrokeWant
{
    public int requireBrushTimes = 5;

    public override int Strokes => requireBrushTimes;
}

public sealed class SoapWant : StrokeWant
{
    public int requireRubTimes = 5;

    public override int Strokes => requireRubTimes;
}

public sealed class ExcreteWant : Reward
{
    /// <summary>Seconds until the animal can't wait any longer.</summary>
    public RandomRange duration = new(15, 30);
}

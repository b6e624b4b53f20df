namespace Marigold.Game;

/// <summary>Who somebody is, what she likes to eat, and how much care she needs.</summary>
public abstract class ResidentInfo : CharacterInfo
{
    /// <summary>Likes what all of her kind like.</summary>
    public bool useGlobalFavFoods = true;
    public List<FoodData> favFoodsData = [new(), new(), new()];

    /// <summary>Can't stand what none of them can stand.</summary>
    public bool useGlobalHateFoods = true;
    public List<FoodData> hateFoodsData = [];

    /// <summary>Leaves behind what all of them leave behind.</summary>
    public bool useGlobalPoo = true;
    public ItemData pooData = new();

    /// <summary>In percent, whenever a wish was forgotten.</summary>
    public float sickChance = 50;

    /// <summary>After so many meals that nobody asked for it is enough.</summary>
    public int maxEatTimes = 5;

    /// <summary>So many seconds it is enough then, and after whatever else was wished for.</summary>
    public float eatCooldown = 10;
    public float brushTeethCooldown = 10;
    public float rubSoapCooldown = 10;
    public float excreteCooldown = 10;

    public abstract float BrushCooldown { get; }

    public List<FoodData> FavFoodsData => useGlobalFavFoods ? OfKind.FavFoodsData : favFoodsData;
    public List<FoodData> HateFoodsData => useGlobalHateFoods ? OfKind.HateFoodsData : hateFoodsData;
    public ItemData PooData => useGlobalPoo ? OfKind.PooData : pooData;

    protected abstract CareConfig OfKind { get; }
}

namespace Marigold.Game;

/// <summary>The name and traits of a person or an animal, what they like to eat, and how much care they need.</summary>
public abstract class ResidentInfo : CharacterInfo
{
    /// <summary>Whether the character likes the food that all of their kind like, instead of favFoodsData.</summary>
    public bool useGlobalFavFoods = true;
    public List<FoodData> favFoodsData = [new(), new(), new()];

    /// <summary>Whether the character hates the food that all of their kind hate, instead of hateFoodsData.</summary>
    public bool useGlobalHateFoods = true;
    public List<FoodData> hateFoodsData = [];

    /// <summary>Whether the character leaves the poo that all of their kind leave, instead of pooData.</summary>
    public bool useGlobalPoo = true;
    public ItemData pooData = new();

    /// <summary>The chance, in percent, to fall ill when a want isn't fulfilled in time.</summary>
    public float sickChance = 50;

    /// <summary>The number of meals that fill up a character who doesn't want any.</summary>
    public int maxEatTimes = 5;

    /// <summary>Seconds until a full or disgusted character eats again, and until a character accepts other kinds of care again.</summary>
    public float eatCooldown = 10;
    public float brushTeethCooldown = 10;
    public float rubSoapCooldown = 10;
    public float excreteCooldown = 10;

    public abstract float BrushCooldown { get; }

    public List<FoodData> FavFoodsData => useGlobalFavFoods ? GlobalConfig.FavFoodsData : favFoodsData;
    public List<FoodData> HateFoodsData => useGlobalHateFoods ? GlobalConfig.HateFoodsData : hateFoodsData;
    public ItemData PooData => useGlobalPoo ? GlobalConfig.PooData : pooData;

    protected abstract CareConfig GlobalConfig { get; }
}

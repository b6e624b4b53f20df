using Marigold.Engine;

namespace Marigold.Game;

/// <summary>What somebody is good at.</summary>
public enum HumanStrength
{
    Cheerful,
    Funny,
    Popular,
    Superstar,
    Strength,
    Prince,
    Tiarina,
    Magic,
    Cook,
    Lucky,
    Bravery,
    Mystery,
}

/// <summary>Who somebody is.</summary>
public sealed class HumanInfo
{
    public string name = "?????";

    /// <summary>The place in the catalogue of people; -1 for somebody who isn't in it.</summary>
    [Id("HumanCharacter")] public int HumanCharacterId { get; set; } = -1;
    public AgeGroup AgeGroup { get; set; }
    public Gender Gender { get; set; }
    public RarityLevel RarityLevel { get; set; }
    public HumanStrength Strengths { get; set; }
    public int StrengthLevel { get; set; } = 1;

    /// <summary>Likes what all people like.</summary>
    public bool useGlobalFavFoods = true;
    public List<FoodData> favFoodsData = [new(), new(), new()];

    /// <summary>Can't stand what nobody can stand.</summary>
    public bool useGlobalHateFoods = true;
    public List<FoodData> hateFoodsData = [];

    public List<FoodData> FavFoodsData => useGlobalFavFoods ? HumanConfig.Data.FavFoodsData : favFoodsData;
    public List<FoodData> HateFoodsData => useGlobalHateFoods ? HumanConfig.Data.HateFoodsData : hateFoodsData;
}

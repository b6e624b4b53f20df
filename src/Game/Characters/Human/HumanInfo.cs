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
    [Id("HumanCharacter")] public int humanCharacterId = -1;
    public AgeGroup ageGroup;
    public Gender gender;
    public RarityLevel rarityLevel;
    public HumanStrength strengths;
    public int strengthLevel = 1;

    /// <summary>Likes what all people like.</summary>
    public bool useGlobalFavFoods = true;
    public List<FoodData> favFoodsData = [new(), new(), new()];

    /// <summary>Can't stand what nobody can stand.</summary>
    public bool useGlobalHateFoods = true;
    public List<FoodData> hateFoodsData = [];

    public int HumanCharacterId => humanCharacterId;
    public AgeGroup AgeGroup => ageGroup;
    public Gender Gender => gender;
    public RarityLevel RarityLevel => rarityLevel;
    public HumanStrength Strengths => strengths;
    public int StrengthLevel => strengthLevel;
    public List<FoodData> FavFoodsData => useGlobalFavFoods ? HumanConfig.Data.FavFoodsData : favFoodsData;
    public List<FoodData> HateFoodsData => useGlobalHateFoods ? HumanConfig.Data.HateFoodsData : hateFoodsData;
}

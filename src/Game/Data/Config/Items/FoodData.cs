namespace Marigold.Game;

/// <summary>Identifies a food. Content writes it as "Apple".</summary>
public sealed record FoodData : IdPath
{
    public FoodData() : this(0)
    {
    }

    public FoodData(int foodid) : base((int)ItemType.Food, 0, 0, foodid)
    {
    }

    public static FoodData? Find(string name) => GameContent.ItemNames["Food"].Table.TryFind(name, out int id) ? new(id) : null;
}

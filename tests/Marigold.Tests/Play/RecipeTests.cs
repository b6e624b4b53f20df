/*
 * Works out from the game's data, without cooking anything, whether each recipe can be made from
 * supplies that don't run out. AddSupplies collects the starting items and animals from the loaded
 * palace, and AddProducts is repeated to add what follows from them, until nothing new appears. A
 * second test reads only the recipes and looks for ingredients that would mix too early.
 */
using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>All recipes can be cooked again and again, with ingredients that never run out.</summary>
public class RecipeTests
{
    /// <summary>
    /// Food creates a new object at each call, so the lookups in this set rely on ItemData being
    /// compared by value.
    /// </summary>
    private readonly HashSet<ItemData> offered = [];
    private readonly HashSet<AnimalData> animals = [];

    [Fact]
    public void All_recipes_have_ingredients_that_never_run_out()
    {
        new Player(GameStage.Open()).Start("Kitchen");
        // Starts at the parent of the current area, so that the areas beside the kitchen are
        // searched as well.
        AddSupplies(World.CurrentArea!.Object.Parent!);
        animals.UnionWith(AnimalConfig.AnimalCharacters.Where(animal => animal.StartInDock).Select(animal => animal.AnimalData));
        // Starting at -1 forces a first pass. The sets only grow, so equal counts mean that a pass
        // found nothing new. Several passes can be needed: a seed gives a crop, the crop a dish,
        // and that dish may be an ingredient of another.
        for (int before = -1; before < offered.Count + animals.Count;)
        {
            before = offered.Count + animals.Count;
            AddProducts();
        }
        var impossible = Recipes
            .Select(recipe => (Dish: recipe.ResultData, Missing: recipe.MaterialsData.Except(offered)))
            .Where(recipe => recipe.Missing.Any())
            .Select(recipe => $"{Food(recipe.Dish).GetItemName()} lacks {string.Join(", ", recipe.Missing.Select(thing => thing.GetItemName()))}");
        Assert.True(!impossible.Any(), string.Join("\n", impossible));
    }

    /// <summary>They would combine when one is dropped onto the other in a machine, which then burns the dish.</summary>
    [Fact]
    public void The_ingredients_of_a_recipe_combine_only_when_they_are_cooked()
    {
        // Pairs are tried in both orders and each ingredient also with itself: A and B give AA,
        // AB, BA and BB.
        var early = from recipe in Recipes
                    from one in recipe.MaterialsData
                    from other in recipe.MaterialsData
                    where ItemChanges.MixtureOf(one, other) is not null
                    select $"{one.GetItemName()} and {other.GetItemName()}";
        Assert.Empty(early);
    }

    private static IEnumerable<CookConfig.RecipeConfig> Recipes => FoodConfig.Cook.Methods.SelectMany(method => method.Recipes);

    /// <summary>
    /// Recipes name their result as FoodData, while supplies and ingredients are ItemData, so the
    /// result is converted before it can join them.
    /// </summary>
    private static ItemData Food(FoodData food) => new((int)ItemType.Food, 0, 0, food.PrefabId);

    /// <summary>Collects the supplies that never run out. The dock doesn't count, as it has each food only once.</summary>
    private void AddSupplies(SceneObject palace)
    {
        offered.UnionWith(palace.FindAll<ItemSpawner>().Select(shelf => shelf.supply.spawnItemData));
        offered.UnionWith(palace.FindAll<Item_Spawner>().Select(basket => basket.supply.spawnItemData));
        offered.UnionWith(palace.FindAll<HoldingSpot>().Where(spot => spot.recycleStarterItem).SelectMany(spot => spot.Object.FindAll<Item>()).Select(item => item.data.ToItemData()));
        offered.UnionWith(palace.FindAll<Area>().SelectMany(area => area.recycleItemsData).Select(thing => thing.itemObject.data.ToItemData()));
        offered.UnionWith(palace.FindAll<Item_Seed>().Select(seed => seed.data.ToItemData()));
        animals.UnionWith(palace.FindAll<Animal>().Select(animal => animal.data.ToAnimalData()));
        animals.UnionWith(palace.FindAll<SecretSpot>().Select(spot => spot.animalData));
    }

    /// <summary>Adds what can be grown, hatched, produced or cooked from everything found so far.</summary>
    private void AddProducts()
    {
        // Loops over a copy, as the body adds to the set and a set can't be changed while it is
        // enumerated.
        foreach (var thing in offered.ToArray())
        {
            if (ItemConfig.Prefab.GetPrefab(thing)?.Find<Item>() is Item_Seed seed)
            {
                offered.Add(PlantConfig.Crops[(int)seed.Crop].ProduceData);
            }
            if (ItemConfig.Prefab.GetPrefab(thing)?.Find<Item>() is Item_Egg egg)
            {
                animals.UnionWith(egg.resultAnimals.Keys);
            }
            // Only the inner key is compared with the thing; what the outer key stands for is not
            // required to be on offer.
            offered.UnionWith(ItemChanges.Instance.transformations.Values.SelectMany(changes => changes.Where(change => change.Key == thing)).Select(change => change.Value));
        }
        offered.UnionWith(ProduceConfig.Instance.produces.Where(gifts => animals.Contains(gifts.Key)).SelectMany(gifts => gifts.Value.Values).Select(gift => gift.produceData));
        // ToList finishes reading the set before UnionWith adds to it. A dish that needs another
        // dish from this pass is found in the next one.
        offered.UnionWith(Recipes.Where(recipe => recipe.MaterialsData.TrueForAll(offered.Contains)).Select(recipe => Food(recipe.ResultData)).ToList());
    }
}

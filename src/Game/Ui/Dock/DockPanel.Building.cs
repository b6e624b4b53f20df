namespace Marigold.Game;

// Who waits in the dock when the game begins: whoever was left there, those who are nowhere else, and, behind locks, those who can still
// be won.
public sealed partial class DockPanel
{
    /// <summary>Fills the rows, once. Those who stand in an area have to be there already.</summary>
    public void InitData()
    {
        if (isDataInitialized)
        {
            return;
        }
        isDataInitialized = true;
        SetDockActivate(false); // nobody has to wake before she is seen
        foreach (var row in Rows)
        {
            if (row.Kind == CatalogueKind.Food)
            {
                FillFoods(row);
            }
            else
            {
                Fill(row);
            }
            row.Begin();
            Memo(row.Kind);
        }
    }

    private void Fill(DockRow row)
    {
        var kind = row.Kind;
        List<CatalogueTarget> all = [.. CatalogueTarget.All(kind)];

        // Also what was still for sale when this game was begun.
        all.FindAll(static who => who.Entry!.UnlockMethod == UnlockMethod.None).ForEach(static who => who.Unlock!.IsUnlocked = true);
        Place(row, all.Where(who => who.Unlock is { IsUnlocked: false, IsGiftUnlocked: true }), comesBack: false);
        if (kind == CatalogueKind.Item)
        {
            var owned = all.FindAll(IsUnlocked);
            owned.ForEach(static thing => thing.Record.IsDiscovered = true); // also what lies about in the palace is in the book
            Place(row, owned);
        }
        else if (GameData.Dock.IsSet(kind))
        {
            Place(row, [.. GameData.Dock.Kept(kind).Select(index => new CatalogueTarget(kind, index))]);
            Place(row, all.Where(who => IsUnlocked(who) && who.Record.IsDiscovered && !who.Line.Exists(IsPlaced)));
        }
        else
        {
            Place(row, all.Where(who => who.Entry!.StartInDock && IsUnlocked(who)));
            GameData.Dock.Set(kind);
        }
        var locked = all.FindAll(who => who.Entry!.StartInDock && !IsUnlocked(who));
        Place(row, locked.Where(who => who.Entry is { UnlockMethod: UnlockMethod.Buy, IsSecret: false }));
        Place(row, locked.Where(who => who.Entry!.UnlockMethod == UnlockMethod.WatchVideo));
        Place(row, locked.Where(who => who.Entry!.UnlockMethod == UnlockMethod.UnlockGame));
        Place(row, locked.Where(who => who.Entry is { UnlockMethod: UnlockMethod.Buy, IsSecret: true }));

        bool IsPlaced(CatalogueTarget who) =>
            GameData.Dock.Kept(kind).Contains(who.Index) || GameData.World.Areas.Exists(area => area.Find(who) is not null)
            || row.Boxes.Any(box => box.Collected?.Target == who);
    }

    private static bool IsUnlocked(CatalogueTarget who) => who.Unlock!.IsUnlocked;

    /// <param name="comesBack">Things of the dock are there again after they were used up.</param>
    private void Place(DockRow row, IEnumerable<CatalogueTarget> those, bool comesBack = true)
    {
        foreach (var who in those)
        {
            if (Spawn(who) is { } made)
            {
                row.Insert(int.MaxValue, cacheMode: false).Add(made, playAnimate: false);
                if (comesBack && made is Item item)
                {
                    AddRecycleItem(item);
                }
            }
        }
    }

    private void FillFoods(DockRow row)
    {
        foreach (var food in FoodConfig.StarterFoods)
        {
            if (ItemConfig.Prefab.GetPrefab(food.FoodData)?.Find<Item_Food>() is { } template)
            {
                row.Insert(int.MaxValue, cacheMode: false).Add(Make(template), playAnimate: false);
            }
        }
    }
}

namespace Marigold.Game;

// Fills the dock when the game starts: with what was left there, unlocked entries that are nowhere else, and locked ones.
public sealed partial class DockPanel
{
    /// <summary>Fills the rows once. The characters in the areas have to exist already.</summary>
    public void InitData()
    {
        if (isDataInitialized)
        {
            return;
        }
        isDataInitialized = true;
        SetDockActivate(false); // nothing has to wake before it becomes visible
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
            SaveBoxes(row.Kind);
        }
    }

    private void Fill(DockRow row)
    {
        var kind = row.Kind;
        List<CatalogueTarget> all = [.. CatalogueTarget.All(kind)];

        // Includes entries that weren't free yet when this game was started.
        foreach (var free in all.Where(static target => target.Entry!.UnlockMethod == UnlockMethod.None))
        {
            free.UnlockRecord!.IsUnlocked = true;
            free.Record.IsDiscovered |= free.Entry!.StartInDock;
        }
        Place(row, all.Where(target => target.UnlockRecord is { IsUnlocked: false, IsGiftUnlocked: true }), isRecycled: false);
        if (kind == CatalogueKind.Item)
        {
            Place(row, all.Where(IsUnlocked));
        }
        else
        {
            Place(row, [.. GameData.Dock.GetIds(kind).Select(index => new CatalogueTarget(kind, index))]);
            Place(row, all.Where(target => IsUnlocked(target) && target.Record.IsDiscovered && !target.HasSavedPlace));
            GameData.Dock.Set(kind);
        }
        var locked = all.FindAll(target => target.Entry!.StartInDock && !IsUnlocked(target));
        Place(row, locked.Where(target => target.Entry is { UnlockMethod: UnlockMethod.Buy, IsSecret: false }));
        Place(row, locked.Where(target => target.Entry!.UnlockMethod == UnlockMethod.WatchVideo));
        Place(row, locked.Where(target => target.Entry!.UnlockMethod == UnlockMethod.UnlockGame));
        Place(row, locked.Where(target => target.Entry is { UnlockMethod: UnlockMethod.Buy, IsSecret: true }));
    }

    private static bool IsUnlocked(CatalogueTarget target) => target.UnlockRecord!.IsUnlocked;

    /// <param name="isRecycled">Whether items return to the dock after they were used up.</param>
    private void Place(DockRow row, IEnumerable<CatalogueTarget> targets, bool isRecycled = true)
    {
        foreach (var target in targets)
        {
            if (Spawn(target) is { } made)
            {
                row.Insert(int.MaxValue, cacheMode: false).Add(made, playAnimate: false);
                if (isRecycled && made is Item item)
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

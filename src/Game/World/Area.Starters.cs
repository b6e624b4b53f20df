using Marigold.Engine;

namespace Marigold.Game;

// The characters that are in the area when it is first shown: in a new game those from content, later those that the player left there.
public sealed partial class Area
{
    private static readonly CatalogueKind[] Characters = [CatalogueKind.Human, CatalogueKind.Animal, CatalogueKind.Spirit];

    private bool isInitData;

    /// <summary>Whether the area has been shown.</summary>
    public bool IsInitArea { get; private set; }

    /// <summary>The characters that enter the area when it is first shown. Empty from then on.</summary>
    public List<DraggableObject> Starters { get; } = [];

    /// <summary>Creates the characters that the player left here. Called for all areas when the game starts.</summary>
    public void InitData()
    {
        if (isInitData)
        {
            return;
        }
        isInitData = true;
        FindStarters();
        if (Record is { } record)
        {
            foreach (var kind in Characters)
            {
                Restore(kind, record);
            }
        }
        foreach (var starter in Starters)
        {
            starter.Init();
            World.Authentication(starter);
        }
    }

    /// <summary>Finds the characters that content places in the area, including those on seats and in beds.</summary>
    private void FindStarters()
    {
        Object.GetAllInChildren(Starters);
        Starters.RemoveAll(static starter =>
            starter.Target is null or { Kind: CatalogueKind.Item } || IsHeldByObject(starter) || IsInQuest(starter));
        foreach (var starter in Starters)
        {
            if (starter.Object.GetInParents<HoldingSpot>() is { } spot)
            {
                starter.Object.SetParent(DraggableObjectParent);
                spot.AddChild(starter, playAnimate: false); // takes effect when the spot awakes
            }
        }
    }

    private static bool IsHeldByObject(DraggableObject starter) => starter.Object.Parent?.GetInParents<DraggableObject>() is not null;

    /// <summary>The characters of a quest join the area only when the quest is completed.</summary>
    private static bool IsInQuest(DraggableObject starter) => starter.Object.GetInParents<QuestManager>() is not null;

    private void Restore(CatalogueKind kind, GameData.WorldData.AreaData record)
    {
        // Unlocked characters are only where the saved game puts them. It doesn't mention those whom the player hasn't met yet, because they
        // live in an area that was never visited, or because an update has added them.
        foreach (var starter in Starters.FindAll(starter => starter.Target is { UnlockRecord.IsUnlocked: true } target
            && target.Kind == kind && ((record.IsSet(kind) && target.Record.IsDiscovered) || target.HasSavedPlace)))
        {
            Starters.Remove(starter);
            starter.Object.Destroy();
        }
        foreach (Placement placement in record[kind])
        {
            var target = new CatalogueTarget(kind, placement.CharacterId);
            if (target.IsListed && target.Template is { } template)
            {
                var at = DraggableObjectParent.ToWorldPoint(placement.AreaPosition);
                Starters.Add(Stage.Copy(template, DraggableObjectParent, at, 0).Get<DraggableObject>()!);
            }
        }
    }

    /// <summary>Called when the area is shown for the first time.</summary>
    private void InitArea()
    {
        InitData();
        EnvironmentParent.GetAllInChildren(savedSpots);
        foreach (var kind in Characters)
        {
            PlaceStarters(kind);
        }
        Starters.Clear();
        SetupRecycleItems();
        IsInitArea = true;
    }

    private void PlaceStarters(CatalogueKind kind)
    {
        var record = Record;
        foreach (var starter in Starters.FindAll(starter => starter.Exists() && starter.Target?.Kind == kind))
        {
            var target = starter.Target!.Value;
            var placement = record?.Find(target);
            AddChild(starter);
            if (placement is null)
            {
                target.Record.IsDiscovered |= record is not null;
            }
            else if (World.IsAuthentication(starter))
            {
                ReturnToPlace(starter, placement);
            }
        }
        if (record is not null)
        {
            record.Set(kind);
            GameManager.TriggerEvent(GameEvent.UpdateBookNotification);
        }
    }

    /// <summary>Puts a character back into the seat or bed where the player left them.</summary>
    private void ReturnToPlace(DraggableObject character, Placement placement)
    {
        // The place may have been saved on the way out of the dock, where characters are smaller, and be out of bounds now.
        character.Position = DraggableObjectParent.ToWorldPoint(GetAreaPosition(character));
        foreach (var state in SpotStates)
        {
            // An inactive spot, as in the magic carriage, would take the character only later, wherever they are by then.
            if (placement[state] >= 0 && SpotsFor(state).ElementAtOrDefault(placement[state]) is { Object.IsActive: true } spot)
            {
                spot.AddChild(character, playAnimate: false);
            }
        }
    }
}

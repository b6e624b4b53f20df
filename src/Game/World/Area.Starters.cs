using Marigold.Engine;

namespace Marigold.Game;

// Who is there when the area is seen first. In a new game those whom content puts there; later everybody is where the player left them.
public sealed partial class Area
{
    private static readonly CatalogueKind[] Characters = [CatalogueKind.Human, CatalogueKind.Animal, CatalogueKind.Spirit];

    /// <summary>Everybody who waits for the area to be seen first.</summary>
    private readonly List<DraggableObject> starters = [];

    /// <summary>Everybody and everything that content puts here.</summary>
    private readonly HashSet<CatalogueTarget> natives = [];
    private bool isInitData;

    /// <summary>It has been seen.</summary>
    public bool IsInitArea { get; private set; }

    public List<DraggableObject> Starters => starters;

    /// <summary>Whether it has been here from the start of the game, also if it has grown up since; else the player has brought it.</summary>
    public bool IsNative(DraggableObject thing) => thing.Target?.Line.Exists(natives.Contains) == true;

    /// <summary>Brings back whom the player left here. It runs for all areas when the game begins.</summary>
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
        foreach (var starter in starters)
        {
            starter.Init();
            World.Authentication(starter);
        }
    }

    /// <summary>Content puts them into the room, also on seats and into beds.</summary>
    private void FindStarters()
    {
        Object.GetAllInChildren(starters);
        natives.UnionWith(starters.Select(static starter => starter.Target).OfType<CatalogueTarget>());
        starters.RemoveAll(static starter => starter.Target is null or { Kind: CatalogueKind.Item } || IsHeldBySomebody(starter) || IsInQuest(starter));
        foreach (var starter in starters)
        {
            if (starter.Object.GetInParents<HoldingSpot>() is { } spot)
            {
                starter.Object.SetParent(DraggableObjectParent);
                spot.AddChild(starter, playAnimate: false); // it takes them when it wakes
            }
        }
    }

    private static bool IsHeldBySomebody(DraggableObject starter) => starter.Object.Parent?.GetInParents<DraggableObject>() is not null;

    /// <summary>They move in when their quest is done.</summary>
    private static bool IsInQuest(DraggableObject starter) => starter.Object.GetInParents<QuestManager>() is not null;

    private void Restore(CatalogueKind kind, GameData.WorldData.AreaData record)
    {
        if (record.IsSet(kind))
        {
            foreach (var starter in starters.FindAll(starter => starter.Target is { } who && who.Kind == kind && who.Unlock!.IsUnlocked))
            {
                starters.Remove(starter);
                starter.Object.Destroy();
            }
        }
        foreach (Placement place in record[kind])
        {
            var who = new CatalogueTarget(kind, place.CharacterId);
            if (who.IsListed && who.Template is { } template)
            {
                var at = DraggableObjectParent.ToWorldPoint(place.AreaPosition);
                starters.Add(Stage.Copy(template, DraggableObjectParent, at, 0).Get<DraggableObject>()!);
            }
        }
    }

    /// <summary>The area is seen for the first time.</summary>
    private void InitArea()
    {
        InitData();
        foreach (var kind in Characters)
        {
            MoveIn(kind);
        }
        starters.Clear();
        SetupRecycleItems();
        IsInitArea = true;
    }

    private void MoveIn(CatalogueKind kind)
    {
        var record = Record;
        bool isFirstTime = record is not null && !record.IsSet(kind);
        foreach (var starter in starters.FindAll(starter => starter.Exists() && starter.Target?.Kind == kind))
        {
            var who = starter.Target!.Value;
            var place = record?.Find(who);
            AddChild(starter);
            if (isFirstTime)
            {
                who.Record.IsDiscovered = true;
            }
            else if (place is not null && World.IsAuthentication(starter))
            {
                SendBack(starter, place);
            }
        }
        if (isFirstTime)
        {
            record!.Set(kind);
            GameManager.TriggerEvent(GameEvent.UpdateBookNotification);
        }
    }

    /// <summary>Into the seat or bed where the player left it.</summary>
    private void SendBack(DraggableObject who, Placement place)
    {
        // Whoever was noted on the way out of the dock was smaller there.
        who.Position = DraggableObjectParent.ToWorldPoint(GetAreaPosition(who));
        foreach (var deed in Deeds)
        {
            if (place[deed] >= 0 && SpotsFor(deed).ElementAtOrDefault(place[deed]) is { } spot)
            {
                spot.AddChild(who, playAnimate: false);
            }
        }
    }
}

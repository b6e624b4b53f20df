namespace Marigold.Game;

// Where in the area somebody was left, for the next time that the game is opened. Only characters are remembered, and only those that
// are the player's own.
public sealed partial class Area
{
    /// <summary>What somebody does in the spots that are remembered.</summary>
    private static readonly ObjectState[] Deeds = [ObjectState.Idle, ObjectState.Cling, ObjectState.Sit, ObjectState.Sleep, ObjectState.Swim];

    /// <summary>The places of the area's furniture, in written order. Saved games count them, those of a kind by themselves.</summary>
    private List<GuestSpot> Spots
    {
        get
        {
            if (field is null)
            {
                field = [];
                EnvironmentParent.GetAllInChildren(field);
            }
            return field;
        }
    }

    internal IEnumerable<GuestSpot> OpenSpots => Spots.Where(static spot => spot.Object.IsActive);

    /// <summary>What the player's game keeps of this area.</summary>
    private GameData.WorldData.AreaData? Record => AreaId >= 0 ? GameData.World.Areas[(int)AreaId] : null;

    /// <summary>Notes where somebody is now. Who doesn't belong here isn't noted.</summary>
    public void Memo(DraggableObject who)
    {
        if (!IsRemembered(who))
        {
            return;
        }
        var place = Record!.Note(who.Target!.Value);
        place.AreaPosition = GetAreaPosition(who);
        foreach (var deed in Deeds)
        {
            place[deed] = -1;
        }
        if (who.Holder is GuestSpot spot)
        {
            place[spot.GuestState] = SpotsFor(spot.GuestState).IndexOf(spot);
        }
    }

    /// <summary>Notes everybody: who was pushed, flicked or has fallen isn't where the finger let go.</summary>
    public void MemoAll() => children.ForEach(Memo);

    private List<GuestSpot> SpotsFor(ObjectState deed) => Spots.FindAll(spot => spot.GuestState == deed);

    /// <summary>While the areas change, everybody is on the way: what is noted holds.</summary>
    private bool IsRemembered(DraggableObject who) =>
        who.Target is { Kind: not CatalogueKind.Item } target && Record is not null && !World.IsUpdatingCache
        && children.Contains(who) && World.IsAuthentication(who) && target.Unlock!.IsUnlocked;
}

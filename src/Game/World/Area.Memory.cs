namespace Marigold.Game;

// Saves where the player left the characters in the area. Only characters that the player has unlocked are saved.
public sealed partial class Area
{
    /// <summary>The states in which a spot can hold a character. A save stores a spot index for each.</summary>
    private static readonly ObjectState[] SpotStates =
        [ObjectState.Idle, ObjectState.Cling, ObjectState.Sit, ObjectState.Sleep, ObjectState.Swim];

    /// <summary>
    /// The spots of the area's furniture. Saves refer to them by their order in content, counted separately per state. They are listed
    /// before anything is moved, because toys that lie on furniture can have seats, too.
    /// </summary>
    private readonly List<GuestSpot> savedSpots = [];

    /// <summary>The saved data of this area.</summary>
    private GameData.WorldData.AreaData? Record => AreaId >= 0 ? GameData.World.Areas[(int)AreaId] : null;

    /// <summary>Saves where a character is now. Ignores objects that don't belong to this area.</summary>
    public void Memo(DraggableObject character)
    {
        if (!IsRemembered(character))
        {
            return;
        }
        var placement = Record!.GetOrAdd(character.Target!.Value);
        placement.AreaPosition = GetAreaPosition(character);
        foreach (var state in SpotStates)
        {
            placement[state] = -1;
        }
        if (character.Holder is GuestSpot spot)
        {
            placement[spot.GuestState] = SpotsFor(spot.GuestState).IndexOf(spot);
        }
    }

    /// <summary>Saves where all characters are now: some have been pushed or have fallen since the finger let go.</summary>
    public void MemoAll() => children.ForEach(Memo);

    private List<GuestSpot> SpotsFor(ObjectState state) => savedSpots.FindAll(spot => spot.GuestState == state);

    /// <summary>Whether the object's place is saved here. Saved places don't change while objects move between areas.</summary>
    private bool IsRemembered(DraggableObject thing) =>
        thing.Target is { Kind: not CatalogueKind.Item } target && Record is not null && !World.IsUpdatingCache
        && children.Contains(thing) && World.IsAuthentication(thing) && target.UnlockRecord!.IsUnlocked;
}

/*
 * Builds each area from its template and examines the spots that hold things, both by their
 * geometry and by placing guests in them. Build puts a copy of the area beside the empty room, and
 * SpotsIn then lists its spots and makes them active, which changes the area. Whatever depends on
 * the first state must therefore be read between the two calls. Faults are collected with the
 * names of the spots, so that one run shows all of an area's faults. Two smaller tests look at the
 * order of furniture and at the items that templates already contain.
 */
using Marigold.Driver;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>Checks the spots of all areas for mistakes that make them useless without causing an error.</summary>
public class AllSpotsTests
{
    /// <summary>Every spot must accept at least one of these.</summary>
    private static readonly string[] Guests =
    [
        "Rosa", "Mimi", "Bo", "OrangeTabbyCat", "ShibaDog", "BlueBird", "Duck_01", "LampFairy_01",
        "Apple", "Pot_01", "AppleKey", "JigsawKey_Doll", "MarbleOfSky_Rain", "KnightHelm_01", "SqueezeDuck", "Book_01", "Lily", "ChildShirt/Shirt_001",
    ];

    private readonly Player player = EmptyRoom.Open();

    /// <summary>
    /// A new AreaId is tested without any change here, but needs a template of the same name.
    /// </summary>
    public static TheoryData<AreaId> Areas => [.. Enum.GetValues<AreaId>()];

    [Theory]
    [MemberData(nameof(Areas))]
    public void Every_spot_has_enough_space(AreaId id)
    {
        var area = Build(id);
        // This must come before SpotsIn, which activates the hidden spots.
        var hidden = area.Object.FindAll<HoldingSpot>().Where(spot => !spot.Object.IsActive).ToHashSet();
        var spots = SpotsIn(area);
        // The query runs again for each spot below and so sees the things as they are at that
        // moment.
        var loose = area.Object.FindAll<DraggableObject>().Where(thing => thing is { Holder: null, Levitate: false });
        // A thing below the furniture that has no holder and doesn't levitate was placed there
        // without a spot. What mannequins wear is left out.
        var faults = loose
            .Where(thing => thing.Object.IsBelow(area.EnvironmentParent) && thing.Object.GetInParents<Mannequin>() is null)
            .Select(thing => $"{thing.Object.Parent?.Name}/{thing.Object.Name} hangs below furniture, but in no spot").ToList();
        foreach (var spot in spots)
        {
            // Children would be attached to the spot's own object, which means that it has no
            // separate place for them.
            if (spot.GetChildParent() == spot.Object)
            {
                faults.Add($"{Name(spot)} has neither a point nor a space");
            }
            if (spot.extentCollider.Bounds.Min.Y < Floor.BottomLine + 10)
            {
                faults.Add($"below {Name(spot)} there is no floor for what it refuses");
            }
            faults.AddRange(loose.Where(spot.pushOut.IsOverlappingExtent).Select(thing => $"{thing.Object.Name} lies in {Name(spot)}"));
            // The comparison of the ids takes each pair once and never a spot with itself. Only
            // spots of the same type compete.
            faults.AddRange(spots.Where(other => other.Object.Id > spot.Object.Id && other.GetType() == spot.GetType() && Overlap(spot, other))
                .Where(other => !hidden.Contains(spot) || !hidden.Contains(other)) // the theatre shows only one scene at a time
                .Where(other => other.Object.GetInParents<KnightStatue>() is null) // any of its hooks may hold any piece
                .Select(other => $"{Name(spot)} and {Name(other)} take the same things away from each other"));
        }
        Assert.Empty(faults);
    }

    [Theory]
    [MemberData(nameof(Areas))]
    public void Every_spot_takes_a_guest_and_keeps_it_when_it_is_tapped(AreaId id)
    {
        var area = Build(id);
        var faults = new List<string>();
        foreach (var spot in SpotsIn(area).Where(spot => spot is not CropSpot && spot.Object.GetInParents<MagicPot>() is null)) // soil and cauldrons keep nothing
        {
            // The spot must be empty, or the things already in it could keep guests out. ToList is
            // needed because RemoveChild changes the collection.
            spot.ChildObjects.ToList().ForEach(child => spot.RemoveChild(child, playAnimate: false));
            spot.SwitchControlSpotMode(ControlSpotMode.Normal);
            int taken = 0;
            foreach (string name in Guests)
            {
                var guest = player.Stage.Copy(GameTemplates.All.Find(name)!, area.DraggableObjectParent, spot.Position, 0).Get<DraggableObject>()!;
                player.Frames(1);
                spot.AddChild(guest, playAnimate: false);
                // A refusal isn't a fault in itself, as a spot only has to accept one of the
                // guests. Just those it took are tested further.
                if (guest.Holder == spot)
                {
                    taken++;
                    // PutBack stands in for the tap: it must leave the guest with a holder, though
                    // not necessarily this one.
                    guest.Holder.PutBack(guest);
                    if (guest.Holder is null)
                    {
                        faults.Add($"{name} falls out of {Name(spot)}");
                    }
                }
                // Makes room for the next guest.
                guest.Object.Destroy();
            }
            if (taken == 0)
            {
                faults.Add($"{Name(spot)} accepts none of the guests");
            }
        }
        Assert.Empty(faults);
    }

    /// <summary>Of two things along the wall, the newer one is in front.</summary>
    [Theory]
    [InlineData(AreaId.DuchessBedroom, "cradle", "bathroomDoor")]
    [InlineData(AreaId.RoyalHall, "console", "kitchenDoor")]
    [InlineData(AreaId.SkyLand, "bed", "lilacTree")]
    public void Hats_that_stick_out_of_furniture_cover_what_stands_beside_it(AreaId id, string furniture, string beside)
    {
        var area = Build(id).Object;
        // A higher id means that the object was created later, so the order within the template
        // matters here.
        Assert.True(area.Find(furniture)!.Id > area.Find(beside)!.Id);
    }

    /// <summary>Otherwise an item falls through the furniture when the game starts, and can't be put back.</summary>
    [Fact]
    public void Items_inside_furniture_are_in_one_of_its_spots()
    {
        var areas = Enum.GetValues<AreaId>().Select(id => GameTemplates.All.Find<Area>(id.ToString())!);
        // "And" binds tighter than "or": a FixedObject counts as lost in any case, an
        // EnvironmentObject only if it is no ControlSpot. The templates are read directly, without
        // building the areas.
        var lost = areas.SelectMany(area => area.Object.FindAll<DraggableObject>()).Where(thing => HolderOf(thing) is FixedObject or EnvironmentObject and not ControlSpot);
        Assert.Empty(lost.Select(thing => thing.Object.Path));
    }

    /// <summary>
    /// The search starts at the parent, so that the thing doesn't find itself. The result is null
    /// if nothing above it is an AreaObject.
    /// </summary>
    private static AreaObject? HolderOf(DraggableObject thing) => thing.Object.Parent?.GetInParents<AreaObject>();

    private Area Build(AreaId id)
    {
        // At x = 5000 the area is well away from the empty room that is already on the stage.
        var area = player.Stage.Copy(GameTemplates.All.Find(id.ToString())!, null, new(5000, 0, 0), 0).Get<Area>()!;
        area.Object.SetActive(true);
        player.Wait(1);
        return area;
    }

    /// <summary>The spots that belong to the room. Activates those behind doors and in objects that only appear later.</summary>
    private List<HoldingSpot> SpotsIn(Area area)
    {
        var spots = area.Object.FindAll<HoldingSpot>();
        // Spots in loose things, such as characters, move about with them and don't belong to the
        // room.
        spots.RemoveAll(spot => spot.Object.GetInParents<DraggableObject>() is not null);
        foreach (var spot in spots)
        {
            // Climbs from the spot towards the root and switches objects on only until the spot is
            // active.
            for (var above = spot.Object; above is not null && !spot.Object.IsActive; above = above.Parent)
            {
                above.SetActive(true);
            }
        }
        player.Frames(2);
        return spots;
    }

    private static bool Overlap(HoldingSpot one, HoldingSpot other)
    {
        var (a, b) = (one.detector.detectorCollider.Bounds, other.detector.detectorCollider.Bounds);
        // Boxes that only touch don't overlap: 0 to 10 and 10 to 20 fail at 10 < 10.
        return a.Min.X < b.Max.X && b.Min.X < a.Max.X && a.Min.Y < b.Max.Y && b.Min.Y < a.Max.Y;
    }

    private static string Name(HoldingSpot spot) => $"{spot.Object.Parent?.Name}/{spot.Object.Name}";
}

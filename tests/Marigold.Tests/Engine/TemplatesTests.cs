/*
 * Feeds small YAML files from memory to the template reader and checks the objects that come out,
 * or the problems that are reported. The nested components are the types those files name, and
 * Read makes them known by passing this assembly. House is a valid set of files that several tests
 * share and one alters in a copy. Problems are gathered in one object that keeps filling while
 * templates are looked up or checked, so the tests read it after Find or CheckAll.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using Marigold.Engine;

namespace Marigold.Tests;

public class TemplatesTests
{
    public sealed class Sensor : Component
    {
        /// <summary>
        /// The form of the value in the file picks the collider: "Sensor: 45" gives a circle of
        /// radius 45, "Sensor: [10, 20]" a box of that size.
        /// </summary>
        [Main, OwnPart(typeof(CircleCollider), typeof(BoxCollider))] public Collider sensorCollider = null!;
    }

    public sealed class Seat : Component
    {
        public bool isOpen;

        [Operation]
        public void Open() => isOpen = true;
    }

    public sealed class Stool : Component
    {
        public Seat? seat;
        /// <summary>
        /// A required part that isn't found is reported as lacking, both in the template itself and
        /// in a room that uses it.
        /// </summary>
        [Required] public SceneObject cushion = null!;
    }

    /// <summary>
    /// The fields are filled with objects of the same name, however deep they are: head is found at
    /// neck/head and hand at arm/hand.
    /// </summary>
    public sealed class Points
    {
        public SceneObject? head;
        public SceneObject? hand;
    }

    /// <summary>
    /// Uses the name head as Points does, but the type of the field asks for the Sensor on that
    /// object instead of the object itself.
    /// </summary>
    public sealed class Sensors
    {
        public Sensor? head;
    }

    /// <summary>Has a cushion like Stool, to test which of them a part belongs to.</summary>
    public sealed class Plate : Component
    {
        [Required] public SceneObject cushion = null!;
        public Order? order;
        public List<Order> more = [];
    }

    public sealed class Order : IChecked
    {
        public int pieces;

        /// <summary>
        /// A text returned here is reported with the file and line of the value, as for "pieces: 0"
        /// in Hall.
        /// </summary>
        public IEnumerable<string> FindProblems() => pieces > 0 ? [] : ["nobody gets anything."];
    }

    public sealed class Doll : Component
    {
        [OwnPart] public TouchItem touchItem = null!;
        public Points points = new();
        public Sensors sensors = new();
        public Doll? friend;
        /// <summary>
        /// A list of two numbers in a file sets z to 0 and doesn't keep the 10 from here: Doll's
        /// [80, 300] becomes (80, 300, 0).
        /// </summary>
        public Vector3 size = new(100, 200, 10);
    }

    public sealed class Room : Component
    {
        public List<Seat> seats = [];
        public SceneObject? things;
        public Callback? opening;
    }

    /// <summary>
    /// The file name without its folder and ending is the name of the template, which "use" and
    /// references such as "friend: Max" look up.
    /// </summary>
    private static readonly Dictionary<string, string> House = new()
    {
        ["templates/Doll.yaml"] = """
            Doll: {size: [80, 300]}
            neck:
              at: [0, 100]
              head: {at: [3, 10], Sensor: 45, SortingGroup: }
            arm: {hand: {}}
            """,
        ["templates/Stool.yaml"] = """
            Stool:
            seat: {Seat: , at: [0, 58]}
            cushion: {}
            """,
        ["people/Rosa.yaml"] = """
            use: Doll
            Doll: {friend: Max}
            head: {turn: 5, Sensor: [10, 20]}
            """,
        ["people/Max.yaml"] = """
            use: Doll
            Doll: {friend: Rosa}
            """,
        ["rooms/Kitchen.yaml"] = """
            Room: {seats: [stool1, stool2], opening: stool2/seat.Open}
            things:
              stool1: {use: Stool, at: [100, -50]}
              stool2: {use: Stool, at: [300, -50, 7], flip: yes, scale: 2}
              rosa: {use: Rosa, at: [500, -100]}
            """,
    };

    [Fact]
    public void Parts_are_linked_by_name_and_type()
    {
        var templates = Read(House, out var problems);

        var rosa = templates.Find<Doll>("Rosa")!;

        Assert.Equal("", problems.ToString());
        Assert.Equal(("Rosa", new Vector3(80, 300, 0)), (rosa.Object.Name, rosa.size));
        Assert.NotNull(rosa.touchItem);
        Assert.Same(rosa.touchItem, rosa.Object.Get<TouchItem>());
        Assert.Equal("Rosa/neck/head", rosa.points.head?.Path);
        Assert.Equal("Rosa/arm/hand", rosa.points.hand?.Path);
        Assert.Same(rosa.points.head, rosa.sensors.head?.Object);
        Assert.Equal(5, rosa.points.head!.LocalTurn);
        Assert.Equal(new Vector2(10, 20), Assert.IsType<BoxCollider>(rosa.sensors.head!.sensorCollider).Size);
        // Rosa's box must take the place of the circle that Doll gives the head, not join it.
        Assert.Single(rosa.points.head.Components, component => component is Collider);
        Assert.Equal(45, Assert.IsType<CircleCollider>(templates.Find<Doll>("Max")!.sensors.head!.sensorCollider).Radius);
        // Rosa and Max name each other as friends, so this also shows that a circle of references
        // can be built and leads back to the same object.
        Assert.Same(rosa, rosa.friend!.friend);
    }

    [Fact]
    public void A_room_sets_the_depth_of_its_objects_and_finds_parts_in_them()
    {
        var templates = Read(House, out var problems);
        // Objects without a depth of their own get a fifth of their y: -50 gives -10 and -100
        // gives -20, while stool2 keeps the 7 it was given. The rule is set before the room is
        // looked up.
        templates.SetPositioning<Room>((thing, at, hasDepth) => at with { Z = hasDepth ? at.Z : at.Y / 5 });

        var kitchen = templates.Find<Room>("Kitchen")!;

        Assert.Equal("", problems.ToString());
        Assert.Equal(["Kitchen/things/stool1/seat", "Kitchen/things/stool2/seat"], kitchen.seats.Select(seat => seat.Object.Path));
        Assert.Equal([-10, 7, -20], kitchen.things!.Children.Select(thing => thing.LocalPosition.Z));
        // Scale 2 applies to both axes and the flip turns x negative.
        Assert.Equal(new Vector2(-2, 2), kitchen.things.Children[1].LocalScale);
        Assert.Equal(58, kitchen.seats[0].Object.LocalPosition.Y);

        // The callback was read from "stool2/seat.Open", so the second seat opens and the first
        // stays closed.
        kitchen.opening!.Invoke();
        Assert.Equal([false, true], kitchen.seats.Select(seat => seat.isOpen));
    }

    [Fact]
    public void Template_errors_are_all_reported()
    {
        // The mistakes are spread over many files because one must not hide another: even a file
        // that can't be read, such as Torn, leaves the rest to be checked. When you edit a text
        // here, mind that the expected messages hold its line numbers. The entry "each" in Plates
        // has 0 pieces without a message, since Full replaces them with 1.
        var templates = Read(
            new()
            {
                ["templates/Stool.yaml"] = House["templates/Stool.yaml"].Replace("cushion: {}", ""),
                ["rooms/Kitchen.yaml"] = """
                    Rom: {}
                    Room:
                      seats: [stol1, shelf]
                      opening: stool1/seat.Opn
                    things:
                      stool1: {use: Stool}
                      stool2: {use: Stol}
                      lamp:
                      pan: {order: 3}
                    shelf: {things: {}}
                    """,
                ["rooms/Attic.yaml"] = "use: Cellar\nwine: {use: Stool}",
                ["rooms/Cellar.yaml"] = "wine: {}",
                ["rooms/Court.yaml"] = "  wall: {}",
                ["rooms/Gates.yaml"] = "North: {}\nseat: {use: Seat}\ndoll: {Doll: {}, Cellar: {}}",
                ["rooms/Tower.yaml"] = "use: Tower",
                ["rooms/Torn.yaml"] = "picture: [a, b\nx: }",
                ["rooms/Void.yaml"] = "Room: {things: \"\"}\n\"\": {}",
                ["rooms/Garden.yaml"] = "rose: {use: Rose}",
                ["rooms/Hall.yaml"] = """
                    Stool: {}
                    plate:
                      Plate:
                        order: {pieces: 0}
                      cushion: {}
                    """,
                ["templates/Plates.yaml"] = """
                    each: {Plate: {more: [{pieces: 0}]}, cushion: {}}
                    Full: {Plate: {more: [{pieces: 1}]}}
                    """,
                ["tools/Plates.yaml"] = "each: {}\nFull: {}",
            },
            out var problems);
        // Garden uses Rose, which doesn't exist. As it is planned, it ends up in Undrawn and not
        // among the problems.
        templates.IsPlanned = name => name == "Rose";

        templates.CheckAll();

        // The order is by path, then by line as a number, so that 10 follows 9. Within a line it
        // goes by the text: "shelf" comes before "stol1" in Kitchen, although the file names them
        // the other way round.
        Assert.Equal(
        [
            "content/rooms/Attic.yaml(2): \"wine\" already exists and can't get another template; give the new object another name.",
            "content/rooms/Court.yaml(1): the outermost lines must not be indented.",
            "content/rooms/Gates.yaml(1): there is no component \"North\". A file of several templates needs the entry \"each\".",
            "content/rooms/Gates.yaml(2): \"Seat\" is a component, not a template: write \"Seat: {}\".",
            "content/rooms/Gates.yaml(3): there is no component \"Cellar\". It is a template: write \"use: Cellar\".",
            "content/rooms/Hall.yaml(1): Stool lacks \"cushion\". The one below it belongs to Plate, which is nearer: write Stool: {cushion: ...}",
            "content/rooms/Hall.yaml(4): nobody gets anything.",
            "content/rooms/Kitchen.yaml(1): there is no component \"Rom\". Did you mean \"Room\"?",
            "content/rooms/Kitchen.yaml(3): \"shelf\" has no Seat.",
            "content/rooms/Kitchen.yaml(3): there is nothing called \"stol1\" here. Did you mean \"stool1\"?",
            "content/rooms/Kitchen.yaml(4): there is no operation \"stool1/seat.Opn\". Did you mean \"Open\"?",
            "content/rooms/Kitchen.yaml(6): Stool lacks \"cushion\".",
            "content/rooms/Kitchen.yaml(7): there is no template \"Stol\". Did you mean \"Stool\"?",
            "content/rooms/Kitchen.yaml(8): \"lamp\" is empty; write {} if it is only a point.",
            "content/rooms/Kitchen.yaml(9): \"pan\" draws nothing, so it can't have an order.",
            "content/rooms/Kitchen.yaml(10): Kitchen/things and Kitchen/shelf/things could both be things of Room; give one of them another name.",
            "content/rooms/Torn.yaml(1): this can't be read: a list or a map isn't closed.",
            "content/rooms/Tower.yaml(1): \"Tower\" builds on itself.",
            "content/rooms/Void.yaml(1): there is nothing called \"\" here.",
            "content/rooms/Void.yaml(2): a key must be a plain name.",
            "content/templates/Stool.yaml(1): Stool lacks \"cushion\".",
            "content/tools/Plates.yaml(2): there is already a template \"Plates/Full\", in content/templates/Plates.yaml.",
        ], problems.Lines());
        Assert.Equal(["Rose"], templates.Undrawn);
    }

    /// <summary>Large templates leave the memory when unused; small ones stay.</summary>
    [Fact]
    public void An_unloaded_room_is_rebuilt()
    {
        // The 400 stools make the room large enough to be let go, while a single Stool is small
        // enough to be kept.
        var templates = Read(
            new(House) { ["rooms/Theatre.yaml"] = string.Concat(Enumerable.Range(0, 400).Select(i => $"seat{i}: {{use: Stool}}\n")) },
            out _);
        var (room, stool) = (Look("Theatre"), Look("Stool"));

        GC.Collect();

        // The weak references tell whether the objects are still held elsewhere: the room must be
        // gone, the stool must not.
        Assert.Equal((false, true), (room.TryGetTarget(out _), stool.TryGetTarget(out _)));
        Assert.Equal(400, templates.Find("Theatre")!.Children.Count);

        // Without this the JIT could inline the method and leave a strong reference on the
        // caller's stack, which would keep the room alive through the collection.
        [MethodImpl(MethodImplOptions.NoInlining)]
        WeakReference<SceneObject> Look(string name) => new(templates.Find(name)!);
    }

    /// <summary>
    /// The problems handed out are the reader's own object, so what is found later, while templates
    /// are built, shows up there too.
    /// </summary>
    private static Templates Read(Dictionary<string, string> files, out Problems problems)
    {
        var reader = SmallContent.Read(files);
        problems = reader.Problems;
        return new Templates(reader, typeof(TemplatesTests).Assembly);
    }
}

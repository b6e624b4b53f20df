/*
 * Checks how scene objects wake, switch on and off, change parents, are destroyed and get copied.
 * CreateRecorder builds an object whose EventRecorder writes its callbacks into the shared events
 * list, so a test can compare their exact order as one string. Recorders join a stage through Add
 * or Begin, and the tests call Advance before they expect a start line. Friends and FriendRecord
 * give the copy test several kinds of reference to follow.
 */
using System.Numerics;
using Marigold.Engine;

namespace Marigold.Tests;

public class ObjectTests
{
    private readonly List<string> events = [];

    /// <summary>
    /// The line is stored before "also" runs, so it stays in events even when "also" throws.
    /// </summary>
    private SceneObject CreateRecorder(string name, Action<string>? also = null)
    {
        var made = new SceneObject(name);
        made.Add(new EventRecorder { Record = line => { events.Add(line); also?.Invoke(line); } });
        return made;
    }

    [Fact]
    public void All_objects_wake_once_before_any_of_them_is_enabled()
    {
        var stage = new Stage();
        var house = CreateRecorder("house");
        var room = CreateRecorder("room");
        var cellar = CreateRecorder("cellar");
        room.SetParent(house);
        cellar.SetParent(house);
        cellar.SetActive(false);

        stage.Add(house);
        stage.Advance();
        house.SetActive(false);
        // The cellar is active itself now, but its house is off, so nothing happens until the
        // house returns. Then the cellar first catches up on waking, and only after that do all
        // three go on. No Advance follows, hence no "cellar starts".
        cellar.SetActive(true);
        house.SetActive(true);

        Assert.Equal(
            "house wakes, room wakes, house on, room on, house starts, room starts, house off, room off, "
            + "cellar wakes, house on, room on, cellar on",
            string.Join(", ", events));
    }

    [Fact]
    public void Objects_hidden_or_destroyed_before_their_turn_never_wake()
    {
        var stage = new Stage();
        var (hidden, doomed) = (CreateRecorder("hidden"), CreateRecorder("doomed"));
        var first = CreateRecorder("first", line =>
        {
            if (line == "first wakes")
            {
                hidden.SetActive(false);
                doomed.Destroy();
            }
        });
        // First lets this object wake ahead of its place in the list, so its callback reaches the
        // other two before their turn.
        stage.Begin(new([hidden, doomed, first], First: first));
        stage.Advance();
        Assert.Equal("first wakes, first on, first starts", string.Join(", ", events));
        Assert.False(doomed.Exists());
    }

    [Fact]
    public void A_destroyed_object_cannot_get_a_new_parent()
    {
        var stage = new Stage();
        var shelf = stage.Create("shelf");
        var cheese = stage.Create("cheese");
        cheese.Destroy();
        cheese.SetParent(shelf);
        stage.Advance();
        Assert.Empty(shelf.Children);
    }

    [Fact]
    public void An_error_ends_one_callback_not_the_game()
    {
        var log = Log.Listen();
        var stage = new Stage();
        // The recorder throws at each of its lines, beginning in OnAwake, yet Add and Advance must
        // return and the next object must start.
        stage.Add(CreateRecorder("clumsy", line => throw new InvalidOperationException("ouch")));
        stage.Add(CreateRecorder("next"));
        stage.Advance();
        Assert.Contains("next starts", events);
        Assert.Contains(log, line => line.Contains("clumsy") && line.Contains("ouch"));
    }

    [Fact]
    public void A_scene_that_cannot_be_read_ends_the_game()
    {
        var stage = new Stage { Scenes = { WaitsForFiles = true, Read = _ => throw new InvalidDataException("damaged") } };
        stage.Scenes.Load("Garden");
        // Unlike a fault in a component's callback, a failed read has to leave Advance as an
        // exception.
        Assert.Throws<InvalidDataException>(stage.Advance);
    }

    [Fact]
    public void A_copy_wakes_in_place_and_refers_to_its_own_parts()
    {
        var stage = new Stage();
        var template = new SceneObject("cup");
        var spoon = new SceneObject("spoon");
        spoon.SetParent(template);
        var friends = template.Add<Friends>();
        friends.nearest = spoon;
        friends.all = [spoon, template];
        friends.record.Home = spoon;
        var shelf = stage.Create("shelf");
        shelf.LocalScale = new(-2, 2);
        shelf.SetActive(false);

        // Position and turn are world values. Were 30, 40 local to the shelf, its scale of -2, 2
        // would put the copy at -60, 80.
        var copy = stage.Copy(template, shelf, new(30, 40, 5), 90);

        var made = copy.Get<Friends>()!;
        // OnAwake has already seen the final position, so the copy must be placed before it wakes.
        // It wakes although the shelf is inactive.
        Assert.Equal(new(30, 40, 5), made.WokeAt);
        Assert.Equal(copy.Children[0], made.nearest);
        Assert.Equal([copy.Children[0], copy], made.all);
        // References inside a plain object are redirected too. That needs a separate record for
        // the copy, or the template's Home would change with it.
        Assert.Equal(copy.Children[0], made.record.Home);
        Assert.NotSame(friends.record, made.record);
        Assert.Equal(shelf, copy.Parent);
        Assert.False(copy.IsActive);
        Assert.Equal(new(30, 40, 5), copy.Position);
        Assert.Equal(90, copy.Turn, 3);
        Assert.Equal(Vector3.Zero, friends.WokeAt);
    }

    /// <summary>
    /// Each parent scale has equal magnitudes on both axes, because uneven scaling would shear a
    /// turned child, which position, turn and scale can't express. In the second case the mirrored
    /// parent at 50, -20 gives the child at 11, 12 the local position 39, 32.
    /// </summary>
    [Theory]
    [InlineData(1, 1, 0, 30, 1, 1)]
    [InlineData(-1, 1, 0, 30, 1, 1)]
    [InlineData(-1, 1, 40, 30, -1, 1)]
    [InlineData(2, 2, -100, 170, 1, -1)]
    [InlineData(-0.5f, 0.5f, 200, -120, -3, 3)]
    public void A_new_parent_keeps_the_world_placement(float scaleX, float scaleY, float parentTurn, float turn, float ownX, float ownY)
    {
        var parent = new SceneObject("parent") { LocalPosition = new(50, -20, 7), LocalTurn = parentTurn, LocalScale = new(scaleX, scaleY) };
        var child = new SceneObject("child") { LocalPosition = new(11, 12, 3), LocalTurn = turn, LocalScale = new(ownX, ownY) };
        var corner = child.ToWorldPoint(new Vector2(10, 5));

        child.SetParent(parent);
        AssertNear(corner, child.ToWorldPoint(new Vector2(10, 5)));
        AssertNear(new(ownX, ownY), child.Scale);
        Assert.Equal(3, child.Position.Z, 3);

        child.Turn = 25;
        Assert.Equal(25, child.Turn, 2);
        child.SetParent(null);
        Assert.Equal(25, child.LocalTurn, 2);
        AssertNear(new(ownX, ownY), child.LocalScale);
    }

    private static void AssertNear(Vector2 expected, Vector2 actual) =>
        Assert.True(Vector2.Distance(expected, actual) < 0.01f, $"expected {expected}, not {actual}");
}

internal sealed class EventRecorder : Component
{
    public required Action<string> Record { get; init; }

    protected override void OnAwake()
    {
        // This only registers the two actions; the expected logs have "wakes" before "on".
        WhileEnabled(() => Record($"{Object.Name} on"), () => Record($"{Object.Name} off"));
        Record($"{Object.Name} wakes");
    }

    protected override void OnStart() => Record($"{Object.Name} starts");
}

public sealed class Friends : Component
{
    public SceneObject? nearest;
    public List<SceneObject> all = [];
    public FriendRecord record = new();

    public Vector3 WokeAt { get; private set; }

    protected override void OnAwake() => WokeAt = Position;
}

public sealed class FriendRecord
{
    public SceneObject? Home;
}

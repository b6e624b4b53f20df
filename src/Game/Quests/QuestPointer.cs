using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// The hand of a quest, with the ring around what it is about. It shows how to tap something, or how to carry it somewhere, again and
/// again. Whoever waits for the child calls it every physics step.
/// </summary>
public sealed class QuestPointer(QuestManager quest)
{
    /// <summary>From which side it points: from below on the right, from below on the left, or from above on the left.</summary>
    public static readonly Vector2 FromRight = new(1, 1);
    public static readonly Vector2 FromLeft = new(-1, 1);
    public static readonly Vector2 FromAbove = new(-1, -1);

    /// <summary>Larger than it is drawn, so that a child can't miss it.</summary>
    private const float Size = 1.3f;

    /// <summary>So long the hand rests on a thing before it carries it away.</summary>
    private const float Rest = 0.5f;
    private const float WayTime = 1.5f;

    /// <summary>So far beside the hand nobody is in its way.</summary>
    private const float Gap = 50;

    private readonly Animator hand = quest.pointer;
    private readonly ParticleEffect? ring = quest.pointerRing;
    private readonly ParticleEffect? trail = quest.pointerTrail;

    /// <summary>Over the room and the interface, but below the dialogs.</summary>
    private readonly float depth = quest.pointer.Position.Z;

    /// <summary>What it shows how to carry, and for how long it has done so.</summary>
    private DraggableObject? carried;
    private float shown;

    private Tag Way => new(quest.Id, "_animate-pointer");

    /// <summary>It has just come to a thing, to show its way anew.</summary>
    public bool IsBeginning => carried is not null && shown <= FrameClock.StepTime;

    public void Hide()
    {
        BeIdle();
        hand.Object.SetActive(false);
    }

    /// <summary>There is nothing to do for the child just now.</summary>
    public void BeIdle()
    {
        StopCarrying();
        Play("idle");
        Ring(null);
    }

    /// <summary>Moves as if it pulled the room aside.</summary>
    /// <returns>Whether it is seen: it hides from a dialog.</returns>
    public bool Scroll(Vector3 place)
    {
        if (DialogAt(place) is not null)
        {
            Hide();
            return false;
        }
        Put(place, FromRight);
        Play("scroll");
        return true;
    }

    /// <param name="how">"tap", or "taptap" for what wants more than one.</param>
    public void Tap(Vector3 place, Vector2 side, string how = "tap") => Tap(place, side, how, dialog: null);

    private void Tap(Vector3 place, Vector2 side, string how, PlayObject? dialog)
    {
        StopCarrying();
        if (DialogAt(place) is { } over && over != dialog)
        {
            Hide(); // first that is closed
            return;
        }
        Uncover(place);
        Put(place, side);
        Play(how);
        Ring(place);
    }

    /// <summary>Taps a button that may lie over everything else.</summary>
    public void TapButton(Component button, Vector2 side)
    {
        var at = button.Position;
        Tap(at, side, "tap", DialogOf(button.Object));
        if (at.Z <= depth)
        {
            hand.Position = at with { Z = at.Z - 2 };
            ring?.Position = at with { Z = at.Z - 1 };
        }
    }

    /// <summary>Shows where a thing belongs. While the child has it, nothing is around it.</summary>
    /// <param name="every">Seconds until it shows it again.</param>
    /// <param name="thenDo">What it does when it is there.</param>
    /// <returns>Whether it is on its way: then the goal can be marked.</returns>
    public bool Carry(DraggableObject thing, Vector3 goal, Vector2 side, float every = 2.5f, string? thenDo = null)
    {
        if (DialogAt(thing.Position) is not null)
        {
            Hide();
            return false;
        }
        Begin(thing);
        Ring(thing.IsTouching ? null : thing.Position);
        if (!thing.IsTouching)
        {
            Uncover(thing.Position, thing, goal);
        }
        float before = shown;
        shown += FrameClock.StepTime;
        if (before == 0)
        {
            Put(thing.Position, side);
            Play("idle");
            Nudge(thing);
        }
        else if (before < Rest && shown >= Rest)
        {
            hand.Play("drag");
            Nudge(thing);
            trail?.Play();
            quest.Stage.Tweens.Move(hand.Object, goal with { Z = depth }, WayTime, Way).After(Rest).Then(() => Arrive(thenDo));
        }
        else if (shown >= Rest + every)
        {
            StopCarrying();
        }
        return shown >= Rest;
    }

    /// <summary>Whoever stands there, so that a finger would take him instead, goes to the side.</summary>
    /// <param name="goal">He goes away from it: beside it he would be sent back.</param>
    private void Uncover(Vector3 place, DraggableObject? thing = null, Vector3? goal = null)
    {
        var front = Fingertip.FrontMost(quest.Stage, place.AsVector2())?.Object.GetInParents<DraggableObject>();
        if (front is not { DraggableMode: DraggableMode.Normal, IsTouching: false } || (thing is not null && IsSameFamily(front.Object, thing.Object)))
        {
            return;
        }
        float left = place.X - front.GetRightExtents(false) - Gap;
        float right = place.X + front.GetLeftExtents(false) + Gap;
        bool isLeftBetter = goal is { } way ? way.X > place.X : front.Position.X < place.X;
        bool isRoomThere = MathF.Abs((isLeftBetter ? left : right) - quest.Stage.Camera!.Position.X) < Camera.ViewSize.X / 2;
        front.MoveAside(front.Position with { X = isLeftBetter == isRoomThere ? left : right }, DraggableMode.Lock, isFocused: false);
    }

    private PlayObject? DialogAt(Vector3 place) =>
        Fingertip.FrontMost(quest.Stage, place.AsVector2()) is { } front ? DialogOf(front.Object) : null;

    private static PlayObject? DialogOf(SceneObject thing) => thing.GetInParents<UiDialog>() ?? (PlayObject?)thing.GetInParents<Popup>();

    private static bool IsSameFamily(SceneObject one, SceneObject other) => one.IsBelow(other) || other.IsBelow(one);

    private void Arrive(string? thenDo)
    {
        trail?.Stop(clear: false);
        if (thenDo is not null)
        {
            hand.Play(thenDo);
        }
    }

    private void Begin(DraggableObject thing)
    {
        hand.Object.SetActive(true);
        if (carried != thing)
        {
            StopCarrying();
            carried = thing;
        }
    }

    private void StopCarrying()
    {
        quest.Stage.Tweens.Kill(Way);
        trail?.Stop(clear: false);
        carried = null;
        shown = 0;
    }

    private void Put(Vector3 place, Vector2 side)
    {
        hand.Object.SetActive(true);
        hand.Position = place with { Z = depth };
        hand.Object.LocalScale = side * Size;
    }

    /// <summary>What it does already it goes on doing.</summary>
    private void Play(string state)
    {
        if (hand.Object.IsActive && hand.CurrentState != state && hand.CurrentState != $"{state}-loop")
        {
            hand.Play(state);
        }
    }

    private void Ring(Vector3? place)
    {
        if (ring is null)
        {
            return;
        }
        if (place is not { } at)
        {
            ring.Stop(clear: true);
            return;
        }
        ring.Position = at with { Z = depth + 1 };
        if (!ring.IsPlaying)
        {
            ring.Play();
        }
    }

    private static void Nudge(DraggableObject thing)
    {
        if (!thing.IsTouching)
        {
            thing.TriggerAnimate();
        }
    }
}

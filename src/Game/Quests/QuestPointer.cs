using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The hand that shows what to tap or carry, with a ring around the place. Waiting quests call it in every physics step.</summary>
public sealed class QuestPointer(QuestManager quest)
{
    /// <summary>The sides from which the hand points: bottom right, bottom left, and top left.</summary>
    public static readonly Vector2 FromRight = new(1, 1);
    public static readonly Vector2 FromLeft = new(-1, 1);
    public static readonly Vector2 FromAbove = new(-1, -1);

    /// <summary>The scale of the hand, which is enlarged so that children can't miss it.</summary>
    private const float Size = 1.3f;

    /// <summary>Seconds for which the hand rests on an object before it carries it away.</summary>
    private const float RestTime = 0.5f;
    private const float MoveTime = 1.5f;

    private readonly Animator hand = quest.pointer;
    private readonly ParticleEffect? ring = quest.pointerRing;
    private readonly ParticleEffect? trail = quest.pointerTrail;

    /// <summary>In front of the area and the interface, but behind the dialogs.</summary>
    private readonly float depth = quest.pointer.Position.Z;

    /// <summary>The object that the hand shows how to carry, and the seconds since it began to.</summary>
    private DraggableObject? carried;
    private float carryTime;

    /// <summary>Where the hand takes that object, relative to its position.</summary>
    private Vector3 grip;

    private Tag MoveTween => new(quest.Id, "_animate-pointer");

    /// <summary>Whether the hand has just begun to show how to carry an object.</summary>
    public bool IsBeginning => carried is not null && carryTime <= FrameClock.StepTime;

    public void Hide()
    {
        ShowIdle();
        hand.Object.SetActive(false);
    }

    /// <summary>Shows that there is currently nothing to do.</summary>
    public void ShowIdle()
    {
        StopCarrying();
        Play("idle");
        Ring(null);
    }

    /// <summary>Shows the hand at a place without telling the player to do anything.</summary>
    public void RestAt(Vector3 place, Vector2 side)
    {
        ShowIdle();
        PlaceHand(place, side);
    }

    /// <summary>Shows how to scroll the area.</summary>
    public void Scroll(Vector3 place)
    {
        PlaceHand(place, FromRight);
        Play("scroll");
    }

    /// <param name="animation">"tap", or "taptap" if several taps are needed.</param>
    public void Tap(Vector3 place, Vector2 side, string animation = "tap")
    {
        StopCarrying();
        PlaceHand(place, side);
        Play(animation);
        Ring(place);
    }

    /// <summary>Shows how to tap a button, even one in front of everything else.</summary>
    public void TapButton(Component button, Vector2 side)
    {
        var at = button.Position;
        Tap(at, side);
        if (at.Z <= depth)
        {
            hand.Position = at with { Z = at.Z - 2 };
            ring?.Position = at with { Z = at.Z - 1 };
        }
    }

    /// <summary>Shows where to carry an object. The ring is hidden while the player holds it.</summary>
    /// <param name="interval">Seconds until the hand shows it again.</param>
    /// <param name="endAnimation">The animation that the hand plays at the goal.</param>
    /// <returns>Whether the hand is on its way. The goal can then be highlighted.</returns>
    public bool Carry(DraggableObject thing, Vector3 goal, Vector2 side, float interval = 2.5f, string? endAnimation = null)
    {
        Begin(thing);
        float before = carryTime;
        carryTime += FrameClock.StepTime;
        if (before == 0)
        {
            grip = FindGrip(thing);
            PlaceHand(thing.Position + grip, side);
            Play("idle");
            Nudge(thing);
        }
        else if (before < RestTime && carryTime >= RestTime)
        {
            hand.Play("drag");
            Nudge(thing);
            trail?.Play();
            quest.Stage.Tweens.Move(hand.Object, (goal + grip) with { Z = depth }, MoveTime, MoveTween).After(RestTime)
                .Then(() => Arrive(endAnimation));
        }
        else if (carryTime >= RestTime + interval)
        {
            StopCarrying();
        }
        Ring(thing.IsTouching ? null : thing.Position + grip);
        return carryTime >= RestTime;
    }

    /// <summary>The point nearest to the object's middle where a finger takes it, as others may cover a part of it.</summary>
    private static Vector3 FindGrip(DraggableObject thing)
    {
        var (middle, box) = (thing.Position.AsVector2(), thing.BoxAt(thing.Position));
        var points = Enumerable.Range(0, Box.SampleCount).Select(box.Sample).OrderBy(point => Vector2.Distance(point, middle)).Prepend(middle);
        var free = points.FirstOrDefault(point => TouchFinder.FindPressed(thing.Stage, point) == thing.UiItem, middle);
        return new(free - middle, 0);
    }

    private void Arrive(string? endAnimation)
    {
        trail?.Stop(clear: false);
        if (endAnimation is not null)
        {
            hand.Play(endAnimation);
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
        quest.Stage.Tweens.Kill(MoveTween);
        trail?.Stop(clear: false);
        carried = null;
        carryTime = 0;
    }

    private void PlaceHand(Vector3 place, Vector2 side)
    {
        hand.Object.SetActive(true);
        hand.Position = place with { Z = depth };
        hand.Object.LocalScale = side * Size;
    }

    /// <summary>Plays an animation, unless it is playing already.</summary>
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

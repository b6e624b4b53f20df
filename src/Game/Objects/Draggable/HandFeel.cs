using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// Gives what is seen of a thing some weight: it swings behind the finger that carries it, is squashed when it lands, the more the
/// harder it falls, and wobbles when it is tapped. To its place with somebody it hops. Another picture grows out of the one before: a
/// book unfolds, a cat curls up. It sits between the thing and its pictures, and turns about the point at which it is held.
/// </summary>
public sealed class HandFeel : Component
{
    /// <summary>Degrees of swing for each unit a second of sideways speed.</summary>
    private const float Lean = 0.03f;
    private const float MostLean = 28;

    /// <summary>A fall as fast as this squashes it as much as anything does.</summary>
    private const float HardFall = 900;

    /// <summary>The weight that brings it down again, in units a second each second.</summary>
    private const float Weight = 2400;

    /// <summary>On the ground everything comes to rest so much sooner: feet don't slide.</summary>
    private const float Foothold = 4;

    /// <summary>Whoever is so near to its place was only tapped there.</summary>
    private const float Near = 8;

    /// <summary>A lower hop isn't seen.</summary>
    private const float LowestHop = 3;

    /// <summary>Between these shares of its size another picture begins.</summary>
    private const float LeastFold = 0.4f;
    private const float MostFold = 1.6f;

    public DraggableObject? thing;

    /// <summary>Light things swing more, heavy ones less.</summary>
    public float swing = 1;

    /// <summary>Soft things are squashed more, hard ones less.</summary>
    public float softness = 1;

    /// <summary>The share of its speed with which it jumps up again when it has fallen.</summary>
    public float bounce;

    /// <summary>What hangs on it follows its swing in its own time: hair, legs, a skirt.</summary>
    public List<SceneObject> trailing = [];

    private readonly Spring turn = new(stiffness: 120, damping: 7);
    private readonly Spring squash = new(stiffness: 260, damping: 11);
    private readonly Spring late = new(stiffness: 70, damping: 5);
    private readonly Spring width = new(stiffness: 300, damping: 20);
    private readonly Spring height = new(stiffness: 300, damping: 20);
    private float[] trailingRest = [];
    private Vector2 last;
    private float fall;

    /// <summary>The hop under way: how high, how long, and how much of it is over.</summary>
    private float hopHeight;
    private float hopTime;
    private float hopShare = 1;

    /// <summary>It hops to its place with somebody, and has arrived when he says so; else it jumps on the ground.</summary>
    private bool isComing;

    private bool IsHopping => hopShare < 1;

    /// <summary>On a swing, a horse or a slide hair and legs fly behind, too.</summary>
    private bool IsRiding => trailing.Count > 0 && thing?.State == ObjectState.Sit;

    protected override void OnAwake()
    {
        thing ??= Object.GetInParents<DraggableObject>();
        trailingRest = [.. trailing.Select(static part => part.LocalTurn)];
        if (thing is not null)
        {
            WhileEnabled(thing.Landed, Land);
            WhileEnabled(thing.Settling, SetOff);
            WhileEnabled(thing.Settled, _ => Arrive());
            if (thing.Drawing is { } drawing)
            {
                WhileEnabled(drawing.Replaced, Unfold);
            }
            WhileEnabled(thing.objectEvents.OnTouchStart, _ => squash.Push(1.2f));
            WhileEnabled(thing.objectEvents.OnClick, _ => squash.Push(-3.5f));
        }
    }

    protected override void OnEnable() => last = thing?.Position.AsVector2() ?? default;

    protected override void OnUpdate()
    {
        if (thing is null)
        {
            return;
        }
        var now = thing.Position.AsVector2();
        var speed = (now - last) / FrameClock.FrameTime;
        last = now;
        fall = -speed.Y;
        float lean = Math.Clamp(speed.X * -Lean * swing, -MostLean, MostLean);
        float wind = !thing.IsTouching && IsRiding ? lean : 0;
        if (!thing.IsTouching && wind == 0 && turn.IsAtRest && late.IsAtRest && squash.IsAtRest && width.IsAtRest && height.IsAtRest && !IsHopping)
        {
            return;
        }
        bool isOnFeet = thing is { DraggableMode: DraggableMode.Normal, IsTouching: false, IsNoGravity: true };
        float swingTime = isOnFeet ? FrameClock.FrameTime * Foothold : FrameClock.FrameTime;
        turn.Follow(thing.IsTouching ? lean : 0, swingTime);
        late.Follow(turn.Value + wind, swingTime);
        squash.Follow(0, FrameClock.FrameTime);
        width.Follow(0, FrameClock.FrameTime);
        height.Follow(0, FrameClock.FrameTime);
        if (IsHopping)
        {
            hopShare += FrameClock.FrameTime / hopTime;
            if (!IsHopping && !isComing)
            {
                JumpAgain(hopHeight);
            }
        }
        Show();
    }

    private void Unfold(Picture before)
    {
        var share = Vector2.Clamp(before.Bounds.Size / thing!.Drawing!.picture!.Bounds.Size, new(LeastFold), new(MostFold));
        width.Stretch(share.X - 1);
        height.Stretch(share.Y - 1);
        Show();
    }

    private void Land()
    {
        float force = Math.Clamp(fall / HardFall, 0.35f, 1);
        ComeDown(force);
        JumpAgain(fall * fall / (2 * Weight));
    }

    /// <summary>It has fallen from so high, and jumps up again if it is made for it.</summary>
    private void JumpAgain(float height)
    {
        float next = height * bounce * bounce;
        if (next > LowestHop)
        {
            Hop(next, 2 * MathF.Sqrt(2 * next / Weight));
        }
    }

    private void Hop(float height, float seconds) => (hopHeight, hopTime, hopShare) = (height, seconds, 0);

    private void ComeDown(float force)
    {
        (isComing, hopShare) = (false, 1);
        squash.Push(-4.5f * force * softness);
    }

    /// <summary>On the way to its place it is thrown up a little, so that it comes down just when it is there.</summary>
    private void SetOff(float way)
    {
        isComing = way > Near;
        if (isComing)
        {
            Hop(Math.Clamp(way * 0.45f, 16, 60), DraggableObject.SettleTime);
        }
    }

    private void Arrive()
    {
        if (isComing)
        {
            ComeDown(0.6f);
        }
    }

    /// <summary>It turns about the place at which it is held, near its top, and is squashed towards its feet.</summary>
    private void Show()
    {
        float half = thing!.GetBottomExtents(false);
        float angle = turn.Value * MathF.Sign(thing.Object.LocalScale.X);
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(angle));
        float grip = half * 0.7f;
        Object.LocalTurn = angle;
        float tall = (1 + squash.Value) * (1 + height.Value);
        Object.LocalScale = new((1 - squash.Value * 0.6f) * (1 + width.Value), tall);
        var at = new Vector2(grip * sin, grip * (1 - cos) + half * (tall - 1));
        if (IsHopping)
        {
            var arc = thing.Lag + new Vector2(0, 4 * hopHeight * hopShare * (1 - hopShare));
            at += Object.Parent!.ToLocalPoint(arc) - Object.Parent.ToLocalPoint(Vector2.Zero); // whoever lies hops up, too
        }
        bool isLying = thing.State == ObjectState.Sleep; // under a blanket
        float behind = isLying ? 0 : (late.Value - turn.Value) * MathF.Sign(thing.Object.LocalScale.X);
        for (int i = 0; i < trailing.Count; i++)
        {
            trailing[i].LocalTurn = trailingRest[i] + behind;
        }
        Object.LocalPosition = new(at, 0);
    }
}

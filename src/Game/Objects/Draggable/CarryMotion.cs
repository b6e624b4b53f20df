using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// Animates an object as if it had weight. It swings behind the finger that carries it, is squashed when it lands, wobbles when it is
/// tapped, and hops to its place in a holder. When its picture changes, it stretches from the old size to the new one. This component
/// sits between the object and its drawings.
/// </summary>
public sealed class CarryMotion : Component
{
    /// <summary>Degrees of swing for each unit per second of sideways speed.</summary>
    private const float DegreesPerSpeed = 0.03f;
    private const float MaxLean = 28;

    /// <summary>The falling speed at which the squash reaches its maximum.</summary>
    private const float MaxFallSpeed = 900;

    /// <summary>The downward acceleration in a hop, in units per second squared.</summary>
    private const float Gravity = 2400;

    /// <summary>How much faster the swing comes to rest on the ground, so that feet don't slide.</summary>
    private const float GroundedSwingSpeed = 4;

    /// <summary>An object this close to its place was only tapped there, and doesn't hop.</summary>
    private const float MinHopDistance = 8;

    /// <summary>Lower hops are skipped, as they wouldn't be visible.</summary>
    private const float MinHopHeight = 3;

    /// <summary>The limits of the scale at which a new picture starts.</summary>
    private const float MinStretch = 0.4f;
    private const float MaxStretch = 1.6f;

    public DraggableObject? thing;

    /// <summary>How much it swings: more for light objects, less for heavy ones.</summary>
    public float swing = 1;

    /// <summary>How much it is squashed: more for soft objects, less for hard ones.</summary>
    public float softness = 1;

    /// <summary>The share of its falling speed that it keeps when it bounces.</summary>
    public float bounce;

    /// <summary>Parts that follow the swing with a delay: hair, legs, a skirt.</summary>
    public List<SceneObject> trailing = [];

    private readonly Spring turn = new(stiffness: 120, damping: 7);
    private readonly Spring squash = new(stiffness: 260, damping: 11);
    private readonly Spring trailingTurn = new(stiffness: 70, damping: 5);
    private readonly Spring width = new(stiffness: 300, damping: 20);
    private readonly Spring height = new(stiffness: 300, damping: 20);
    private float[] trailingRest = [];
    private Vector2 lastPosition;
    private float fallSpeed;

    /// <summary>The current hop: its height, its duration in seconds, and the share of it that is over.</summary>
    private float hopHeight;
    private float hopTime;
    private float hopProgress = 1;

    /// <summary>Whether it hops to its place in a holder, rather than bouncing on the ground.</summary>
    private bool isHoppingToHolder;

    private bool IsHopping => hopProgress < 1;

    /// <summary>How far the drawing is from the object during a hop.</summary>
    private Vector2 Arc => thing!.Lag + new Vector2(0, 4 * hopHeight * hopProgress * (1 - hopProgress));

    /// <summary>Whether it may be riding on a swing, a horse or a slide, so that hair and legs trail behind.</summary>
    private bool IsRiding => trailing.Count > 0 && thing?.State == ObjectState.Sit;

    protected override void OnAwake()
    {
        thing ??= Object.GetInParents<DraggableObject>();
        trailingRest = [.. trailing.Select(static part => part.LocalTurn)];
        if (thing is not null)
        {
            WhileEnabled(thing.Landed, Land);
            WhileEnabled(thing.Settling, StartHop);
            WhileEnabled(thing.Settled, _ => Arrive());
            if (thing.Drawing is { } drawing)
            {
                WhileEnabled(drawing.Replaced, StretchFrom);
            }
            WhileEnabled(thing.objectEvents.OnTouchStart, _ => OnTouched());
            WhileEnabled(thing.objectEvents.OnClick, _ => squash.Push(-3.5f));
        }
    }

    protected override void OnEnable() => lastPosition = thing?.Position.AsVector2() ?? default;

    protected override void OnUpdate()
    {
        if (thing is null)
        {
            return;
        }
        var now = thing.Position.AsVector2();
        var speed = (now - lastPosition) / FrameClock.FrameTime;
        lastPosition = now;
        fallSpeed = -speed.Y;
        float lean = Math.Clamp(speed.X * -DegreesPerSpeed * swing, -MaxLean, MaxLean);
        float wind = !thing.IsTouching && IsRiding ? lean : 0;
        bool isAtRest = turn.IsAtRest && trailingTurn.IsAtRest && squash.IsAtRest && width.IsAtRest && height.IsAtRest;
        if (!thing.IsTouching && wind == 0 && isAtRest && !IsHopping)
        {
            return;
        }
        bool isOnFeet = thing is { DraggableMode: DraggableMode.Normal, IsTouching: false, IsNoGravity: true };
        float swingTime = isOnFeet ? FrameClock.FrameTime * GroundedSwingSpeed : FrameClock.FrameTime;
        turn.Follow(thing.IsTouching ? lean : 0, swingTime);
        trailingTurn.Follow(turn.Value + wind, swingTime);
        squash.Follow(0, FrameClock.FrameTime);
        width.Follow(0, FrameClock.FrameTime);
        height.Follow(0, FrameClock.FrameTime);
        if (IsHopping)
        {
            hopProgress += FrameClock.FrameTime / hopTime;
            if (!IsHopping && !isHoppingToHolder)
            {
                Bounce(hopHeight);
            }
        }
        Show();
    }

    private void StretchFrom(Picture before)
    {
        var share = Vector2.Clamp(before.Bounds.Size / thing!.Drawing!.picture!.Bounds.Size, new(MinStretch), new(MaxStretch));
        width.Stretch(share.X - 1);
        height.Stretch(share.Y - 1);
        Show();
    }

    private void Land()
    {
        float force = Math.Clamp(fallSpeed / MaxFallSpeed, 0.35f, 1);
        Squash(force);
        Bounce(fallSpeed * fallSpeed / (2 * Gravity));
    }

    /// <summary>Bounces after a fall from this height, unless that would be too low to see.</summary>
    private void Bounce(float height)
    {
        float next = height * bounce * bounce;
        if (next > MinHopHeight)
        {
            Hop(next, 2 * MathF.Sqrt(2 * next / Gravity));
        }
    }

    private void Hop(float height, float seconds) => (hopHeight, hopTime, hopProgress) = (height, seconds, 0);

    private void Squash(float force)
    {
        (isHoppingToHolder, hopProgress) = (false, 1);
        squash.Push(-4.5f * force * softness);
    }

    /// <summary>Starts a hop that lands just when the object reaches its place.</summary>
    private void StartHop(float distance)
    {
        isHoppingToHolder = distance > MinHopDistance;
        if (isHoppingToHolder)
        {
            Hop(Math.Clamp(distance * 0.45f, 16, 60), DraggableObject.SettleTime);
        }
    }

    /// <summary>Ends the hop to a holder, and moves the object to where it is drawn. Otherwise the drawing would jump there.</summary>
    private void OnTouched()
    {
        if (IsHopping && thing!.IsSettling)
        {
            thing.MoveBy(Arc);
            hopProgress = 1;
        }
        squash.Push(1.2f);
    }

    private void Arrive()
    {
        if (isHoppingToHolder)
        {
            Squash(0.6f);
        }
    }

    /// <summary>Poses the drawings: swings them about a point near the top, and squashes them towards the feet.</summary>
    private void Show()
    {
        float half = thing!.GetBottomExtents(false);
        int side = MathF.Sign(thing.Object.Scale.X); // in the world, as a bed or seat may be mirrored, too
        float angle = turn.Value * side;
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(angle));
        float grip = half * 0.7f;
        Object.LocalTurn = angle;
        float scaleY = (1 + squash.Value) * (1 + height.Value);
        Object.LocalScale = new((1 - squash.Value * 0.6f) * (1 + width.Value), scaleY);
        var at = new Vector2(grip * sin, grip * (1 - cos) + half * (scaleY - 1));
        if (IsHopping)
        {
            at += Object.Parent!.ToLocalPoint(Arc) - Object.Parent.ToLocalPoint(Vector2.Zero); // up on the screen, even for a turned object
        }
        bool isLying = thing.State == ObjectState.Sleep; // hair and legs lie still under a blanket
        float behind = isLying ? 0 : (trailingTurn.Value - turn.Value) * side;
        for (int i = 0; i < trailing.Count; i++)
        {
            trailing[i].LocalTurn = trailingRest[i] + behind;
        }
        Object.LocalPosition = new(at, 0);
    }
}

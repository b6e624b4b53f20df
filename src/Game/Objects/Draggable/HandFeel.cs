using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// Gives what is seen of a thing some weight: it swings behind the finger that carries it, is squashed softly when it lands, and
/// wobbles when it is tapped. It sits between the thing and its pictures, and turns about the point at which it is held.
/// </summary>
public sealed class HandFeel : Component
{
    /// <summary>Degrees of swing for each unit a second of sideways speed.</summary>
    private const float Lean = 0.03f;
    private const float MostLean = 28;

    public DraggableObject? thing;

    /// <summary>Light things swing more, heavy ones less.</summary>
    public float swing = 1;

    private readonly Spring turn = new(stiffness: 120, damping: 7);
    private readonly Spring squash = new(stiffness: 260, damping: 11);
    private Vector2 last;

    protected override void OnAwake()
    {
        thing ??= Object.GetInParents<DraggableObject>();
        if (thing is not null)
        {
            WhileEnabled(thing.Landed, Land);
            if (thing is DraggableObject lively)
            {
                WhileEnabled(lively.Settled, _ => squash.Push(-2.6f));
            }
            WhileEnabled(thing.objectEvents.OnTouchStart, _ => squash.Push(1.2f));
            WhileEnabled(thing.UiItem.Joined, _ => squash.Push(1.2f));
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
        if (!thing.IsTouching && turn.IsAtRest && squash.IsAtRest)
        {
            return;
        }
        float lean = thing.IsTouching ? Math.Clamp(speed.X * -Lean * swing, -MostLean, MostLean) : 0;
        turn.Follow(lean, FrameClock.FrameTime);
        squash.Follow(0, FrameClock.FrameTime);
        Show();
    }

    private void Land() => squash.Push(-4.5f);

    /// <summary>It turns about the place at which it is held, near its top, and is squashed towards its feet.</summary>
    private void Show()
    {
        float half = thing!.GetBottomExtents(false);
        float angle = turn.Value * MathF.Sign(thing.Object.LocalScale.X);
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(angle));
        float grip = half * 0.7f;
        Object.LocalTurn = angle;
        Object.LocalScale = new(1 - squash.Value * 0.6f, 1 + squash.Value);
        Object.LocalPosition = new(grip * sin, grip * (1 - cos) + half * squash.Value, 0);
    }
}

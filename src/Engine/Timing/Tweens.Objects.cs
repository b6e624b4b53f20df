using System.Numerics;

namespace Marigold.Engine;

// Tweens of colours and of an object's position, scale and rotation. Start values are read when the delay is over.
public sealed partial class Tweens
{
    public Tween Move(SceneObject moved, Vector3 to, float seconds, Tag tag) =>
        Change(() => moved.Position, at => moved.Position = at, to, Vector3.Lerp, seconds, tag);

    public Tween MoveLocal(SceneObject moved, Vector3 to, float seconds, Tag tag) =>
        Change(() => moved.LocalPosition, at => moved.LocalPosition = at, to, Vector3.Lerp, seconds, tag);

    public Tween MoveLocalX(SceneObject moved, float to, float seconds, Tag tag) =>
        Change(() => moved.LocalPosition.X, x => moved.LocalPosition = moved.LocalPosition with { X = x }, to, float.Lerp, seconds, tag);

    public Tween MoveLocalY(SceneObject moved, float to, float seconds, Tag tag) =>
        Change(() => moved.LocalPosition.Y, y => moved.LocalPosition = moved.LocalPosition with { Y = y }, to, float.Lerp, seconds, tag);

    public Tween MoveLocalZ(SceneObject moved, float to, float seconds, Tag tag) =>
        Change(() => moved.LocalPosition.Z, z => moved.LocalPosition = moved.LocalPosition with { Z = z }, to, float.Lerp, seconds, tag);

    public Tween Scale(SceneObject scaled, Vector2 to, float seconds, Tag tag) =>
        Change(() => scaled.LocalScale, scale => scaled.LocalScale = scale, to, Vector2.Lerp, seconds, tag);

    /// <summary>Rotates the object the shorter way round.</summary>
    public Tween TurnLocal(SceneObject turned, float to, float seconds, Tag tag) =>
        Change(() => turned.LocalTurn, turn => turned.LocalTurn = turn, to, TurnBetween, seconds, tag);

    public Tween Color(Func<Color> read, Action<Color> write, Color to, float seconds, Tag tag) =>
        Change(read, write, to, Engine.Color.Lerp, seconds, tag);

    /// <summary>Moves the object along a smooth curve through these local positions.</summary>
    public Tween Follow(SceneObject moved, ReadOnlySpan<Vector3> points, float seconds, Tag tag)
    {
        var rest = points.ToArray();
        SmoothPath? path = null;
        return Start(tag, seconds, progress => moved.LocalPosition = path!.At(progress), () => path = new([moved.LocalPosition, .. rest]));
    }

    /// <summary>Pushes the object away and lets it swing back into place.</summary>
    public Tween Punch(SceneObject moved, Vector2 push, float seconds, Tag tag, int swings)
    {
        var rest = Vector3.Zero;
        return Start(
            tag,
            seconds,
            progress => moved.LocalPosition = rest + new Vector3(push * SwingAt(progress, swings), 0),
            () => rest = moved.LocalPosition).With(Ease.Linear);
    }

    /// <summary>Makes the object grow and shrink in decreasing swings around its size.</summary>
    public Tween PunchScale(SceneObject scaled, Vector2 push, float seconds, Tag tag, int swings = 2)
    {
        var rest = Vector2.One;
        return Start(
            tag,
            seconds,
            progress => scaled.LocalScale = rest * (Vector2.One + push * SwingAt(progress, swings)),
            () => rest = scaled.LocalScale).With(Ease.Linear);
    }

    private Tween Change<T>(Func<T> read, Action<T> write, T to, Func<T, T, float, T> between, float seconds, Tag tag)
    {
        var from = to;
        return Start(tag, seconds, progress => write(progress == 1 ? to : between(from, to, progress)), () => from = read());
    }

    private static float TurnBetween(float from, float to, float progress) => from + MathF.IEEERemainder(to - from, 360) * progress;

    /// <summary>The offset of a swing that becomes weaker, from -1 to 1.</summary>
    private static float SwingAt(float progress, int swings) => MathF.Sin(progress * swings * MathF.Tau) * (1 - progress);
}

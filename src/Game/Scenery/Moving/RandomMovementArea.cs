using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Moves an object, such as a swan or a butterfly, at random within a rectangle.</summary>
public sealed class RandomMovementArea : EnvironmentObject
{
    private const float MinSpeedShare = 0.1f;

    /// <summary>The object that moves. It is a child of this one.</summary>
    [Required] public SceneObject targetTransform = null!;
    public Vector2 areaSize = new(200);

    /// <summary>Distance from an edge at which the object slows down.</summary>
    public float areaPadding = 50;

    /// <summary>Minimum and maximum seconds between two changes of direction.</summary>
    public Vector2 moveDuration = new(1, 2);

    /// <summary>Minimum and maximum distance per physics step.</summary>
    public Vector2 moveSpeed = new(1, 5);

    /// <summary>Whether the object faces the way it moves. It has to be drawn facing right.</summary>
    public bool invertScale = true;

    private Vector2 moveDirection;
    private float currentSpeed;
    private float moveTimer;

    private Vector2 HalfExtents => areaSize * 0.5f * Vector2.Abs(Object.Scale);

    protected override void OnUpdate()
    {
        moveTimer -= FrameClock.FrameTime;
        if (moveTimer > 0)
        {
            return;
        }
        var (at, half) = (targetTransform.LocalPosition, HalfExtents);
        moveDirection = new(PickDirection(at.X, half.X), PickDirection(at.Y, half.Y));
        currentSpeed = Stage.Random.Range(moveSpeed.X, moveSpeed.Y);
        moveTimer = Stage.Random.Range(moveDuration.X, moveDuration.Y);
        if (invertScale)
        {
            var scale = targetTransform.LocalScale;
            targetTransform.LocalScale = scale with { X = moveDirection.X >= 0 ? MathF.Abs(scale.X) : -MathF.Abs(scale.X) };
        }
    }

    protected override void OnStep()
    {
        var (at, half) = (targetTransform.LocalPosition, HalfExtents);
        if (MathF.Abs(at.X) <= half.X && MathF.Abs(at.Y) <= half.Y)
        {
            float x = currentSpeed * moveDirection.X * ShareOfSpeed(at.X, half.X, moveDirection.X);
            float y = currentSpeed * moveDirection.Y * ShareOfSpeed(at.Y, half.Y, moveDirection.Y);
            targetTransform.LocalPosition = at + new Vector3(x, y, 0);
        }
        else
        {
            targetTransform.LocalPosition = new(Math.Clamp(at.X, -half.X, half.X), Math.Clamp(at.Y, -half.Y, half.Y), at.Z);
            moveTimer = 0;
        }
    }

    /// <summary>Picks a random direction. Near an edge, it always leads away from there.</summary>
    private float PickDirection(float at, float half) =>
        Stage.Random.Range(at < areaPadding - half ? 0f : -1f, at > half - areaPadding ? 0f : 1f);

    /// <summary>The share of the full speed: lower near an edge, but twice as high when moving away from it.</summary>
    private float ShareOfSpeed(float at, float half, float direction)
    {
        bool isLow = at < areaPadding - half;
        float room = isLow ? half + at : half - at;
        bool leaves = (direction > 0) == isLow;
        return room >= areaPadding ? 1 : Math.Clamp(room / areaPadding * (leaves ? 2 : 1), MinSpeedShare, 1);
    }
}

using System.Numerics;

namespace Marigold.Engine;

// Position, turn and scale. The depth z adds up from the root; a smaller one is nearer to the viewer. Turns are in degrees,
// counter-clockwise. A negative scale mirrors.
public sealed partial class SceneObject
{
    private Vector3 localPosition;
    private float localTurn;
    private Vector2 localScale = Vector2.One;
    private Matrix3x2 toWorld = Matrix3x2.Identity;
    private float depth;
    private bool isMoved;

    /// <summary>Changes whenever the placement in the world may have changed since <see cref="ToWorld"/> was last read.</summary>
    public int PlacementStamp { get; private set; }

    public Vector3 LocalPosition
    {
        get => localPosition;
        set => Change(ref localPosition, value);
    }

    public float LocalTurn
    {
        get => localTurn;
        set => Change(ref localTurn, value);
    }

    public Vector2 LocalScale
    {
        get => localScale;
        set => Change(ref localScale, value);
    }

    /// <summary>The transform from the object's local space to the world, including what motions add.</summary>
    public Matrix3x2 ToWorld
    {
        get
        {
            if (isMoved)
            {
                UpdateWorldPlacement();
            }
            return toWorld;
        }
    }

    /// <summary>The position in the world, without what motions add to this object itself.</summary>
    public Vector3 Position
    {
        get
        {
            var at = ToWorld;
            return new(poses is null ? at.Translation : UnposedToWorld().Translation, depth);
        }
        set => LocalPosition = Parent is null ? value : Parent.ToLocalPoint(value);
    }

    public float Turn
    {
        get => Degrees(ToWorld, SignOfScale);
        set => LocalTurn = Parent is null ? value : (value - Parent.Turn) * Parent.SignOfScale.X * Parent.SignOfScale.Y;
    }

    /// <summary>The scale in the world, negative where it is mirrored.</summary>
    public Vector2 Scale => SizeOf(ToWorld) * SignOfScale;

    private Vector2 SignOfScale
    {
        get
        {
            var sign = Vector2.One;
            for (var at = this; at is not null; at = at.Parent)
            {
                sign *= new Vector2(at.localScale.X < 0 ? -1 : 1, at.localScale.Y < 0 ? -1 : 1);
                sign.X *= at.poses?.Exists(pose => pose.Scale.X < 0) == true ? -1 : 1;
            }
            return sign;
        }
    }

    public Vector2 ToWorldPoint(Vector2 local) => Vector2.Transform(local, ToWorld);

    public Vector3 ToWorldPoint(Vector3 local) => new(ToWorldPoint(local.AsVector2()), Position.Z + local.Z);

    public Vector2 ToLocalPoint(Vector2 world) => Vector2.Transform(world, Inverse(ToWorld));

    public Vector3 ToLocalPoint(Vector3 world) => new(ToLocalPoint(world.AsVector2()), world.Z - Position.Z);

    /// <summary>Marks the world placement of this object and of everything below it as outdated.</summary>
    internal void MarkMoved()
    {
        // If this object is marked already, so is everything below it.
        if (isMoved)
        {
            return;
        }
        isMoved = true;
        PlacementStamp++;
        foreach (var child in children)
        {
            child.MarkMoved();
        }
    }

    private void Change<T>(ref T current, T value) where T : struct, IEquatable<T>
    {
        if (!current.Equals(value))
        {
            current = value;
            MarkMoved();
        }
    }

    private void UpdateWorldPlacement()
    {
        toWorld = poses is null ? Placement(localPosition, localTurn, localScale) : PosedPlacement(poses);
        depth = localPosition.Z;
        if (Parent is not null)
        {
            toWorld *= Parent.ToWorld;
            depth += Parent.depth;
        }
        isMoved = false;
    }

    /// <summary>Changes the local placement so that the world placement stays the same under another parent.</summary>
    private void KeepPlacementUnder(SceneObject? parent)
    {
        var position = Position;
        var sign = SignOfScale;
        var placement = UnposedToWorld();
        if (parent is not null)
        {
            placement *= Inverse(parent.ToWorld);
            sign *= parent.SignOfScale;
            position = parent.ToLocalPoint(position);
        }
        localPosition = position;
        localTurn = Degrees(placement, sign);
        localScale = SizeOf(placement) * sign;
    }

    private static Matrix3x2 Placement(Vector3 position, float turn, Vector2 scale)
    {
        if (turn == 0)
        {
            return new(scale.X, 0, 0, scale.Y, position.X, position.Y);
        }
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(turn));
        return new(cos * scale.X, sin * scale.X, -sin * scale.Y, cos * scale.Y, position.X, position.Y);
    }

    private static Vector2 SizeOf(in Matrix3x2 m) => new(Length(m.M11, m.M12), Length(m.M21, m.M22));

    // Exact without a turn, so that changing parents again and again doesn't alter the scale.
    private static float Length(float x, float y) => y == 0 ? MathF.Abs(x) : x == 0 ? MathF.Abs(y) : MathF.Sqrt(x * x + y * y);

    private static float Degrees(in Matrix3x2 m, Vector2 sign)
    {
        if (m.M12 == 0 && m.M11 * sign.X > 0)
        {
            return 0;
        }
        return float.RadiansToDegrees(MathF.Atan2(m.M12 * sign.X, m.M11 * sign.X));
    }

    // A matrix with a scale of 0 has no inverse. The object then counts as unscaled and not turned.
    private static Matrix3x2 Inverse(in Matrix3x2 m) =>
        Matrix3x2.Invert(m, out var inverse) ? inverse : Matrix3x2.CreateTranslation(-m.Translation);
}

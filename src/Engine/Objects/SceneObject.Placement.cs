using System.Numerics;

namespace Marigold.Engine;

// Place, turn and scale. The depth z adds up from the root, and the smaller it is the nearer to the viewer. Turns are in degrees,
// to the left. A negative scale mirrors.
public sealed partial class SceneObject
{
    private Vector3 localPosition;
    private float localTurn;
    private Vector2 localScale = Vector2.One;
    private Matrix3x2 toWorld = Matrix3x2.Identity;
    private float depth;
    private bool isMoved;

    /// <summary>Grows whenever the placement in the world may have changed since <see cref="ToWorld"/> was last read.</summary>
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

    /// <summary>From the object's own space to the world.</summary>
    public Matrix3x2 ToWorld
    {
        get
        {
            if (isMoved)
            {
                Settle();
            }
            return toWorld;
        }
    }

    /// <summary>Where it stands in the world, without what a motion adds to this very object.</summary>
    public Vector3 Position
    {
        get
        {
            var at = ToWorld;
            return new(poses is null ? at.Translation : StillToWorld().Translation, depth);
        }
        set => LocalPosition = Parent is null ? value : Parent.ToLocalPoint(value);
    }

    public float Turn
    {
        get => Degrees(ToWorld, SignOfScale);
        set => LocalTurn = Parent is null ? value : (value - Parent.Turn) * Parent.SignOfScale.X * Parent.SignOfScale.Y;
    }

    /// <summary>How large it is in the world; negative where it is mirrored.</summary>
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

    /// <summary>Its placement has changed, and with it that of everything below.</summary>
    internal void MarkMoved()
    {
        // Then everything below it is marked, too.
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

    private void Change<T>(ref T place, T value) where T : struct, IEquatable<T>
    {
        if (!place.Equals(value))
        {
            place = value;
            MarkMoved();
        }
    }

    private void Settle()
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
    private void HoldPlacementUnder(SceneObject? parent)
    {
        var position = Position;
        var sign = SignOfScale;
        var placement = StillToWorld();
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

    // Without a turn the length is exact, so that a scale survives any number of new parents.
    private static float Length(float x, float y) => y == 0 ? MathF.Abs(x) : x == 0 ? MathF.Abs(y) : MathF.Sqrt(x * x + y * y);

    private static float Degrees(in Matrix3x2 m, Vector2 sign)
    {
        if (m.M12 == 0 && m.M11 * sign.X > 0)
        {
            return 0;
        }
        return float.RadiansToDegrees(MathF.Atan2(m.M12 * sign.X, m.M11 * sign.X));
    }

    // A scale of 0 has no inverse. Then the object counts as unscaled.
    private static Matrix3x2 Inverse(in Matrix3x2 m) =>
        Matrix3x2.Invert(m, out var inverse) ? inverse : Matrix3x2.CreateTranslation(-m.Translation);
}

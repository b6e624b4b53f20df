using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Heights and depths on the floor, a band at the bottom of the screen. Its upper edge is the floor line.</summary>
public static class Floor
{
    public const string Tag = "Field";

    /// <summary>The height at which the floor meets the wall in the areas' pictures.</summary>
    public const float Line = -176;

    /// <summary>Furniture along the wall gets the depth of this height, which is behind everything on the floor.</summary>
    public const float Wall = Line + 10;

    /// <summary>The height at which objects land that fall out of furniture: clearly in front of it.</summary>
    public const float Front = Line - 60;

    /// <summary>Furniture at most this far below the floor line counts as standing along the wall.</summary>
    public const float WallStrip = 45;

    private static readonly ColliderFilter Floors = new(1 << GameLayers.PhysicalObject, 150, 250);

    [ThreadStatic]
    private static List<LineHit>? hits;

    /// <summary>Half the height of the view, whose centre is at height 0.</summary>
    public static float HalfScreen => Camera.ViewSize.Y / 2;

    /// <summary>The lowest height at which an object can stand and still be picked up.</summary>
    public static float BottomLine => GameConfig.Area.BlockBottom - HalfScreen;

    /// <summary>The height of the first floor below a point, or null.</summary>
    public static float? FindHeightBelow(Stage stage, float x, float y)
    {
        hits ??= [];
        stage.Physics.CastLine(new(x, y), new(x, -HalfScreen), Floors, hits);
        foreach (var hit in hits)
        {
            if (hit.Collider.Object.Tag == Tag)
            {
                return hit.Point.Y;
            }
        }
        return null;
    }

    /// <summary>The depth of an object that stands at this height. The lower on the screen, the nearer.</summary>
    public static float DepthAt(float y) => y / 5;

    /// <summary>The height at which an object of this depth stands.</summary>
    public static float HeightAt(float depth) => depth * 5;

    /// <summary>The height of the topmost floor at x, or null.</summary>
    public static float? FindTopHeight(Stage stage, float x) => FindHeightBelow(stage, x, HalfScreen);
}

using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Where the ground is. An area's floor is a band at the bottom of the screen; its upper edge is the floor line.</summary>
public static class Floor
{
    public const string Tag = "Field";

    /// <summary>The height at which the floor meets the wall in the pictures of our areas.</summary>
    public const float Line = -176;

    /// <summary>What stands along the wall has the depth of this height: behind everything that lies on the floor, also at its very edge.</summary>
    public const float Wall = Line + 10;

    /// <summary>What falls out of something lies clearly before it, not at its feet.</summary>
    public const float Front = Line - 60;

    /// <summary>Furniture no farther than this below the line counts as standing along the wall.</summary>
    public const float WallStrip = 45;

    private static readonly ColliderFilter Floors = new(1 << GameLayers.PhysicalObject, 150, 250);

    [ThreadStatic]
    private static List<LineHit>? hits;

    /// <summary>Half of what the camera sees of the world's height, which lies around 0.</summary>
    public static float HalfScreen => Camera.ViewSize.Y / 2;

    /// <summary>Nothing stands lower than this: a finger has to get hold of it again.</summary>
    public static float BottomLine => GameConfig.Area.BlockBottom - HalfScreen;

    /// <summary>The height of the first floor below a point, or none.</summary>
    public static float? Below(Stage stage, float x, float y)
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

    /// <summary>The depth of what stands at a height: the lower on the screen, the nearer.</summary>
    public static float DepthAt(float y) => y / 5;

    /// <summary>The height at which something of that depth stands.</summary>
    public static float HeightAt(float depth) => depth * 5;

    /// <summary>The floor line of a place, as seen from the top of the screen.</summary>
    public static float? At(Stage stage, float x) => Below(stage, x, HalfScreen);
}

using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

// Nothing stays where no finger finds it: behind somebody's head, a ripe pumpkin or a great dragon. It comes out and lies before them.
public abstract partial class DraggableObject
{
    /// <summary>In a crowd it gives up in the end.</summary>
    private const int MostEscapes = 5;

    /// <summary>So many places across it are tried, and as many up it. In one of them a finger has to meet it.</summary>
    private const int Tries = 5;

    /// <summary>What stands in the room, not what fingers carry or what lies on the screen.</summary>
    private static readonly ColliderFilter Standing = new(-1, -150, 150);

    [ThreadStatic]
    private static List<Collider>? around;

    /// <summary>How often it has come out since a finger last had it.</summary>
    private int escapes;

    private bool IsLyingAbout => this is { DraggableMode: DraggableMode.Normal, IsTouching: false, IsNoGravity: true, Object.IsActive: true };

    /// <summary>It lies on the ground now. When it has taken on its looks there, it is seen who hides whom.</summary>
    private void Lie() => Stage.Tweens.Delay(ChangeTime, TagOf("_look-around"), LookAround);

    private void LookAround()
    {
        if (!IsLyingAbout)
        {
            return;
        }
        if (FindCovers().MinBy(static cover => cover.Object.Position.Z) is { } foremost)
        {
            ComeBefore(foremost.Object);
            return;
        }
        foreach (var thing in FindNeighbours())
        {
            if (thing.FindCovers().Exists(cover => cover.Object.IsBelow(Object)))
            {
                thing.ComeBefore(Object);
            }
        }
    }

    /// <summary>
    /// It lies down before what covers it. Somebody no larger than itself it would hide in its turn: there, and where no floor is left, it
    /// goes to the side.
    /// </summary>
    private void ComeBefore(SceneObject cover)
    {
        if (escapes++ >= MostEscapes || GetAreaParent() is not { } area)
        {
            return;
        }
        float foot = Floor.HeightAt(cover.Position.Z) - GetSize().Z;
        var target = new Vector3(Position.X, foot + GetBottomExtents(false), 0);
        var somebody = cover.GetInParents<DraggableObject>();
        bool goesAside = somebody is not null && (foot < Floor.BottomLine || GetSize().X > somebody.GetSize().X / 2);
        if (goesAside)
        {
            target.X += WayBeside(somebody!, this);
        }
        target = area.PlaceInside(this, target);
        MoveAside(target with { Z = Floor.DepthAt(target.Y - GetBottomExtents(false)) }, DraggableMode.Lock, isFocused: false, fromBehind: goesAside);
        if (!goesAside)
        {
            Emerge(); // else it would be before them from one moment to the next
        }
    }

    /// <summary>What lies before it; nothing if a finger can still meet it.</summary>
    private List<TouchItem> FindCovers()
    {
        var box = BoxAt(Position);
        var covers = new List<TouchItem>();
        for (int i = 0; i < Tries * Tries; i++)
        {
            var share = new Vector2(i % Tries + 0.5f, i / Tries + 0.5f) / Tries;
            if (Fingertip.FrontMost(Stage, box.Min + box.Size * share, Standing) is not { } front)
            {
                continue;
            }
            if (front.Object.IsBelow(Object))
            {
                return [];
            }
            covers.Add(front);
        }
        return covers;
    }

    private DraggableObject[] FindNeighbours()
    {
        var (min, max) = UiItem.area.Bounds;
        Stage.Physics.FindInCircle((min + max) / 2, (max - min).Length() / 2, Standing, around ??= []);
        var things = around.Select(static collider => collider.Object.Get<DraggableObject>()).OfType<DraggableObject>().Distinct();
        return [.. things.Where(thing => thing != this && thing.IsLyingAbout)];
    }
}

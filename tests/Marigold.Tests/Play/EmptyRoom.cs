using System.Numerics;
using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>The real kitchen, cleared out: 3000 wide, with the floor line at -200. The middle of the view is x 960.</summary>
public static class EmptyRoom
{
    public static Player Open(int seed = 1)
    {
        var player = new Player(GameStage.Open(seed));
        player.Start("Kitchen");
        player.Wait(0.2);
        var area = World.CurrentArea!;
        foreach (var thing in area.DraggableObjectParent.Children.ToArray())
        {
            thing.Destroy();
        }
        foreach (var thing in area.EnvironmentParent.Children.Where(child => child.Tag != Floor.Tag).ToArray())
        {
            thing.Destroy();
        }
        return player;
    }

    /// <summary>Stands a thing of the game's content at a place of the room.</summary>
    public static T Put<T>(this Player player, string template, float x, float y) where T : DraggableObject
    {
        var thing = GameTemplates.All.Get<T>(template);
        var made = player.Stage.SpawnFromPool(thing, World.CurrentArea!.DraggableObjectParent, new(x, y, 0), 0);
        made.Object.Name = template;
        made.Position = new(x, y + made.GetBottomExtents(false), y / 5);
        player.Wait(0.1);
        return made;
    }

    /// <summary>Builds a piece of the game's furniture in, as a room's content would.</summary>
    public static SceneObject Furnish(this Player player, string template, float x, float y, bool flip = false)
    {
        var thing = GameTemplates.All.Get(template);
        var at = GameTemplates.StandingAt(thing, new(x, y, 0), hasDepth: false);
        var made = player.Stage.Copy(thing, World.CurrentArea!.EnvironmentParent, at, 0);
        made.LocalScale = flip ? new(-1, 1) : Vector2.One;
        player.Wait(0.1);
        return made;
    }
}

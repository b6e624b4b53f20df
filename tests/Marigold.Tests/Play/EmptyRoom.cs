using System.Numerics;
using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>The kitchen without its contents: 3000 wide, the floor line at -200, the view centred at x = 960.</summary>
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

    /// <summary>Adds an item or a character from the game's content.</summary>
    public static T Put<T>(this Player player, string template, float x, float y) where T : DraggableObject
    {
        var thing = GameTemplates.All.Get<T>(template);
        var made = player.Stage.SpawnFromPool(thing, World.CurrentArea!.DraggableObjectParent, new(x, y, 0), 0);
        made.Object.Name = template;
        made.Position = new(x, y + made.GetBottomExtents(false), y / 5);
        player.Wait(0.1);
        return made;
    }

    /// <summary>Adds a piece of furniture, placed as the content of a room would place it.</summary>
    public static SceneObject Furnish(this Player player, string template, float x, float y, bool flip = false)
    {
        var thing = GameTemplates.All.Get(template);
        var at = GameTemplates.PositionFromFeet(thing, new(x, y, 0), hasDepth: false);
        var made = player.Stage.Copy(thing, World.CurrentArea!.EnvironmentParent, at, 0);
        made.LocalScale = flip ? new(-1, 1) : Vector2.One;
        player.Wait(0.1);
        return made;
    }
}

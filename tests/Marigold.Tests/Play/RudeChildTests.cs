using System.Numerics;
using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>After a minute and a half of fumbling everything has to be in reach and at rest.</summary>
public class RudeChildTests
{
    [Theory]
    [InlineData("Kitchen")]
    [InlineData("Garden")]
    [InlineData("FrontPalace")]
    [InlineData("RoyalHall")]
    [InlineData("PuzzleHall")]
    [InlineData("DuchessBedroom")]
    [InlineData("Bathroom")]
    [InlineData("TopDeck")]
    [InlineData("SkyLand")]
    public void Nothing_is_lost_broken_or_stuck(string scene)
    {
        var player = Fumble(scene, seconds: 90);
        player.Wait(5);

        var things = new List<DraggableObject>();
        World.CurrentArea!.Object.GetAllInChildren(things);
        things.RemoveAll(thing => !thing.Object.IsActive); // in the fridge, which nobody opened
        Assert.NotEmpty(things);
        string[] amiss = things.Where(IsAmiss).Select(Describe).ToArray();
        Assert.True(amiss.Length == 0, string.Join(", ", amiss));
    }

    [Fact]
    public void The_same_fingers_give_the_same_play_to_the_last_bit()
    {
        var first = Fumble("Kitchen", seconds: 30).Picture.Vertices.ToArray();
        var second = Fumble("Kitchen", seconds: 30).Picture.Vertices.ToArray();
        Assert.Equal(first, second);
    }

    private static Player Fumble(string scene, double seconds)
    {
        var player = new Player(GameStage.Open());
        player.Start(scene);
        var child = new RudeChild(player);
        child.Play(seconds);
        child.LetGo();
        return player;
    }

    private static bool IsAmiss(DraggableObject thing) =>
        thing.IsTouching
        || (thing.DraggableMode is not (DraggableMode.Normal or DraggableMode.Child) && !IsShutIn(thing))
        || thing.sortingGroup.layer != SortingLayer.Default
        || (thing.DraggableMode == DraggableMode.Normal && Astray(thing) > 5)
        || (thing.DraggableMode == DraggableMode.Normal && !thing.IsNoGravity);

    /// <summary>Behind a door that nobody left open, or in a basket out of which one can only take.</summary>
    private static bool IsShutIn(DraggableObject thing) =>
        thing.Object.GetInParents<ControlSpot>() is { ControlSpotMode: ControlSpotMode.Lock } || thing.Object.GetInParents<Item_Spawner>() is not null;

    /// <summary>How far it is from the nearest place at which a finger can get hold of it.</summary>
    private static float Astray(DraggableObject thing) =>
        Vector3.Distance(thing.GetAreaParent()!.GetAreaPosition(thing), thing.LocalPosition);

    private static string Describe(DraggableObject thing) =>
        $"{thing.Object.Name} {thing.DraggableMode} at {thing.Position}{(thing.IsTouching ? " touched" : "")}{(thing.IsNoGravity ? "" : " falling")}";
}

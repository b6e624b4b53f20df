using System.Numerics;
using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Tests.Play;

/// <summary>Three fingers all over the screen, fast and without sense. Afterwards everything has to be in reach and at rest.</summary>
[Collection("The player's game")]
public class RudeChildTests
{
    private readonly Dice dice = new(7);
    private readonly Vector2?[] fingers = new Vector2?[3];

    [Theory]
    [InlineData("Game")]
    [InlineData("Garden")]
    public void Nothing_is_lost_broken_or_stuck(string scene)
    {
        var player = new Player(GameStage.Open());
        player.Start(scene);
        for (int frame = 0; frame < 30 * 90; frame++)
        {
            Fumble(player.Stage.Fingers.Queue);
            player.Frames(1);
        }
        for (int finger = 0; finger < fingers.Length; finger++)
        {
            player.Stage.Fingers.Queue.Add(new(PointerPhase.Up, finger + 1, fingers[finger] ?? default));
        }
        player.Wait(5);

        var things = new List<DraggableObject>();
        World.CurrentArea!.Object.GetAllInChildren(things);
        things.RemoveAll(thing => !thing.Object.IsActive); // in the fridge, which nobody opened
        Assert.NotEmpty(things);
        var amiss = things.Where(IsAmiss).Select(Describe).ToArray();
        Assert.True(amiss.Length == 0, string.Join(", ", amiss));
    }

    private void Fumble(PointerQueue queue)
    {
        for (int finger = 0; finger < fingers.Length; finger++)
        {
            if (fingers[finger] is not { } at)
            {
                if (dice.Chance(0.15f))
                {
                    at = new(dice.Range(-640f, 640f), dice.Range(-360f, 360f));
                    fingers[finger] = at;
                    queue.Add(new(PointerPhase.Down, finger + 1, at));
                }
            }
            else if (dice.Chance(0.06f))
            {
                fingers[finger] = null;
                queue.Add(new(dice.Chance(0.1f) ? PointerPhase.Cancel : PointerPhase.Up, finger + 1, at));
            }
            else
            {
                at = Vector2.Clamp(at + dice.InCircle(90), new(-640, -360), new(640, 360));
                fingers[finger] = at;
                queue.Add(new(PointerPhase.Move, finger + 1, at));
            }
        }
    }

    private static bool IsAmiss(DraggableObject thing) =>
        thing.IsTouching
        || thing.DraggableMode is not (DraggableMode.Normal or DraggableMode.Child)
        || thing.sortingGroup!.layer != SortingLayer.Default
        || (thing.DraggableMode == DraggableMode.Normal && Astray(thing) > 5)
        || (thing.DraggableMode == DraggableMode.Normal && !thing.IsNoGravity);

    /// <summary>How far it is from the nearest place at which a finger can get hold of it.</summary>
    private static float Astray(DraggableObject thing) =>
        Vector3.Distance(thing.GetAreaParent()!.GetAreaPosition(thing), thing.LocalPosition);

    private static string Describe(DraggableObject thing) =>
        $"{thing.Object.Name} {thing.DraggableMode} at {thing.Position}{(thing.IsTouching ? " touched" : "")}{(thing.IsNoGravity ? "" : " falling")}";
}

/*
 * Times Stage.Advance alone, without drawing, in two artificial crowds of 600 objects and in a
 * kitchen with 60 apples. Crowd and Kitchen build the scenes, and each scene runs for a while
 * before it is measured, so that creating and starting its objects doesn't count. Wanderer and
 * Waiter give the artificial objects something to do in each frame.
 */
using System.Numerics;
using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Bench;

/// <summary>What a frame costs before anything is drawn.</summary>
internal static class StageFigures
{
    public static void Report()
    {
        var stage = Crowd(colliders: 300, moving: 10);
        Frames(stage, 60);
        Figure.Print("stage: a frame of 600 objects", Figure.Usually(stage.Advance, 200), 1, "ms");
        Figure.Print("stage: what such a frame allocates", Figure.Allocated(stage.Advance), 1, "B");

        var busy = Crowd(colliders: 600, moving: 600);
        Frames(busy, 60);
        Figure.Print("stage: a frame in which 600 colliders move", Figure.Usually(busy.Advance, 200), 1, "ms");

        var player = Kitchen(things: 60);
        Figure.Print("play: a frame with 60 things in the room", Figure.Usually(player.Stage.Advance, 200), 4, "ms");
        Figure.Print("play: what such a frame allocates", Figure.Allocated(player.Stage.Advance), 1, "B");
    }

    /// <summary>
    /// The parts overlap by index. With 300 colliders and 10 moving, objects 0 to 9 have
    /// everything, 10 to 19 lack only the Wanderer, 20 to 99 have a collider and a tween, 100 to
    /// 299 a collider, and the other 300 are bare.
    /// </summary>
    private static Stage Crowd(int colliders, int moving)
    {
        var stage = new Stage();
        for (int i = 0; i < 600; i++)
        {
            var thing = stage.Create("thing");
            // A grid with 30 objects in each line: number 65 is at x = 5 * 60 = 300 and y = 2 * 40
            // = 80.
            thing.Position = new(i % 30 * 60, i / 30 * 40, 0);
            if (i < colliders)
            {
                thing.Add<Body>().IsKinematic = true;
                thing.Add<BoxCollider>().IsTrigger = true;
            }
            if (i < moving)
            {
                thing.Add<Wanderer>();
            }
            if (i < 100)
            {
                stage.Tweens.Value(0, 1, 1e6f, thing.Id, _ => { });
            }
            if (i < 20)
            {
                thing.Add<Waiter>();
            }
        }
        return stage;
    }

    private static Player Kitchen(int things)
    {
        var player = new Player(GameStage.Open());
        player.Start("Kitchen");
        player.Wait(0.5);
        var apple = GameTemplates.All.Find("Apple")!;
        var parent = World.CurrentArea!.DraggableObjectParent;
        for (int i = 0; i < things; i++)
        {
            // Spreads the apples over five heights: number 7 appears at x = 310 and y = -240.
            player.Stage.SpawnFromPool(apple, parent, new Vector3(100 + i * 30, -200 - i % 5 * 20, 0), 0);
        }
        player.Wait(3);
        return player;
    }

    private static void Frames(Stage stage, int count)
    {
        for (int i = 0; i < count; i++)
        {
            stage.Advance();
        }
    }

    private sealed class Wanderer : Component
    {
        /// <summary>
        /// The steps add up to a swing about 20 wide that repeats after some 63 frames, so a thing
        /// stays near its place. All wanderers read the same clock and move in step.
        /// </summary>
        protected override void OnUpdate() => LocalPosition += new Vector3(MathF.Sin(Stage.Clock.Frame * 0.1f), 0, 0);
    }

    private sealed class Waiter : Component
    {
        protected override void OnStart() => StartRoutine(Wait());

        private static IEnumerator<Wait> Wait()
        {
            while (true)
            {
                // Qualified because the method's own name hides the type here. The routine never
                // ends, so it is resumed for as long as the stage runs it.
                yield return Engine.Wait.Frame;
            }
        }
    }
}

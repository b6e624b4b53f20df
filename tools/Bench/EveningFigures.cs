/*
 * Measures a party of people, animals, effects and lamps on one bare stage, borrowing the crowd
 * from MotionFigures and the evening from EffectFigures. The steps build on each other: draw calls
 * are counted before the animals and effects join, the full party is measured next, and the people
 * are moved away last.
 */
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Bench;

/// <summary>A party at nightfall, more crowded than any area of the palace.</summary>
internal static class EveningFigures
{
    private const int Frames = 301;

    private static readonly string[] Animals = ["OrangeTabbyCat", "PugDog", "Rabbit_01", "Owl", "BrownHorse_Baby"];

    public static void Report()
    {
        var stage = new Stage();
        var list = new DrawList();
        var people = MotionFigures.Crowd(stage);
        int calls = DrawCalls();
        people.ForEach(MotionFigures.Dress);
        for (int i = 0; i < Animals.Length; i++)
        {
            var animal = stage.Copy(GameTemplates.All.Find(Animals[i])!, null, new(i * 200 - 400, -200, 0), 0);
            // Without this the animals could fall during the hundreds of frames, as the stage is
            // given no floor here.
            animal.Get<Animal>()!.ForceDisableGravity();
        }
        EffectFigures.LightUp(stage);

        Figure.Usually(Frame, Frames);
        Figure.Print("evening: 30 people, 5 animals, 10 effects, 5 lights", Figure.Usually(Frame, Frames), 5, "ms");
        Figure.Print("evening: what such a frame allocates", Figure.Allocated(Frame), 4, "B");
        Figure.Print("evening: draw calls for 30 dressed people", calls, 1000, "");
        // The people remain on the stage and are still advanced, so the next figure shows what
        // they cost unseen.
        people.ForEach(person => person.Position = new(5000, 0, 0));
        Figure.Print("evening: the same with the people out of view", Figure.Usually(Frame, Frames), 0.5, "ms");

        void Frame()
        {
            stage.Advance();
            stage.Drawing.Draw(list);
        }

        int DrawCalls()
        {
            // A frame must be drawn first, because the runs are those of the list as last filled.
            Frame();
            return list.Runs.Length;
        }
    }
}

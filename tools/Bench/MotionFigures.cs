/*
 * Times frames of 30 people on one stage, first as their template makes them and then with a
 * picture on every layer. Report shares the stage and the draw list between its steps, so their
 * order matters. Dress changes the crowd for good, and what is measured after it includes the
 * extra layers.
 */
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Bench;

/// <summary>A full room of people who all breathe, blink and sway.</summary>
internal static class MotionFigures
{
    private const int People = 30;
    private const int Frames = 300;

    public static void Report()
    {
        var stage = new Stage();
        var list = new DrawList();
        var people = Crowd(stage);
        Figure.Print("people: 30 dressed people move and draw", Figure.Usually(() => Play(stage, list), Frames), 1.5, "ms");
        // The newcomer is destroyed within the same action, so that repetitions don't add to the
        // 30 people.
        double arrival = Figure.Usually(() => stage.Copy(GameTemplates.All.Find("Marigold")!, null, new(5000, 0, 0), 0).Destroy());
        Figure.Print("people: one comes in and is dressed", arrival, 1, "ms");

        people.ForEach(Dress);
        Figure.Print("motion: 30 people move", Figure.Usually(stage.Advance, Frames), 0.5, "ms");
        double drawn = Figure.Usually(() => Play(stage, list), Frames);
        Figure.Print("motion: 30 people move and draw 59 layers each", drawn, 2, "ms");
        Figure.Print("motion: what such a frame allocates", Figure.Allocated(() => Play(stage, list)), 4, "B");
    }

    public static List<SceneObject> Crowd(Stage stage)
    {
        var people = new List<SceneObject>();
        for (int i = 0; i < People; i++)
        {
            // They stand from x = -600 to -600 + 29 * 40 = 560.
            people.Add(stage.Copy(GameTemplates.All.Find("Marigold")!, null, new(-600 + i * 40, 0, 0), 0));
            people[i].Get<Human>()!.ForceDisableGravity();
        }
        return people;
    }

    /// <summary>Nobody wears something on every layer, but it could be.</summary>
    public static void Dress(SceneObject person)
    {
        var layers = new List<Sprite>();
        person.GetAllInChildren(layers);
        foreach (var layer in layers)
        {
            // Layers that already have a picture keep it; the empty ones get an apple, so that
            // they have something to draw.
            layer.picture ??= GameContent.Pictures.Find("food/Apple");
            layer.Object.SetActive(true);
        }
    }

    private static void Play(Stage stage, DrawList list)
    {
        stage.Advance();
        stage.Drawing.Draw(list);
    }
}

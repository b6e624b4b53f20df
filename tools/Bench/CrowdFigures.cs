/*
 * Measures frames of a crowded garden, a bathtub and a kitchen, and the creation of one person.
 * Every room has its own player and stage, and the garden is filled in steps, so its second figure
 * includes the first crowd. Measure warms up, then prints the median time and the allocated memory
 * of a frame, which consists of advancing the stage and drawing it.
 */
using System.Numerics;
using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Bench;

/// <summary>Frame times of rooms that are full of characters and items.</summary>
internal static class CrowdFigures
{
    /// <summary>Frames before the measurement, until the runtime has optimised the code.</summary>
    private const int WarmUp = 3000;
    /// <summary>
    /// Odd, so that the median is a measured value with 150 on either side.
    /// </summary>
    private const int Frames = 301;

    private static readonly DrawList list = new();

    public static void Report()
    {
        var player = new Player(GameStage.Open());
        player.Start("Garden");
        player.Wait(1);
        Add<Item>(player.Stage, 150);
        Add<Animal>(player.Stage, 30);
        Measure(player.Stage, "crowd: frame with 150 items and 30 animals", 1);
        Add<Human>(player.Stage, 30);
        Measure(player.Stage, "crowd: the same with 30 more people", 2);

        MeasureBathtub();
        MeasureKitchen();

        var marigold = GameTemplates.All.Find("Marigold")!;
        // Each copy is destroyed at once, so the crowd doesn't grow during the measurement.
        double arrival = Figure.MedianTime(() => player.Stage.Copy(marigold, null, new(5000, 0, 0), 0).Destroy(), Frames);
        Figure.Print("crowd: create and dress a person", arrival, 1, "ms");
    }

    /// <summary>Eight people in a bathtub with its bubbles on.</summary>
    private static void MeasureBathtub()
    {
        var player = new Player(GameStage.Open());
        player.Start("Bathroom");
        player.Wait(1);
        GameManager.GetPlayScreen()!.ScrollToSection(0.5f);
        var tub = player.Get<JacuzziBathtub>("whale");
        string[] people = ["Rosa", "Mimi", "Bo", "Felix", "Ana", "Otto", "Jonte", "Marigold"];
        foreach (string name in people)
        {
            var bather = player.Stage.Copy(GameTemplates.All.Find(name)!, World.CurrentArea!.DraggableObjectParent, tub.centerWaterArea.Position, 0);
            player.Frames(1);
            tub.centerWaterArea.AddChild(bather.Get<Human>()!, playAnimate: true);
        }
        tub.SwitchMode(JacuzziMode.Bubble);
        // The number is read from the tub, so the printed name tells how many people are really in
        // it.
        Measure(player.Stage, $"bath: frame with {tub.centerWaterArea.ChildObjects.Count} people in the tub", 5);
    }

    /// <summary>The kitchen with ten more people, ten more animals and sixty more items, while the machines work.</summary>
    private static void MeasureKitchen()
    {
        var player = new Player(GameStage.Open());
        player.Start("Kitchen");
        player.Wait(1);
        GameManager.GetPlayScreen()!.ScrollToSection(0.8f);
        Add<Human>(player.Stage, 10);
        Add<Animal>(player.Stage, 10);
        Add<Item>(player.Stage, 60);
        foreach (string name in (string[])["magicStove", "magicJuicer"])
        {
            var machine = player.Get<CookingMachine>(name);
            machine.keepSpot.AddChild(player.Stage.Copy(GameTemplates.All.Find("Strawberry")!, null, machine.Position, 0).Get<Item>()!, playAnimate: false);
            // Set before cooking starts, so that the machine is still at work in the last measured
            // frame.
            machine.cookDuration = int.MaxValue;
            machine.Cook();
        }
        Measure(player.Stage, "crowd: frame in a full kitchen while the machines work", 6);
    }

    private static void Measure(Stage stage, string name, double limit)
    {
        // The result is dropped: these frames are for warming up.
        Figure.MedianTime(Frame, WarmUp);
        Figure.Print(name, Figure.MedianTime(Frame, Frames), limit, "ms");
        Figure.Print("crowd: memory allocated per frame", Figure.Allocated(Frame), 100, "B");

        void Frame()
        {
            stage.Advance();
            stage.Drawing.Draw(list);
        }
    }

    /// <summary>Adds different characters or items all over the area.</summary>
    private static void Add<T>(Stage stage, int count) where T : Component
    {
        // Sorted names give the same crowd in every run, which keeps the figures comparable.
        var templates = GameTemplates.All.Names.Order().Select(GameTemplates.All.Find);
        // ToList looks the templates up once instead of for every character. At least one must
        // have the component, or the remainder below divides by zero.
        var kinds = templates.Where(template => template?.Get<T>() is not null).ToList();
        for (int i = 0; i < count; i++)
        {
            // Spreads them over x from 50 to 2449 and seven rows from -200 to -320. Number 30 is
            // at x = 50 + 2490 % 2400 = 140 and y = -200 - 2 * 20 = -240.
            var place = new Vector3(50 + i * 83 % 2400, -200 - i % 7 * 20, 0);
            // Steps of seven through the sorted kinds keep neighbours in the alphabet apart: of
            // ten kinds it takes 0, 7, 4, 1 and so on.
            stage.SpawnFromPool(kinds[i * 7 % kinds.Count]!, World.CurrentArea!.DraggableObjectParent, place, 0);
        }
    }
}

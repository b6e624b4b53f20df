using System.Numerics;
using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Bench;

/// <summary>A garden into which a child has carried half of the palace.</summary>
internal static class CrowdFigures
{
    private const int WarmUp = 1000;
    private const int Frames = 301;

    private static readonly DrawList list = new();

    public static void Report()
    {
        var player = new Player(GameStage.Open());
        player.Start("Garden");
        player.Wait(1);
        Bring<Item>(player.Stage, 150);
        Bring<Animal>(player.Stage, 30);
        Measure(player.Stage, "crowd: a frame with 150 things and 30 animals", 1);
        Bring<Human>(player.Stage, 30);
        Measure(player.Stage, "crowd: the same with 30 people more", 2);

        Bathe();
        CookForAll();

        var marigold = GameTemplates.All.Find("Marigold")!;
        double arrival = Figure.Usually(() => player.Stage.Copy(marigold, null, new(5000, 0, 0), 0).Destroy(), Frames);
        Figure.Print("crowd: one comes in and is dressed", arrival, 1, "ms");
    }

    /// <summary>Eight in the tub, and bubbles over the brim.</summary>
    private static void Bathe()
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
        Measure(player.Stage, $"bath: a frame with {tub.centerWaterArea.ChildObjects.Count} in the tub", 5);
    }

    /// <summary>Ten people, ten animals and sixty things more in the kitchen, and everything is cooking.</summary>
    private static void CookForAll()
    {
        var player = new Player(GameStage.Open());
        player.Start("Kitchen");
        player.Wait(1);
        GameManager.GetPlayScreen()!.ScrollToSection(0.8f);
        Bring<Human>(player.Stage, 10);
        Bring<Animal>(player.Stage, 10);
        Bring<Item>(player.Stage, 60);
        foreach (string name in (string[])["magicStove", "magicJuicer"])
        {
            var machine = player.Get<CookingMachine>(name);
            machine.keepSpot.AddChild(player.Stage.Copy(GameTemplates.All.Find("Strawberry")!, null, machine.Position, 0).Get<Item>()!, playAnimate: false);
            machine.cookDuration = int.MaxValue;
            machine.Cook();
        }
        Measure(player.Stage, "crowd: a frame of a full kitchen in which all machines work", 6);
    }

    private static void Measure(Stage stage, string name, double most)
    {
        Figure.Usually(Frame, WarmUp);
        Figure.Print(name, Figure.Usually(Frame, Frames), most, "ms");
        Figure.Print("crowd: what such a frame allocates", Figure.Allocated(Frame), 100, "B");

        void Frame()
        {
            stage.Advance();
            stage.Drawing.Draw(list);
        }
    }

    /// <summary>Different ones, all over the area.</summary>
    private static void Bring<T>(Stage stage, int count) where T : Component
    {
        var kinds = GameTemplates.All.Names.Select(GameTemplates.All.Find).Where(template => template?.Get<T>() is not null).ToList();
        for (int i = 0; i < count; i++)
        {
            var place = new Vector3(50 + i * 83 % 2400, -200 - i % 7 * 20, 0);
            stage.SpawnFromPool(kinds[i * 7 % kinds.Count]!, World.CurrentArea!.DraggableObjectParent, place, 0);
        }
    }
}

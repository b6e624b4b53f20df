/*
 * Times loading and saving with one save file in a temporary folder, which is deleted at the end.
 * Report first fills that file through a second Preferences and flushes it, so that each timed
 * load finds all the keys. SaveAll is measured last and works on the data that the last load has
 * opened.
 */
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Bench;

/// <summary>How long it takes to load and to save a game.</summary>
internal static class SaveFigures
{
    private const int Keys = 10_000;

    public static void Report()
    {
        var folder = Directory.CreateTempSubdirectory("save");
        var file = new SaveFile(Path.Combine(folder.FullName, "game.save"));
        GameData.Open(new Preferences(file));
        GameData.Load(readOnly: false);
        var store = new Preferences(file);
        // The limit is the number of keys in the store, not of turns, so keys that GameData.Load
        // may have left there count, too. For i = 85 the key names collection 2 and sticker 5.
        for (int i = 0; store.Count < Keys; i++)
        {
            store.Set($"VOXA_StickerCollection_{i / 40}_Sticker_{i % 40}_IsKept", false);
        }
        store.Flush();

        double load = Figure.MedianTime(() =>
        {
            ReadConfiguration();
            GameData.Open(new Preferences(file));
            GameData.Load(readOnly: false);
        });
        Figure.Print("save: load all names, catalogues and 10,000 keys", load, 50, "ms");
        // On Linux, MedianTime counts the processor time of this thread, so waiting for the disk
        // isn't part of the figure.
        Figure.Print("save: write 10,000 keys to disk", Figure.MedianTime(GameData.SaveAll), 20, "ms");
        folder.Delete(recursive: true);
    }

    private static void ReadConfiguration()
    {
        foreach (string names in Directory.GetFiles(Path.Combine(GameContent.Folder, "config", "names")))
        {
            _ = new NameFile(File.ReadAllText(names));
        }
        var reader = GameContent.NewReader(new ContentFolder(GameContent.Folder));
        HumanConfig.Read(reader);
        AnimalConfig.Read(reader);
        SpiritConfig.Read(reader);
        ItemConfig.Read(reader);
        FoodConfig.Read(reader);
        PlantConfig.Read(reader);
        StickerBookConfig.Read(reader);
        IapConfig.Read(reader);
        GameConfig.Read(reader);
    }
}

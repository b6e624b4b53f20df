/*
 * Puts a copy of each template of a table into a grid and saves a picture of it. Cells have the
 * proportions of the largest copy plus a margin, and one scale applies to the whole grid, so a
 * small thing still looks small beside a large one.
 */
using System.Numerics;
using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

/// <summary>Everybody of a table of templates in rows, as large as there is room.</summary>
internal static class Glance
{
    public static int Save(string table, string file)
    {
        var names = GameTemplates.All.Names.Where(name => name.StartsWith(table + "/")).ToList();
        if (names.Count == 0)
        {
            Console.Error.WriteLine($"There is no table {table}.");
            return 1;
        }
        var copies = new List<(SceneObject Object, Vector2 Size)>();
        var stage = new Stage();
        foreach (string name in names)
        {
            var copy = stage.Copy(GameTemplates.All.Find(name)!, null, Vector3.Zero, 0);
            copy.Get<DraggableObject>()?.FixedMode();
            // What isn't draggable has no size to ask for, and counts as 150 by 150.
            copies.Add((copy, copy.Get<DraggableObject>()?.GetSize() is { } size ? new Vector2(size.X, size.Y) : new(150)));
        }
        var largest = new Vector2(copies.Max(copy => copy.Size.X), copies.Max(copy => copy.Size.Y)) * 1.15f;
        int columns = 1;
        // Takes the fewest columns whose rows fit the height. With a view of 1000 by 500 and 8
        // copies of 100 by 100, three columns need 3 rows of 333, which is too high; four need 2
        // rows of 250, which just fits.
        while (Camera.ViewSize.X / columns / largest.X * largest.Y * Math.Ceiling(copies.Count / (float)columns) > Camera.ViewSize.Y)
        {
            columns++;
        }
        float cell = Camera.ViewSize.X / columns;
        float scale = cell / largest.X;
        for (int i = 0; i < copies.Count; i++)
        {
            var place = new Vector2((i % columns + 0.5f) * cell, (i / columns + 0.5f) * largest.Y * scale);
            copies[i].Object.LocalPosition = new((place - Camera.ViewSize / 2) * new Vector2(1, -1), 0);
            copies[i].Object.LocalScale = new(scale);
        }
        var player = new Player(stage);
        player.Frames(1);
        Photo.Save(player.Picture, file);
        return 0;
    }
}

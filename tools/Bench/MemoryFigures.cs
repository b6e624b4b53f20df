using System.Diagnostics;
using Marigold.Desktop;
using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Bench;

/// <summary>
/// The memory in use after a visit to all areas. There is no window, since without a graphics card it takes hundreds of megabytes for
/// drawing; instead, all textures are kept as a card would keep them.
/// </summary>
internal static class MemoryFigures
{
    private const int FramesPerArea = 150;

    public static void Report()
    {
        var player = new Player(GameStage.Open(1, StartProgress.Everybody));
        GameContent.ReadAhead().Wait();
        player.Start("Garden");
        foreach (var area in Enum.GetValues<AreaId>())
        {
            GameManager.SwitchArea(area, 0.5f, showAds: false);
            for (int i = 0; i < FramesPerArea; i++)
            {
                player.Frames(1);
                KeepTextures(player.Picture);
            }
            player.Stage.Pictures!.KeepWithin(GameLoop.MemoryForPictures, player.Picture);
        }
        using var self = Process.GetCurrentProcess();
        Figure.Print("memory: after visiting all areas", self.WorkingSet64 / 1e6, 250, "MB");
    }

    private static void KeepTextures(DrawList picture)
    {
        foreach (var run in picture.Runs)
        {
            if (run.Page is PicturePage { Uploaded: null } page)
            {
                page.TakePixels(pixels => page.Uploaded = new MemoryStream(pixels.ToArray()));
            }
        }
    }
}

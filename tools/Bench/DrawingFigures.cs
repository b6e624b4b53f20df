/*
 * Opens a window and draws the same sprites twice per frame, once with the project's painter and
 * once with SpriteBatch, to print the ratio of the median times. Report runs the window, which
 * closes itself after enough rounds. Draw times both ways, and each ends by reading a pixel back,
 * so the work of the graphics card counts too. Place gives both the same layout.
 */
using Marigold.Desktop;
using Marigold.Engine;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;
using Matrix3x2 = System.Numerics.Matrix3x2;
using Vector2 = System.Numerics.Vector2;

namespace Marigold.Bench;

/// <summary>Compares our painter with the graphics library's sprite batch: both draw the same sprites in turn.</summary>
internal sealed class DrawingFigures : Microsoft.Xna.Framework.Game
{
    private const int Sprites = 600;
    /// <summary>
    /// Odd, so that index 50 of the sorted times is the exact middle.
    /// </summary>
    private const int Rounds = 101;

    /// <summary>How long the runtime takes to optimise both.</summary>
    private static readonly TimeSpan WarmUp = TimeSpan.FromSeconds(2);

    /// <summary>
    /// One picture per page makes neighbouring sprites use different textures when there are
    /// several pages, so a painter can't just draw them all from one.
    /// </summary>
    private readonly Picture[] pictures = OneOfEachPage(new PictureLibrary(Path.Combine(ContentHome.Find(), "pictures")));
    private readonly DrawList list = new();
    private readonly List<double> ours = [];
    private readonly List<double> theirs = [];
    private readonly int[] pixel = new int[1];
    private Painter painter = null!;
    private SpriteBatch batch = null!;

    private DrawingFigures()
    {
        // The new object needs no variable, since it registers itself with the game.
        _ = new GraphicsDeviceManager(this) { PreferredBackBufferWidth = 1280, PreferredBackBufferHeight = 720 };
        // Frames follow each other without waiting for a fixed rate.
        IsFixedTimeStep = false;
    }

    public static void Report()
    {
        using var window = new DrawingFigures();
        window.Run();
        double ratio = window.ours.Order().ElementAt(Rounds / 2) / window.theirs.Order().ElementAt(Rounds / 2);
        Figure.Print($"drawing: {Sprites} sprites, relative to the library's batch", ratio, 1.5, "x");
    }

    protected override void LoadContent()
    {
        painter = new Painter(GraphicsDevice);
        batch = new SpriteBatch(GraphicsDevice);
    }

    protected override void Draw(GameTime time)
    {
        // Both are timed in the same frame, so a change in the machine's load tends to affect
        // both.
        double our = Figure.Elapsed(DrawOurs);
        double their = Figure.Elapsed(DrawTheirs);
        // The times of the warm-up are dropped, but both have to draw during it to be optimised.
        if (time.TotalGameTime < WarmUp)
        {
            return;
        }
        ours.Add(our);
        theirs.Add(their);
        if (ours.Count == Rounds)
        {
            Exit();
        }
    }

    private void DrawOurs()
    {
        list.Clear();
        for (int i = 0; i < Sprites; i++)
        {
            var (at, turn, scale) = Place(i);
            // The factors apply from left to right: scaled and turned around its own origin first,
            // then moved. In another order the turn would swing the sprite around the centre of
            // the screen.
            pictures[i % pictures.Length].AddTo(list, Matrix3x2.CreateScale(scale) * Matrix3x2.CreateRotation(turn) * Matrix3x2.CreateTranslation(at), uint.MaxValue);
        }
        painter.Show(list);
        WaitForGraphics();
    }

    private void DrawTheirs()
    {
        GraphicsDevice.Clear(Microsoft.Xna.Framework.Color.Black);
        batch.Begin();
        for (int i = 0; i < Sprites; i++)
        {
            var (at, turn, scale) = Place(i);
            var picture = pictures[i % pictures.Length];
            var (min, max) = picture.Source;
            var source = new Rectangle((int)min.X, (int)min.Y, (int)(max.X - min.X), (int)(max.Y - min.Y));
            // Place counts from the centre with y upwards, the batch from the upper left corner
            // with y downwards: (100, 50) becomes (740, 310). The turn changes its sign below for
            // the same reason.
            var onScreen = new Microsoft.Xna.Framework.Vector2(640 + at.X, 360 - at.Y);
            // The page must be uploaded by now; DrawOurs has shown the same pictures just before.
            batch.Draw((Texture2D)picture.Page.Uploaded!, onScreen, source, Microsoft.Xna.Framework.Color.White, -turn, default, scale / 1.5f, SpriteEffects.None, 0);
        }
        batch.End();
        WaitForGraphics();
    }

    private static Picture[] OneOfEachPage(PictureLibrary library) =>
        [.. library.Collections.Order().SelectMany(library.In).DistinctBy(picture => picture.Page)];

    /// <summary>
    /// Depends on the number alone, so both painters get equal work. Number 27 is at (331 - 550,
    /// 277 - 280) = (-219, -3), turned by 2.7 and scaled by 0.5 + 2 * 0.1 = 0.7. The places stay
    /// within 550 and 280 of the centre.
    /// </summary>
    private static (Vector2 At, float Turn, float Scale) Place(int i) =>
        (new(i * 53 % 1100 - 550, i * 31 % 560 - 280), i * 0.1f, 0.5f + i % 5 * 0.1f);

    /// <summary>Reads a pixel back, which waits until everything is drawn.</summary>
    private void WaitForGraphics() => GraphicsDevice.GetBackBufferData(new Rectangle(0, 0, 1, 1), pixel, 0, 1);
}

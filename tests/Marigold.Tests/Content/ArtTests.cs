/*
 * Runs the art tool as a separate process on sheets in a temporary folder and examines the picture
 * files it leaves. A test writes its SVG sheets or recipes with Write, calls Paint and opens the
 * result with a PictureLibrary; ColourAt then reads single pixels. SVG has y pointing down and
 * pictures have it pointing up, so expected heights have the opposite sign. Some tests instead
 * check the errors, the repainting of changed sheets, or how the library loads and frees pages.
 */
using System.Diagnostics;
using System.Numerics;
using Marigold.Engine;

namespace Marigold.Tests;

/// <summary>Runs the art tool on small sheets and checks what the game loads.</summary>
public sealed class ArtTests : IDisposable
{
    /// <summary>
    /// xUnit creates a new instance for each test, so each has its own folder and can't see the
    /// files of another.
    /// </summary>
    private readonly string content = Directory.CreateTempSubdirectory("marigold-art").FullName;

    public ArtTests()
    {
        // Each colour has four shades. A piece is drawn in the shades of Rose, and a recipe swaps
        // them for those at the same place in another colour.
        Write("art/palette.json", """{"Rose": ["#000001", "#000002", "#000003", "#000004"], "Leaf": ["#00FF21", "#00FF42", "#00FF63", "#00FF84"]}""");
    }

    public void Dispose() => Directory.Delete(content, recursive: true);

    [Fact]
    public void A_drawing_keeps_its_size_its_pivot_its_colours_and_its_points()
    {
        // The group is moved to (300,40), which must not show in the result: the picture's origin
        // is the group's own origin.
        Write("art/sheets/food.svg", """
            <svg xmlns="http://www.w3.org/2000/svg">
              <g id="Cake" transform="translate(300,40)">
                <g id="candle" transform="translate(2,-30)"/>
                <path fill="#FF0000" d="M-10,-20h40v20h-40z"/><path fill="#0000FF" d="M10,-20h20v20h-20z"/>
              </g>
            </svg>
            """);
        Assert.Equal(0, Paint().ExitCode);
        using var library = new PictureLibrary(Path.Combine(content, "pictures"));
        var cake = library.Find("food/Cake")!;
        // An unknown name and an unknown collection both give null, not an exception.
        Assert.Null(library.Find("food/blank"));
        Assert.Null(library.Find("drinks", "Cake"));

        // The paths span x from -10 to 30 and y from -20 to 0, which turns into 0 to 20; the
        // middle is (10, 10).
        Assert.Equal(new Vector2(10, 10), cake.Bounds.Center);
        // The drawing is 40 wide; up to two more pixels are allowed for a margin.
        Assert.InRange(cake.Bounds.Size.X, 40, 42);
        // The empty group becomes a named point, with its y of -30 turned into 30.
        Assert.Equal(new Vector2(2, 30), cake.Points["candle"]);
        // Pixels are read with alpha in the highest byte and red in the lowest, so this is red and
        // the next one blue.
        Assert.Equal(0xFF0000FF, ColourAt(cake, new Vector2(-9, 1)));
        Assert.Equal(0xFFFF0000, ColourAt(cake, new Vector2(29, 19)));
        Assert.Equal(0u, ColourAt(cake, cake.Bounds.Min));
    }

    [Fact]
    public void The_error_about_a_damaged_picture_file_names_it()
    {
        string file = Path.Combine(content, "water.pictures");
        // Cutting the end still lets the library open. The error comes only when the pixels of the
        // last picture are read.
        File.WriteAllBytes(file, File.ReadAllBytes(Path.Combine(ContentHome.Find(), "pictures", "water.pictures"))[..^1000]);
        using var library = new PictureLibrary(content);
        var page = (PicturePage)library.In("water").Last().Page;
        Assert.Contains(file, Assert.Throws<InvalidDataException>(page.ReadPixels).Message);
    }

    [Fact]
    public void A_picture_collider_follows_the_drawn_outline()
    {
        // Tent and Glimmer have faint parts with opacity 0.2. In Tent the faint circle covers the
        // upper left point but the triangle doesn't.
        Write("art/sheets/sky.svg", """
            <svg xmlns="http://www.w3.org/2000/svg">
              <g id="Tent"><path fill="#00FF00" d="M0,-100L50,0H-50z"/><circle cy="-80" r="60" fill="#00FF00" opacity="0.2"/></g>
              <g id="Ball"><circle r="50" fill="#00FF00"/></g>
              <g id="Glimmer"><circle r="50" fill="#00FF00" opacity="0.2"/></g>
            </svg>
            """);
        Assert.Equal(0, Paint().ExitCode);
        var stage = new Stage();
        using var library = new PictureLibrary(Path.Combine(content, "pictures"));
        // Faint paint doesn't count beside solid paint, so Tent misses its first point. Ball
        // misses it because (-44, 44) is 62 from the centre and the radius is 50. Glimmer is faint
        // all over, and then even this point outside the circle counts.
        Assert.Equal("-## -## ###", string.Join(' ', new[] { "Tent", "Ball", "Glimmer" }.Select(Probe)));

        // Tests a point at the upper left, one in the middle and one to the right.
        string Probe(string name)
        {
            var thing = stage.Create(name);
            thing.Add<Sprite>().picture = library.Find("sky", name);
            var collider = thing.Add<PictureCollider>();
            return string.Concat(new Vector2[] { new(-44, 44), new(0, 10), new(25, 25) }.Select(at => collider.Contains(at) ? '#' : '-'));
        }
    }

    [Fact]
    public void A_strip_is_opaque_to_its_edges_and_overlaps_the_next_one()
    {
        // The width of 30.5 is deliberately no whole number, so its right edge would be half
        // transparent without special care.
        Write("art/sheets/room.svg", """
            <svg xmlns="http://www.w3.org/2000/svg"><g id="Wall" class="strip"><path fill="#00FF00" d="M0,0h30.5v20h-30.5z"/></g></svg>
            """);
        Assert.Equal(0, Paint().ExitCode);
        using var library = new PictureLibrary(Path.Combine(content, "pictures"));
        var wall = library.Find("room/Wall")!;
        // A strip has no transparent margin, so it starts exactly at 0.
        Assert.Equal(0, wall.Bounds.Min.X);
        Assert.InRange(wall.Bounds.Max.X, 30.1f, 31);
        // The first and last points lie one unit outside the bounds. They must be opaque too, or
        // interpolation at the edge would let the background through.
        Assert.All([-1, 0.1f, 30.1f, wall.Bounds.Max.X + 1], x => Assert.Equal(0xFF00FF00, ColourAt(wall, new Vector2(x, -10))));
    }

    /// <summary>Block compression saves three quarters of the memory, but would show as stripes in a gradient.</summary>
    [Fact]
    public void Only_gradients_stay_uncompressed()
    {
        Write("art/sheets/sky.svg", """
            <svg xmlns="http://www.w3.org/2000/svg">
              <defs><linearGradient id="dusk" x2="0" y2="1"><stop stop-color="#00FF00"/><stop offset="1" stop-color="#0000FF"/></linearGradient></defs>
              <g id="Dusk"><path fill="url(#dusk)" d="M0,0h100v300h-100z"/></g>
              <g id="Cloud"><path fill="#FF0000" fill-opacity="0.4" d="M0,0h100v100h-100z"/></g>
            </svg>
            """);
        Assert.Equal(0, Paint().ExitCode);
        using var library = new PictureLibrary(Path.Combine(content, "pictures"));
        var dusk = library.Find("sky/Dusk")!;
        var cloud = library.Find("sky/Cloud")!;
        Assert.True(dusk.Page.Layout.IsUncompressed);
        Assert.False(cloud.Page.Layout.IsUncompressed);
        // Halfway down the 300 units, green and blue are mixed evenly: 0x7F and 0x80.
        Assert.Equal(0xFF807F00, ColourAt(dusk, new Vector2(50, -150)));
        // An opacity of 0.4 gives an alpha of 102, or 0x66. Red stays at 0xFF, so colours are
        // stored without being multiplied by alpha.
        Assert.Equal(0x660000FFu, ColourAt(cloud, new Vector2(50, -50)));
    }

    [Fact]
    public void A_recipe_combines_recoloured_pieces()
    {
        // The glass uses the second shade of Rose. The stripe is far wider than the glass, to show
        // that a pattern is cut to the shape below it.
        Write("art/families/drinks.svg", """
            <svg xmlns="http://www.w3.org/2000/svg">
              <g id="Glass"><path fill="#000002" d="M0,0h20v20h-20z"/></g>
              <g id="Stripe" class="pattern"><path fill="#FFFFFF" d="M-50,8h100v4h-100z"/></g>
              <g id="Cherry"><g id="stalk" transform="translate(0,-4)"/><path fill="#FF0000" d="M0,0h4v4h-4z"/></g>
            </svg>
            """);
        // A colon chooses the colour, @ moves a piece, and # starts a comment.
        Write("art/families/drinks.txt", "Drink_001 = Glass:Leaf Stripe Cherry@10,-2  # cherry fizz\n");
        Assert.Equal(0, Paint().ExitCode);
        using var library = new PictureLibrary(Path.Combine(content, "pictures"));
        var drink = library.Find("drinks/Drink_001")!;
        // The glass is 20 wide and the stripe 100, so a stripe that wasn't cut would fail here.
        Assert.InRange(drink.Bounds.Size.X, 20, 22);
        // The second shade of Leaf, #00FF42, has replaced #000002.
        Assert.Equal(0xFF42FF00, ColourAt(drink, new Vector2(2, -4)));
        Assert.Equal(0xFFFFFFFF, ColourAt(drink, new Vector2(2, -10)));
        // The cherry reaches from 10 to 14 and lies over the rim of the glass, so later pieces are
        // drawn on top.
        Assert.Equal(0xFF0000FF, ColourAt(drink, new Vector2(12, 0)));
        // The stalk at (0,-4) moves with its piece by (10,-2) to (10,-6), and y is turned round.
        Assert.Equal(new Vector2(10, 6), drink.Points["stalk"]);
    }

    [Fact]
    public void Only_changed_sheets_are_repainted()
    {
        Write("art/sheets/food.svg", Sheet("Apple"));
        Write("art/sheets/things.svg", Sheet("Ball"));
        Assert.Contains("food, things", Paint().Output);
        // Nothing has changed since the last run, so the tool prints nothing.
        Assert.Empty(Paint().Output);

        Write("art/sheets/things.svg", Sheet("Ball", "Kite"));
        File.Delete(Path.Combine(content, "art/sheets/food.svg"));
        // Only the changed sheet is painted. The deleted one isn't mentioned, but its pictures
        // must be gone as well, as the collections show.
        Assert.StartsWith("Painted things in", Paint().Output);
        using var library = new PictureLibrary(Path.Combine(content, "pictures"));
        Assert.Equal(["things"], library.Collections);
        Assert.NotNull(library.Find("things/Kite"));
    }

    [Fact]
    public void Incremental_painting_gives_the_same_file_as_a_full_one()
    {
        string pictures = Path.Combine(content, "pictures");
        Write("art/sheets/food.svg", Sheet("Apple", "Pear"));
        Paint();
        byte[] first = File.ReadAllBytes(Path.Combine(pictures, "food.pictures"));
        // Only the last path is followed by the closing svg tag, so this changes Plum alone: its
        // side grows from 9 to 108.
        Write("art/sheets/food.svg", Sheet("Apple", "Pear", "Plum").Replace("9z\"/></g></svg>", "99v9z\"/></g></svg>"));
        Paint();
        byte[] second = File.ReadAllBytes(Path.Combine(pictures, "food.pictures"));
        Assert.NotEqual(first, second);

        // Without earlier output the tool has to paint everything.
        Directory.Delete(pictures, recursive: true);
        Paint();
        Assert.Equal(File.ReadAllBytes(Path.Combine(pictures, "food.pictures")), second);
    }

    [Fact]
    public void Every_error_names_its_file_and_line()
    {
        // Each line after the first holds one mistake, and the line numbers in the expected
        // messages count from the svg tag.
        Write("art/sheets/food.svg", """
            <svg xmlns="http://www.w3.org/2000/svg">
              <g><path d="M0,0h9v9z"/></g>
              <g id="Apple"><path fill="url(#glow)" d="M0,0h9v9z"/></g>
              <g id="Apple" transform="translate(9,9)"><path d="M0,0h9v9z"/></g>
              <g id="Pear" transform="rotate(9)"><path d="M0,0h9v9z"/></g>
              <g id="Sign"><text>Hello</text></g>
              <g id="Plum"><path class="bal shine" d="M0,0h9v9z"/></g>
            </svg>
            """);
        Write("art/sheets/torn.svg", "<svg>\n<g>\n</svg>");
        Write("art/families/drinks.svg", Sheet("Glass"));
        Write("art/families/drinks.txt", "# juices\nDrink_001 = Mug\nDrink_002 = Glass:Blue\nDrink_003\nDrink_002 = Glass@3\n");
        // This sheet has no mistake and must be painted in spite of the others.
        Write("art/sheets/things.svg", Sheet("Ball"));

        var (exitCode, _, errors) = Paint();
        Assert.Equal(1, exitCode);
        // Compared in order with the lines of the output. For torn.svg only the place is checked.
        string[] expected =
        [
            "drinks.txt(2): there is no piece Mug",
            "drinks.txt(3): there is no colour Blue in the palette",
            "drinks.txt(4): \"Drink_003\" isn't a recipe",
            "drinks.txt(5): \"Glass@3\" has an invalid position",
            "food.svg(2): <g> without a name",
            "food.svg(3): Apple uses #glow",
            "food.svg(4): food has a second Apple",
            "food.svg(5): Pear may only be moved",
            "food.svg(6): Sign contains <text>",
            "food.svg(7): Plum has the unknown class \"bal\"",
            "torn.svg(3): ",
        ];
        string[] lines = errors.Split('\n', StringSplitOptions.RemoveEmptyEntries);
        // Zip stops at the shorter list, so the counts are compared first.
        Assert.Equal(expected.Length, lines.Length);
        Assert.All(expected.Zip(lines), pair => Assert.Contains(pair.First, pair.Second));
        Assert.True(File.Exists(Path.Combine(content, "pictures/things.pictures")));
    }

    [Fact]
    public void Unseen_pages_beyond_the_memory_budget_are_freed_and_reloaded()
    {
        Write("art/sheets/food.svg", Sheet("Apple"));
        Paint();
        using var library = new PictureLibrary(Path.Combine(content, "pictures"));
        var apple = library.Find("food/Apple")!;
        // Opening the library and finding a picture takes no page memory yet.
        Assert.Equal(0, library.Memory);

        apple.Page.Prepare();
        byte[] pixels = apple.Page.ReadPixels();
        long size = apple.Page.Layout.Size;
        // A stream takes the texture's place, because CanRead tells whether it was disposed.
        var uploaded = new MemoryStream();
        apple.Page.Uploaded = uploaded;
        var frame = new DrawList();
        apple.AddTo(frame, Matrix3x2.Identity, uint.MaxValue);
        // A page that just fits the budget stays.
        library.KeepWithin(size, frame);
        Assert.Equal(size, library.Memory);
        // With no budget at all it still stays, because the frame draws it.
        library.KeepWithin(0, frame);
        Assert.Equal(size, library.Memory);

        frame.Clear();
        // Now the frame is empty and the budget one byte too small, so the page goes.
        library.KeepWithin(size - 1, frame);
        Assert.Equal(0, library.Memory);
        Assert.Null(apple.Page.Uploaded);
        Assert.False(uploaded.CanRead);
        Assert.Equal(pixels, apple.Page.ReadPixels());
    }

    [Fact]
    public void Pictures_just_outside_the_view_are_loaded_in_advance()
    {
        Write("art/sheets/food.svg", Sheet("Apple"));
        Write("art/sheets/garden.svg", Sheet("Tree"));
        Paint();
        using var library = new PictureLibrary(Path.Combine(content, "pictures"));
        var (apple, tree) = (library.Find("food/Apple")!, library.Find("garden/Tree")!);
        var frame = new DrawList();
        var pass = new DrawingPass(frame, Matrix3x2.Identity);
        Assert.True(pass.Sees(apple, Matrix3x2.Identity));
        // Out of view by height alone, this picture isn't requested in advance, unlike those to
        // the side below.
        Assert.False(pass.Sees(apple, Matrix3x2.CreateTranslation(0, -1000)));
        Assert.Null(frame.NextPageToLoad);

        // Both calls must run to register their pages, and they do, since || goes on after false.
        // The apple is nearer to the view, so it comes first although it is asked second.
        Assert.False(pass.Sees(tree, Matrix3x2.CreateTranslation(-2000, 0)) || pass.Sees(apple, Matrix3x2.CreateTranslation(900, 0)));
        Assert.Same(apple.Page, frame.NextPageToLoad);
        frame.Clear();
        // A page that is already loaded is passed over, so the farther tree is next.
        apple.Page.Uploaded = new MemoryStream();
        Assert.False(pass.Sees(apple, Matrix3x2.CreateTranslation(900, 0)) || pass.Sees(tree, Matrix3x2.CreateTranslation(-2000, 0)));
        Assert.Same(tree.Page, frame.NextPageToLoad);
    }

    /// <summary>
    /// Builds a sheet with one red triangle for each name, all of the same size.
    /// </summary>
    private static string Sheet(params string[] names) =>
        $"<svg xmlns=\"http://www.w3.org/2000/svg\">{string.Concat(names.Select(name => $"<g id=\"{name}\"><path fill=\"#FF0000\" d=\"M0,0h9v9z\"/></g>"))}</svg>";

    private void Write(string path, string text)
    {
        string file = Path.Combine(content, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }

    /// <summary>
    /// Reads the one pixel under a point of the picture, without interpolation. The point may lie
    /// outside the bounds but not outside the page. Any fully transparent pixel counts as 0,
    /// whatever its hidden colour.
    /// </summary>
    private static uint ColourAt(Picture picture, Vector2 point)
    {
        var page = picture.Page;
        var at = picture.ToPagePoint(point) * new Vector2(page.Width, page.Height);
        uint colour = BitConverter.ToUInt32(page.ReadPixels(), ((int)at.Y * page.Width + (int)at.X) * 4);
        return colour >> 24 == 0 ? 0 : colour;
    }

    private (int ExitCode, string Output, string Errors) Paint()
    {
        using var tool = Process.Start(new ProcessStartInfo("dotnet", [ArtTool(), content])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        })!;
        // Read in parallel with the output: if the tool filled one pipe while the test waited for
        // the other, both would hang.
        var errors = tool.StandardError.ReadToEndAsync();
        string output = tool.StandardOutput.ReadToEnd();
        tool.WaitForExit();
        return (tool.ExitCode, output, errors.Result);
    }

    /// <summary>The tool is built together with the tests, in the same configuration.</summary>
    private static string ArtTool()
    {
        var built = new DirectoryInfo(AppContext.BaseDirectory);
        // Goes up from the framework folder past the configuration, bin, the project and tests to
        // the root.
        string root = Path.Combine(built.FullName, "../../../../..");
        return Path.Combine(root, "tools/Art/bin", built.Parent!.Name, built.Name, "Marigold.Art.dll");
    }
}

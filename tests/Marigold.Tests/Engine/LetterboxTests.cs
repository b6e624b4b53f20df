using System.Numerics;
using Marigold.Engine;

namespace Marigold.Tests;

public class LetterboxTests
{
    /// <summary>The upper left corner of the view, in pixels of the window.</summary>
    [Theory]
    [InlineData(1280, 720, 0, 0)]
    [InlineData(2560, 1440, 0, 0)]
    [InlineData(1600, 720, 160, 0)] // bars at the sides
    [InlineData(1280, 800, 0, 40)] // bars above and below
    public void The_view_is_centred_in_a_window_of_any_shape(int width, int height, float left, float top)
    {
        var window = new Letterbox(width, height);
        Assert.Equal(new Vector2(-640, 360), window.ToView(new(left, top)));
        Assert.Equal(new Vector2(left, top), window.ToWindow(new(-640, 360)));
    }
}

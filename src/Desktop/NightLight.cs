using Marigold.Engine;
using Microsoft.Xna.Framework.Graphics;
using Xna = Microsoft.Xna.Framework.Graphics;
using XnaColor = Microsoft.Xna.Framework.Color;

namespace Marigold.Desktop;

/// <summary>
/// The light on the world: a small map of the daylight that is left and of what the lamps bring back, by which the drawn world is
/// multiplied.
/// </summary>
internal sealed class NightLight(GraphicsDevice device, Shader shader) : IDisposable
{
    private readonly Texture2D glow = RoundSpots.Glow(device);
    private readonly RenderTarget2D map = new(device, (int)Camera.ViewSize.X / 4, (int)Camera.ViewSize.Y / 4);
    private readonly QuadBuffer lamps = new(device);
    private readonly QuadBuffer whole = WholeView(device);
    private readonly BlendState bringBack = new()
    {
        ColorSourceBlend = Xna.Blend.InverseDestinationColor,
        ColorDestinationBlend = Xna.Blend.One,
    };
    private readonly BlendState multiply = new()
    {
        ColorSourceBlend = Xna.Blend.DestinationColor,
        ColorDestinationBlend = Xna.Blend.Zero,
        AlphaSourceBlend = Xna.Blend.Zero,
        AlphaDestinationBlend = Xna.Blend.One,
    };

    /// <summary>Gathers the light; to be called before anything of the frame is on the screen.</summary>
    public void Gather(DrawList list)
    {
        var day = list.Daylight;
        device.SetRenderTarget(map);
        device.Clear(new XnaColor(day.R, day.G, day.B));
        lamps.Fill(list.Lights);
        shader.Begin(Camera.ViewSize);
        device.BlendState = bringBack;
        device.Textures[0] = glow;
        lamps.Draw(0, list.Lights.Count / 4);
        device.SetRenderTarget(null);
    }

    /// <summary>Lets it fall on what is drawn so far.</summary>
    public void Fall()
    {
        device.ScissorRectangle = device.Viewport.Bounds;
        device.BlendState = multiply;
        device.Textures[0] = map;
        whole.Draw(0, 1);
    }

    public void Dispose()
    {
        glow.Dispose();
        map.Dispose();
        lamps.Dispose();
        whole.Dispose();
        bringBack.Dispose();
        multiply.Dispose();
    }

    private static QuadBuffer WholeView(GraphicsDevice device)
    {
        var corners = new Vertex[4];
        Quad.Write(corners, Box.Around(default, Camera.ViewSize), uint.MaxValue);
        var buffer = new QuadBuffer(device);
        buffer.Fill(corners);
        return buffer;
    }
}

using Marigold.Engine;
using Microsoft.Xna.Framework.Graphics;
using Xna = Microsoft.Xna.Framework.Graphics;
using XnaColor = Microsoft.Xna.Framework.Color;

namespace Marigold.Desktop;

/// <summary>Darkens the world at night: multiplies it by a small light map that holds the daylight and the lamps.</summary>
internal sealed class NightLight(GraphicsDevice device, Shader shader) : IDisposable
{
    private readonly Texture2D glow = RoundTextures.Glow(device);
    private readonly RenderTarget2D lightMap = new(device, (int)Camera.ViewSize.X / 4, (int)Camera.ViewSize.Y / 4);
    private readonly QuadBuffer lamps = new(device);
    private readonly QuadBuffer fullView = MakeFullView(device);
    private readonly BlendState addLight = new()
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

    /// <summary>Draws the light map. Has to come first in a frame, because switching render targets clears the screen.</summary>
    public void DrawLightMap(DrawList list)
    {
        var daylight = list.Daylight;
        device.SetRenderTarget(lightMap);
        device.Clear(new XnaColor(daylight.R, daylight.G, daylight.B));
        lamps.Fill(list.Lights);
        shader.Begin(Camera.ViewSize);
        device.BlendState = addLight;
        device.Textures[0] = glow;
        lamps.Draw(0, list.Lights.Count / 4);
        device.SetRenderTarget(null);
    }

    /// <summary>Multiplies everything drawn so far by the light map.</summary>
    public void Apply()
    {
        device.ScissorRectangle = device.Viewport.Bounds;
        device.BlendState = multiply;
        device.Textures[0] = lightMap;
        fullView.Draw(0, 1);
    }

    public void Dispose()
    {
        glow.Dispose();
        lightMap.Dispose();
        lamps.Dispose();
        fullView.Dispose();
        addLight.Dispose();
        multiply.Dispose();
    }

    private static QuadBuffer MakeFullView(GraphicsDevice device)
    {
        var corners = new Vertex[4];
        Quad.Write(corners, Box.Around(default, Camera.ViewSize), uint.MaxValue);
        var buffer = new QuadBuffer(device);
        buffer.Fill(corners);
        return buffer;
    }
}

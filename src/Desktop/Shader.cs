using System.Numerics;
using Microsoft.Xna.Framework.Graphics;

namespace Marigold.Desktop;

/// <summary>How quads of the graphics card get their colours: what is set once for many draw calls.</summary>
internal sealed class Shader(GraphicsDevice device) : IDisposable
{
    private readonly BasicEffect effect = new(device) { TextureEnabled = true, VertexColorEnabled = true };
    private readonly SamplerState smooth = new()
    {
        Filter = TextureFilter.LinearMipPoint,
        AddressU = TextureAddressMode.Clamp,
        AddressV = TextureAddressMode.Clamp,
        MipMapLevelOfDetailBias = -0.5f, // rather crisp than soft
    };
    private readonly RasterizerState clipped = new() { CullMode = CullMode.None, ScissorTestEnable = true };

    /// <summary>Quads from now on lie in a space of this size, its middle at 0,0, y up, that fills the viewport.</summary>
    public void Begin(Vector2 size)
    {
        device.DepthStencilState = DepthStencilState.None;
        device.RasterizerState = clipped;
        device.ScissorRectangle = device.Viewport.Bounds;
        device.SamplerStates[0] = smooth;
        effect.Projection = Microsoft.Xna.Framework.Matrix.CreateScale(2 / size.X, 2 / size.Y, 1);
        effect.CurrentTechnique.Passes[0].Apply();
    }

    public void Dispose()
    {
        effect.Dispose();
        smooth.Dispose();
        clipped.Dispose();
    }
}

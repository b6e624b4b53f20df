using System.Numerics;
using Microsoft.Xna.Framework.Graphics;

namespace Marigold.Desktop;

/// <summary>The shader and graphics states for drawing quads, set once for many draw calls.</summary>
internal sealed class Shader(GraphicsDevice device) : IDisposable
{
    private readonly BasicEffect effect = new(device) { TextureEnabled = true, VertexColorEnabled = true };
    private readonly SamplerState smooth = new()
    {
        Filter = TextureFilter.LinearMipPoint,
        AddressU = TextureAddressMode.Clamp,
        AddressV = TextureAddressMode.Clamp,
        MipMapLevelOfDetailBias = -0.5f, // sharper than the default
    };
    private readonly RasterizerState clipped = new() { CullMode = CullMode.None, ScissorTestEnable = true };

    /// <summary>Scales the following quads so that a space of this size fills the viewport, with 0,0 in the middle and y up.</summary>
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

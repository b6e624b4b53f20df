using Marigold.Engine;
using Microsoft.Xna.Framework.Graphics;

namespace Marigold.Desktop;

/// <summary>Quads on the graphics card: taken there in one go, drawn in as many calls as needed.</summary>
internal sealed class QuadBuffer(GraphicsDevice device) : IDisposable
{
    /// <summary>As many as indices of 16 bits reach.</summary>
    private const int MostPerCall = ushort.MaxValue / 4;

    private readonly IndexBuffer indices = MakeIndices(device);
    private DynamicVertexBuffer? corners;

    public void Fill(ArraySegment<Vertex> vertices)
    {
        if (vertices.Count == 0)
        {
            return;
        }
        if (corners is null || corners.VertexCount < vertices.Count)
        {
            corners?.Dispose();
            var layout = VertexPositionColorTexture.VertexDeclaration;
            corners = new DynamicVertexBuffer(device, layout, vertices.Array!.Length, BufferUsage.WriteOnly);
        }
        corners.SetData(vertices.Array!, vertices.Offset, vertices.Count, SetDataOptions.Discard);
    }

    public void Draw(int firstQuad, int quads)
    {
        device.SetVertexBuffer(corners);
        device.Indices = indices;
        for (int done = 0; done < quads; done += MostPerCall)
        {
            int count = Math.Min(quads - done, MostPerCall);
            device.DrawIndexedPrimitives(PrimitiveType.TriangleList, (firstQuad + done) * 4, 0, count * 2);
        }
    }

    public void Dispose()
    {
        corners?.Dispose();
        indices.Dispose();
    }

    private static IndexBuffer MakeIndices(GraphicsDevice device)
    {
        ReadOnlySpan<int> order = [0, 1, 2, 2, 1, 3];
        ushort[] all = new ushort[MostPerCall * 6];
        for (int i = 0; i < all.Length; i++)
        {
            all[i] = (ushort)(i / 6 * 4 + order[i % 6]);
        }
        var buffer = new IndexBuffer(device, IndexElementSize.SixteenBits, all.Length, BufferUsage.WriteOnly);
        buffer.SetData(all);
        return buffer;
    }
}

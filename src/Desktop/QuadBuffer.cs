/*
 * Holds quads of four vertices each and draws ranges of them with one fixed index buffer. Fill
 * replaces the contents, after which Draw can be called for any number of ranges, counted in
 * quads. An empty Fill leaves the old contents in place, so the caller must then draw zero quads.
 */
using Marigold.Engine;
using Microsoft.Xna.Framework.Graphics;

namespace Marigold.Desktop;

/// <summary>Quads on the graphics card, uploaded all at once and drawn in as many calls as needed.</summary>
internal sealed class QuadBuffer(GraphicsDevice device) : IDisposable
{
    /// <summary>The number of quads that 16-bit indices can address.</summary>
    private const int MaxQuadsPerCall = ushort.MaxValue / 4;

    private readonly IndexBuffer indices = MakeIndices(device);
    private DynamicVertexBuffer? vertexBuffer;

    public void Fill(ArraySegment<Vertex> vertices)
    {
        if (vertices.Count == 0)
        {
            return;
        }
        // Sized by the whole array rather than the segment, so a list that grows within its array
        // needs no new buffer.
        if (vertexBuffer is null || vertexBuffer.VertexCount < vertices.Count)
        {
            vertexBuffer?.Dispose();
            // Vertex must match this layout in memory: position, packed colour, texture
            // coordinates.
            var layout = VertexPositionColorTexture.VertexDeclaration;
            vertexBuffer = new DynamicVertexBuffer(device, layout, vertices.Array!.Length, BufferUsage.WriteOnly);
        }
        // Discard lets the card finish drawing from the old contents while the new ones are
        // written.
        vertexBuffer.SetData(vertices.Array!, vertices.Offset, vertices.Count, SetDataOptions.Discard);
    }

    public void Draw(int firstQuad, int quads)
    {
        device.SetVertexBuffer(vertexBuffer);
        device.Indices = indices;
        for (int done = 0; done < quads; done += MaxQuadsPerCall)
        {
            int count = Math.Min(quads - done, MaxQuadsPerCall);
            // The indices start at 0 in each call, so the base vertex selects the quads. 20000
            // quads from quad 0 take two calls: 16383, then 3617 from vertex 65532.
            device.DrawIndexedPrimitives(PrimitiveType.TriangleList, (firstQuad + done) * 4, 0, count * 2);
        }
    }

    public void Dispose()
    {
        vertexBuffer?.Dispose();
        indices.Dispose();
    }

    private static IndexBuffer MakeIndices(GraphicsDevice device)
    {
        ReadOnlySpan<int> order = [0, 1, 2, 2, 1, 3];
        ushort[] all = new ushort[MaxQuadsPerCall * 6];
        for (int i = 0; i < all.Length; i++)
        {
            // Index 7 is the second of quad 1: 4 + 1 = 5. The highest value is 16382 * 4 + 3 =
            // 65531, which still fits 16 bits.
            all[i] = (ushort)(i / 6 * 4 + order[i % 6]);
        }
        var buffer = new IndexBuffer(device, IndexElementSize.SixteenBits, all.Length, BufferUsage.WriteOnly);
        buffer.SetData(all);
        return buffer;
    }
}

using System.Numerics;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Marigold.Engine;

/// <summary>
/// The colliders that are switched on, with their bounding boxes in arrays that are compared eight at a time. This is fast enough for
/// a thousand colliders, so there is no grid or tree to update when they move.
/// </summary>
internal sealed class ColliderTable
{
    private readonly List<Collider> colliders = [];
    private float[] left = [];
    private float[] bottom = [];
    private float[] right = [];
    private float[] top = [];

    public int Count => colliders.Count;
    public Collider this[int slot] => colliders[slot];

    public void Add(Collider collider)
    {
        collider.Slot = colliders.Count;
        colliders.Add(collider);
        if (colliders.Count > left.Length)
        {
            Grow();
        }
    }

    /// <summary>Removes a collider, and moves the last one into its slot.</summary>
    public void Remove(Collider collider)
    {
        int slot = collider.Slot;
        int last = colliders.Count - 1;
        colliders[slot] = colliders[last];
        colliders[slot].Slot = slot;
        left[slot] = left[last];
        bottom[slot] = bottom[last];
        right[slot] = right[last];
        top[slot] = top[last];

        colliders.RemoveAt(last);
        left[last] = float.NaN;
        collider.Slot = -1;
    }

    public void SetBounds(Collider collider, Box bounds)
    {
        int slot = collider.Slot;
        left[slot] = bounds.Min.X;
        bottom[slot] = bounds.Min.Y;
        right[slot] = bounds.Max.X;
        top[slot] = bounds.Max.Y;
    }

    /// <summary>Fills the list with all colliders whose bounding boxes overlap the box.</summary>
    public void Find(Box box, List<Collider> found)
    {
        found.Clear();
        var lefts = Rows(left);
        var bottoms = Rows(bottom);
        var rights = Rows(right);
        var tops = Rows(top);
        var boxLeft = Vector256.Create(box.Min.X);
        var boxBottom = Vector256.Create(box.Min.Y);
        var boxRight = Vector256.Create(box.Max.X);
        var boxTop = Vector256.Create(box.Max.Y);
        for (int row = 0; row * Vector256<float>.Count < colliders.Count; row++)
        {
            var meet = Vector256.LessThanOrEqual(lefts[row], boxRight)
                & Vector256.LessThanOrEqual(bottoms[row], boxTop)
                & Vector256.GreaterThanOrEqual(rights[row], boxLeft)
                & Vector256.GreaterThanOrEqual(tops[row], boxBottom);
            for (uint bits = meet.ExtractMostSignificantBits(); bits != 0; bits &= bits - 1)
            {
                var collider = colliders[row * Vector256<float>.Count + BitOperations.TrailingZeroCount(bits)];
                if (collider.IsOn)
                {
                    found.Add(collider);
                }
            }
        }
    }

    private static ReadOnlySpan<Vector256<float>> Rows(float[] side) => MemoryMarshal.Cast<float, Vector256<float>>(side.AsSpan());

    private void Grow()
    {
        int used = left.Length;
        int size = Math.Max(256, used * 2);
        Array.Resize(ref left, size);
        Array.Resize(ref bottom, size);
        Array.Resize(ref right, size);
        Array.Resize(ref top, size);

        // Comparisons with NaN are always false, so free slots are never found.
        left.AsSpan(used).Fill(float.NaN);
    }
}

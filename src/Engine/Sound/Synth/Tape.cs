using System.Runtime.InteropServices;

namespace Marigold.Engine.Synth;

/// <summary>
/// Samples while they are computed, silent at first. They are borrowed from the system: a tune takes so many that the game would
/// stumble whenever they were swept up as garbage.
/// </summary>
internal sealed unsafe class Tape(int length) : IDisposable
{
    private readonly float* samples = (float*)NativeMemory.AllocZeroed((nuint)length, sizeof(float));

    public int Length => length;

    public Span<float> Samples => new(samples, length);

    public void Dispose() => NativeMemory.Free(samples);
}

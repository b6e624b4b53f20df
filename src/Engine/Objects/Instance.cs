using System.Diagnostics.CodeAnalysis;

namespace Marigold.Engine;

/// <summary>The base of scene objects and components, which have an id and can be destroyed.</summary>
public abstract class Instance
{
    private static int lastId;

    /// <summary>A unique number. Newer objects and components have higher ones.</summary>
    public int Id { get; } = Interlocked.Increment(ref lastId);

    /// <summary>True as soon as Destroy is called, although the tear-down follows at the end of the frame.</summary>
    public bool IsDestroyed { get; internal set; }
}

public static class InstanceExtensions
{
    /// <summary>Whether it is neither null nor destroyed.</summary>
    public static bool Exists([NotNullWhen(true)] this Instance? instance) => instance is { IsDestroyed: false };
}

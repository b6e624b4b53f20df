using System.Diagnostics.CodeAnalysis;

namespace Marigold.Engine;

/// <summary>A scene object or a component: something with an id of its own that can be destroyed.</summary>
public abstract class Instance
{
    private static int lastId;

    /// <summary>Differs for every object and every component, and grows in the order they were made.</summary>
    public int Id { get; } = Interlocked.Increment(ref lastId);

    /// <summary>True from the moment of its destruction; what was destroyed is torn down at the end of the frame.</summary>
    public bool IsDestroyed { get; internal set; }
}

public static class InstanceExtensions
{
    /// <summary>The test for "is it there?": neither null nor destroyed.</summary>
    public static bool Exists([NotNullWhen(true)] this Instance? instance) => instance is { IsDestroyed: false };
}

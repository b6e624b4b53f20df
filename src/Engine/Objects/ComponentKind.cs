/*
 * Finds out by reflection which callbacks a component class overrides, and caches the answer by
 * type. Component's constructor fetches it, and Activation, for one, reads it to pass over
 * components that would only run the empty base method.
 */
using System.Collections.Concurrent;

namespace Marigold.Engine;

/// <summary>The messages that a component class handles, so that its components aren't sent any others.</summary>
internal sealed class ComponentKind
{
    private static readonly ConcurrentDictionary<Type, ComponentKind> known = [];

    public required bool HandlesUpdate { get; init; }
    public required bool HandlesStep { get; init; }
    public required bool HandlesParentChange { get; init; }
    /// <summary>
    /// One flag for three callbacks: a class that overrides only OnQuit has it set, too.
    /// </summary>
    public required bool HandlesApplication { get; init; }
    public required bool HandlesVisibility { get; init; }

    public static ComponentKind Of(Type type) => known.GetOrAdd(type, Read);

    private static ComponentKind Read(Type type) => new()
    {
        HandlesUpdate = Overrides(type, nameof(Component.OnUpdate)),
        HandlesStep = Overrides(type, nameof(Component.OnStep)),
        HandlesParentChange = Overrides(type, nameof(Component.OnParentChanged)),
        HandlesApplication = Overrides(type, nameof(Component.OnFocus), typeof(bool))
            || Overrides(type, nameof(Component.OnPause), typeof(bool))
            || Overrides(type, nameof(Component.OnQuit)),
        HandlesVisibility = Overrides(type, nameof(Component.OnVisible)) || Overrides(type, nameof(Component.OnInvisible)),
    };

    /// <summary>
    /// An override inherited from a class between the type and Component counts as well, since that
    /// class is then the declaring type.
    /// </summary>
    private static bool Overrides(Type type, string method, params Type[] parameters) =>
        Reflected.Method(type, method, parameters)!.DeclaringType != typeof(Component);
}

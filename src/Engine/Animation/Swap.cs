namespace Marigold.Engine;

/// <summary>A change without a transition, such as another picture. It lasts for a part of the state, or comes in pulses.</summary>
internal sealed record Swap(int Part)
{
    public string? Picture { get; init; }
    public bool? IsShown { get; init; }
    public int? Order { get; init; }
    public bool? IsMirrored { get; init; }

    public float From { get; init; }
    public float Until { get; set; } = float.PositiveInfinity;
    public Pulse? Pulse { get; init; }

    public bool IsOn(in MotionTime moment) =>
        moment.Time >= From && moment.Time < Until && (Pulse is not { } pulse || pulse.IsOn(moment.Clock));

    /// <summary>Whether both change the same property of the same part, so that the later one ends the earlier.</summary>
    public bool Replaces(Swap other) => Part == other.Part
        && (Picture is not null && other.Picture is not null
            || IsShown is not null && other.IsShown is not null
            || Order is not null && other.Order is not null
            || IsMirrored is not null && other.IsMirrored is not null);
}

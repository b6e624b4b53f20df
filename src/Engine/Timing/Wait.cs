namespace Marigold.Engine;

/// <summary>What a routine waits for before it continues.</summary>
public readonly struct Wait
{
    internal enum Kind
    {
        Frame,
        Seconds,
        Step,
        EndOfFrame,
        Until,
    }

    public static readonly Wait Frame = new() { For = Kind.Frame };

    /// <summary>Waits for the end of the next physics step, after its trigger events.</summary>
    public static readonly Wait Step = new() { For = Kind.Step };
    public static readonly Wait EndOfFrame = new() { For = Kind.EndOfFrame };

    internal Kind For { get; private init; }
    internal float Length { get; private init; }
    internal Func<bool>? Condition { get; private init; }

    public static Wait Seconds(float seconds) => new() { For = Kind.Seconds, Length = seconds };

    public static Wait Until(Func<bool> condition) => new() { For = Kind.Until, Condition = condition };
}

/*
 * Maps a Want to the picture that a thought bubble shows for it. The type argument of MindConfig
 * chooses the icon set and with it the Of that runs: the override for people or animals tries its
 * own wants first and hands the rest to MindIcons.Of. A want that neither handles gives null, so
 * callers must expect that.
 */
namespace Marigold.Game;

/// <summary>The pictures in the thought bubbles of people or of animals.</summary>
public sealed class MindConfig<TIcons> where TIcons : MindIcons, new()
{
    public TIcons Icon { get; init; } = new();
}

/// <summary>The icons that people and animals share.</summary>
public abstract class MindIcons
{
    /// <summary>
    /// Of returns neither this icon nor SickStatus, as no want leads to them; they are read by
    /// property.
    /// </summary>
    public Texture2dString PoisonedStatus { get; init; } = new();
    public Texture2dString SickStatus { get; init; } = new();
    public Texture2dString WantBrushTeeth { get; init; } = new();
    public Texture2dString WantRubSoap { get; init; } = new();
    public Texture2dString WantToilet { get; init; } = new();
    public Texture2dString WantBed { get; init; } = new();
    public Texture2dString WantDay { get; init; } = new();
    public Texture2dString WantNight { get; init; } = new();

    /// <summary>The icon of a want; null for food, which shows its own picture.</summary>
    public virtual Texture2dString? Of(Want want) => want switch
    {
        Want.BrushTeeth => WantBrushTeeth,
        Want.RubSoap => WantRubSoap,
        Want.Toilet => WantToilet,
        Want.Bed => WantBed,
        Want.Day => WantDay,
        Want.Night => WantNight,
        _ => null,
    };
}

public sealed class HumanMindIcons : MindIcons
{
    public Texture2dString WantBrushHair { get; init; } = new();

    /// <summary>
    /// Want.Excrete has no case here or in the base, so it gives null for people.
    /// </summary>
    public override Texture2dString? Of(Want want) => want == Want.Brush ? WantBrushHair : base.Of(want);
}

public sealed class AnimalMindIcons : MindIcons
{
    public Texture2dString WantBrush { get; init; } = new();
    public Texture2dString WantExcrete { get; init; } = new();

    public override Texture2dString? Of(Want want) => want switch
    {
        Want.Brush => WantBrush,
        Want.Excrete => WantExcrete,
        _ => base.Of(want),
    };
}

namespace Marigold.Game;

/// <summary>The pictures in the thought bubbles of people or of animals.</summary>
public sealed class MindConfig<TIcons> where TIcons : MindIcons, new()
{
    public TIcons Icon { get; init; } = new();
}

/// <summary>What both people and animals can think of.</summary>
public abstract class MindIcons
{
    public Texture2dString PoisonedStatus { get; init; } = new();
    public Texture2dString SickStatus { get; init; } = new();
    public Texture2dString WantBrushTeeth { get; init; } = new();
    public Texture2dString WantRubSoap { get; init; } = new();
    public Texture2dString WantToilet { get; init; } = new();
    public Texture2dString WantBed { get; init; } = new();
    public Texture2dString WantDay { get; init; } = new();
    public Texture2dString WantNight { get; init; } = new();
}

public sealed class HumanMindIcons : MindIcons
{
    public Texture2dString WantBrushHair { get; init; } = new();
}

public sealed class AnimalMindIcons : MindIcons
{
    public Texture2dString WantBrush { get; init; } = new();
    public Texture2dString WantExcrete { get; init; } = new();
}

namespace Marigold.Game;

/// <summary>The points of an animal's body.</summary>
public sealed class AnimalPoint : BodyPoints;

namespace Marigold.Game;

/// <summary>Scenery and spots, which have no voice of their own.</summary>
public abstract class EnvironmentObject : AreaObject;

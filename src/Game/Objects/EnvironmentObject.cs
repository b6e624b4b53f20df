namespace Marigold.Game;

/// <summary>Base of scenery and spots, which have no audio source of their own.</summary>
public abstract class EnvironmentObject : AreaObject;

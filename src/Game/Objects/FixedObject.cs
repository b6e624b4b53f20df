namespace Marigold.Game;

/// <summary>Furniture, machines and devices: they stay where they are and have a voice.</summary>
public abstract class FixedObject : SoundingObject;

namespace Marigold.Game;

/// <summary>Base of furniture, machines and devices: they stay in place and have an audio source.</summary>
public abstract class FixedObject : SoundingObject;

namespace Marigold.Engine;

/// <summary>What things are made of, as a child hears it: when they are touched, lifted, dropped and put down.</summary>
public sealed record Material(Sound Touch, Sound? Lift, Sound? Drop, Sound? Place);

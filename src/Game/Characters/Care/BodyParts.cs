namespace Marigold.Game;

/// <summary>All parts of a body that take objects.</summary>
public sealed class BodyParts
{
    private readonly List<BodyPart> parts = [];

    internal void Add(BodyPart part) => parts.Add(part);

    /// <summary>Whether any part is made for the object. Hands don't count, as they only hold it.</summary>
    internal bool HasPartFor(DraggableObject thing) => parts.Exists(part => part.HasPriority && part.CanTake(thing));

    /// <summary>Whether the object is within reach of a part that is made for something, though maybe not for this object.</summary>
    internal bool HasPartNear(DraggableObject thing) => parts.Exists(part => part.HasPriority && part.IsNear(thing));

    /// <summary>The part that takes the object, if any. Food goes to the mouth and a hat to the head, even if a hand is nearer.</summary>
    /// <param name="isFalling">Whether the object is in front of the body. From above the hands, it then falls into the nearer one.</param>
    public BodyPart? For(DraggableObject thing, bool isFalling = false)
    {
        BodyPart? best = null;
        float smallestDistance = float.MaxValue;
        foreach (var part in parts)
        {
            if (!part.CanTake(thing))
            {
                continue;
            }
            float distance = part.DistanceTo(thing);
            bool isCaught = isFalling && !part.HasPriority && thing.Position.Y > part.Center.Position.Y;
            bool isBetter = best is null || (part.HasPriority == best.HasPriority ? distance < smallestDistance : part.HasPriority);
            if ((distance <= part.Reach || isCaught) && isBetter)
            {
                (best, smallestDistance) = (part, distance);
            }
        }
        return best;
    }
}

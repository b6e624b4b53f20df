namespace Marigold.Game;

/// <summary>All parts of a body that take objects.</summary>
public sealed class BodyParts
{
    private readonly List<BodyPart> parts = [];

    internal void Add(BodyPart part) => parts.Add(part);

    /// <summary>Whether any part is made for the object. Hands don't count, as they only hold it.</summary>
    internal bool HasPartFor(DraggableObject thing) => parts.Exists(part => part.HasPriority && part.Takes(thing));

    /// <summary>The part that takes the object, if any. Food goes to the mouth and a hat to the head, even if a hand is nearer.</summary>
    /// <param name="falls">Whether the object is in front of the body. From above the hands, it then falls into the nearer one.</param>
    public BodyPart? For(DraggableObject thing, bool falls = false)
    {
        BodyPart? best = null;
        float least = float.MaxValue;
        foreach (var part in parts)
        {
            if (!part.Takes(thing))
            {
                continue;
            }
            float distance = part.DistanceTo(thing);
            bool isCaught = falls && !part.HasPriority && thing.Position.Y > part.Place.Position.Y;
            bool isBetter = best is null || (part.HasPriority == best.HasPriority ? distance < least : part.HasPriority);
            if ((distance <= part.Reach || isCaught) && isBetter)
            {
                (best, least) = (part, distance);
            }
        }
        return best;
    }
}

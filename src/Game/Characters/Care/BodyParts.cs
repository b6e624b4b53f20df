namespace Marigold.Game;

/// <summary>All parts of a body that take things.</summary>
public sealed class BodyParts
{
    private readonly List<BodyPart> parts = [];

    internal void Add(BodyPart part) => parts.Add(part);

    /// <summary>Whether such a thing is made for any of them. Hands only hold it.</summary>
    internal bool Suit(DraggableObject thing) => parts.Exists(part => part.IsMadeForIt && part.Takes(thing));

    /// <summary>The one that takes this thing here: food goes to the mouth and a hat to the head, also if a hand is nearer.</summary>
    /// <param name="falls">It is let go right before the body: from above the hands it falls into the nearer one, however far that is.</param>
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
            bool isCaught = falls && !part.IsMadeForIt && thing.Position.Y > part.Place.Position.Y;
            bool isBetter = best is null || (part.IsMadeForIt == best.IsMadeForIt ? distance < least : part.IsMadeForIt);
            if ((distance <= part.Reach || isCaught) && isBetter)
            {
                (best, least) = (part, distance);
            }
        }
        return best;
    }
}

using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// Somebody's eyes follow what fingers carry past. Which part of the body takes it is decided in one place, again and again while it is
/// near: the part gets ready, and when the finger lets go, it takes it. Food goes to the mouth first.
/// </summary>
public sealed class Senses(Resident who)
{
    /// <summary>So far somebody sees what is carried about.</summary>
    private const float Sight = 420;

    private readonly List<BodyPart> parts = [];

    /// <summary>What is near enough to be taken.</summary>
    private LivelyObject? near;

    /// <summary>What the body shows about it.</summary>
    private string? sign;

    internal void Add(BodyPart part) => parts.Add(part);

    internal void Update()
    {
        var seen = who.IsAwake && !who.IsTouching ? NearestCarried() : null;
        who.Gaze.Follow(seen is null ? null : seen.Position.AsVector2());
        if (seen != near)
        {
            LetGo();
            near = seen;
            near?.Offered.Add(Decide);
        }
        Show(near is null ? null : PartFor(near)?.Sign(near));
    }

    internal void LetGo()
    {
        near?.Offered.Remove(Decide);
        near = null;
        Show(null);
    }

    private LivelyObject? NearestCarried()
    {
        LivelyObject? nearest = null;
        float least = Sight;
        var fingers = who.Stage.Fingers.Present;
        for (int i = 0; i < fingers.Count; i++)
        {
            if (fingers[i].Pressed?.Object.Get<LivelyObject>() is { IsDragging: true } carried && carried != who)
            {
                float distance = Vector2.Distance(carried.Position.AsVector2(), who.Position.AsVector2());
                if (distance < least)
                {
                    (nearest, least) = (carried, distance);
                }
            }
        }
        return nearest;
    }

    /// <summary>The finger has let go of it.</summary>
    private void Decide(DraggableObject offered)
    {
        var thing = (LivelyObject)offered;
        if (thing.IsHasParent || thing.IsDoingSomething)
        {
            return; // somebody else was faster
        }
        if (PartFor(thing) is { } part)
        {
            part.Take(thing);
        }
        else if (thing is Item && who.DraggableMode == DraggableMode.Normal && IsBefore(thing))
        {
            who.PutDown(thing);
        }
    }

    private BodyPart? PartFor(LivelyObject thing)
    {
        BodyPart? nearest = null;
        float least = float.MaxValue;
        foreach (var part in parts)
        {
            float distance = Vector2.Distance(part.Place.Position.AsVector2(), thing.Position.AsVector2());
            if (distance > part.Reach || distance >= least || !part.Takes(thing))
            {
                continue;
            }
            if (part == parts[0])
            {
                return part;
            }
            (nearest, least) = (part, distance);
        }
        return nearest;
    }

    private void Show(string? next)
    {
        if (next == sign)
        {
            return;
        }
        if (sign is not null)
        {
            who.SetBool(sign, false);
        }
        sign = next;
        if (sign is not null)
        {
            who.SetBool(sign, true);
        }
    }

    private bool IsBefore(LivelyObject thing) => who.objectCollider.Contains(thing.Position.AsVector2());
}

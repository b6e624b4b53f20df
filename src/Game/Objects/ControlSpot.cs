using Marigold.Engine;

namespace Marigold.Game;

public enum ControlSpotMode
{
    /// <summary>Takes objects in, and lets the player touch those that it holds.</summary>
    Normal,

    /// <summary>Takes nothing in, because its owner is being carried. What it holds can still be taken out.</summary>
    Collect,

    /// <summary>Takes nothing in, and what it holds can't be touched.</summary>
    Lock,
}

/// <summary>Holds characters or items, and moves others aside. Its mode applies to everything it holds.</summary>
public abstract class ControlSpot : EnvironmentObject
{
    /// <summary>The space that the spot takes up. Refused objects are moved out of it.</summary>
    [Required] public Collider extentCollider = null!;

    /// <summary>Objects that are dropped here are offered to the spot.</summary>
    [Required] public Detector detector = null!;

    [Inline] public PushOut pushOut = new();

    public ControlSpotMode starterControlSpotMode;

    public Event<ControlSpotMode> OnSwitchControlSpotMode { get; } = new();

    public ControlSpotMode ControlSpotMode { get; private set; }

    /// <summary>Whether the spot is set up and working.</summary>
    protected bool IsReady { get; private set; }

    /// <summary>The farthest depth at which objects are put down, relative to the spot.</summary>
    protected virtual float MaxDepth => -1;

    /// <summary>Everything that the spot holds.</summary>
    protected abstract IEnumerable<DraggableObject> Held { get; }

    public void SwitchControlSpotMode(ControlSpotMode mode)
    {
        if (!IsReady)
        {
            starterControlSpotMode = mode;
            return;
        }
        ControlSpotMode = mode;
        if (mode == ControlSpotMode.Normal)
        {
            EnableDetectors();
        }
        else
        {
            DisableDetectors();
        }

        // Copied, because an object may leave the spot when its mode changes.
        foreach (var held in Held.ToArray())
        {
            BringToMode(held);
        }
        OnSwitchControlSpotMode.Raise(mode);
    }

    protected void EnableDetectors() => detector.detectorCollider.Enabled = true;

    protected void DisableDetectors() => detector.detectorCollider.Enabled = false;

    protected override void InitObject()
    {
        base.InitObject();
        pushOut.Begin(this, extentCollider, MaxDepth);
    }

    /// <summary>Called by subclasses when they are set up. Applies the starting mode.</summary>
    protected void BecomeReady()
    {
        IsReady = true;
        SwitchControlSpotMode(starterControlSpotMode);
    }

    /// <summary>Gives a held object the mode that matches the spot's own.</summary>
    protected void BringToMode(DraggableObject held)
    {
        var mode = ControlSpotMode switch
        {
            ControlSpotMode.Collect => DraggableMode.Collect,
            ControlSpotMode.Lock => DraggableMode.Lock,
            _ => DraggableMode.Child,
        };
        if (held.DraggableMode != mode)
        {
            held.SwitchMode(mode);
        }
    }
}

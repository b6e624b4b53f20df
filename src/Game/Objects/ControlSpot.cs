using Marigold.Engine;

namespace Marigold.Game;

public enum ControlSpotMode
{
    /// <summary>Catches objects, and lets what it holds be touched.</summary>
    Normal,

    /// <summary>Is carried along with its owner and catches nothing.</summary>
    Collect,

    /// <summary>Out of reach, with everything it holds.</summary>
    Lock,
}

/// <summary>A place that holds people, animals or things. Its mode is the mode of all that it holds.</summary>
public abstract class ControlSpot : EnvironmentObject
{
    public ControlSpotMode starterControlSpotMode;

    public Event<ControlSpotMode> OnSwitchControlSpotMode { get; } = new();

    public ControlSpotMode ControlSpotMode { get; private set; }

    /// <summary>It has found all its parts, and works.</summary>
    protected bool IsReady { get; private set; }

    /// <summary>Everything that the spot holds now.</summary>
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

        // Some let go of it when they hear of the mode.
        foreach (var held in Held.ToArray())
        {
            BringToMode(held);
        }
        OnSwitchControlSpotMode.Raise(mode);
    }

    protected abstract void EnableDetectors();

    protected abstract void DisableDetectors();

    /// <summary>To be called once the spot has found all its parts: from now on it works.</summary>
    protected void BecomeReady()
    {
        IsReady = true;
        SwitchControlSpotMode(starterControlSpotMode);
    }

    /// <summary>What it holds is as much in reach as the spot itself.</summary>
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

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

    private bool isReady;

    public Event<ControlSpotMode> OnSwitchControlSpotMode { get; } = new();

    public ControlSpotMode ControlSpotMode { get; private set; }

    /// <summary>Everything that the spot holds now.</summary>
    protected abstract IEnumerable<DraggableObject> Held { get; }

    public void SwitchControlSpotMode(ControlSpotMode mode)
    {
        if (!isReady)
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
        BringHeldTo(mode switch
        {
            ControlSpotMode.Collect => DraggableMode.Collect,
            ControlSpotMode.Lock => DraggableMode.Lock,
            _ => DraggableMode.Child,
        });
        OnSwitchControlSpotMode.Raise(mode);
    }

    protected abstract void EnableDetectors();

    protected abstract void DisableDetectors();

    /// <summary>To be called once the spot has found all its parts: from now on it works.</summary>
    protected void BecomeReady()
    {
        isReady = true;
        SwitchControlSpotMode(starterControlSpotMode);
    }

    private void BringHeldTo(DraggableMode mode)
    {
        // Some let go of it when they hear of the mode.
        foreach (var held in Held.ToArray())
        {
            if (held.DraggableMode != mode)
            {
                held.SwitchMode(mode);
            }
        }
    }
}

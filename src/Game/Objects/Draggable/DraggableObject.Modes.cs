namespace Marigold.Game;

// The five modes. Switching applies all settings again, even if the mode stays the same.
public abstract partial class DraggableObject
{
    public DraggableMode DraggableMode { get; private set; }

    /// <summary>The mode of the objects that it holds. While a finger is on it, tools have no effect on them.</summary>
    protected virtual DraggableMode ModeOfHeld => DraggableMode switch
    {
        DraggableMode.Lock => DraggableMode.Lock,
        DraggableMode.Collect => DraggableMode.Collect,
        _ => IsTouching ? DraggableMode.Collect : DraggableMode.Child,
    };

    public void NormalMode() => SwitchMode(DraggableMode.Normal);

    public void ChildMode() => SwitchMode(DraggableMode.Child);

    public void CollectMode() => SwitchMode(DraggableMode.Collect);

    public void FixedMode() => SwitchMode(DraggableMode.Fixed);

    public void LockMode() => SwitchMode(DraggableMode.Lock);

    public void SwitchMode(DraggableMode mode)
    {
        DraggableMode = mode;
        bool isReachable = mode != DraggableMode.Lock;
        UiItem.Enabled = isReachable;
        uiDragItem.Enabled = isReachable && mode != DraggableMode.Fixed;
        objectCollider.Enabled = isReachable;
        if (physicalDetector?.detectorCollider is { } foot)
        {
            foot.Enabled = mode == DraggableMode.Normal;
        }
        if (mode is DraggableMode.Collect or DraggableMode.Lock)
        {
            DisableSpecialDetectors();
        }
        else
        {
            EnableSpecialDetectors();
        }
        SetKinematic(mode != DraggableMode.Normal || Levitate);
        RefreshGravity();
        if (mode == DraggableMode.Normal)
        {
            UpdateZPosition();
            SetSortingOrder(0);
        }
        RefreshChildObjectMode();
        OnModeChanged();
        objectEvents.OnDraggableModeChange.Raise(this);
    }

    /// <summary>Makes detectors report the object again, even if it is already inside them.</summary>
    public void RefreshObjectCollider() => objectCollider.Refresh();

    /// <summary>Switches on the detectors that a subclass has besides the foot.</summary>
    protected virtual void EnableSpecialDetectors()
    {
    }

    protected virtual void DisableSpecialDetectors()
    {
    }

    protected virtual void OnModeChanged()
    {
    }
}

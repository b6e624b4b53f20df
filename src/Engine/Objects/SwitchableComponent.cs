namespace Marigold.Engine;

/// <summary>A component that can be switched off by itself: touch and drag items, colliders, lights, animators.</summary>
public abstract class SwitchableComponent : Component
{
    private bool enabled = true;

    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled != value)
            {
                enabled = value;
                RefreshEnabled();
            }
        }
    }

    private protected override bool IsSwitchedOn => enabled;
}

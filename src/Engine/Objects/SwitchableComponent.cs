namespace Marigold.Engine;

/// <summary>A component that can be switched off separately from its object, such as a collider or an animator.</summary>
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

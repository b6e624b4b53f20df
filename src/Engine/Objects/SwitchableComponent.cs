namespace Marigold.Engine;

/// <summary>A component that can be switched off separately from its object, such as a collider or an animator.</summary>
public abstract class SwitchableComponent : Component
{
    public bool Enabled
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                RefreshEnabled();
            }
        }
    } = true;

    private protected override bool IsSwitchedOn => Enabled;
}

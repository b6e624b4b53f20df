namespace Marigold.Engine;

/// <summary>A bar that fills from the left.</summary>
public sealed class ProgressBar : Component
{
    /// <summary>Scaled horizontally from 0 to its full width.</summary>
    [Required] public SceneObject filling = null!;

    /// <summary>From 0 to 1.</summary>
    public float Value
    {
        get;
        set
        {
            field = Math.Clamp(value, 0, 1);
            Show();
        }
    }

    protected internal override void OnEnable() => Show();

    private void Show() => filling?.LocalScale = filling.LocalScale with { X = Value };
}

using Marigold.Engine;

namespace Marigold.Game;

public enum ButtonState
{
    /// <summary>Invisible and disabled.</summary>
    Hidden,
    Enable,

    /// <summary>Not available now, for example for lack of money or a video.</summary>
    Disable,

    /// <summary>Available again after a while.</summary>
    Cooldown,

    /// <summary>Already used.</summary>
    Complete,
}

/// <summary>A button in a dialog that looks different in each state. It can only be tapped while it is enabled.</summary>
public sealed class StateButton(
    TouchItem item, SceneObject enable, SceneObject? disable = null, SceneObject? cooldown = null, SceneObject? complete = null)
{
    public TouchItem Item => item;

    public ButtonState State
    {
        get;
        set
        {
            field = value;
            item.Enabled = value == ButtonState.Enable;
            enable.SetActive(value == ButtonState.Enable);
            disable?.SetActive(value == ButtonState.Disable);
            cooldown?.SetActive(value == ButtonState.Cooldown);
            complete?.SetActive(value == ButtonState.Complete);
        }
    }
}

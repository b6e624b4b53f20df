using Marigold.Engine;

namespace Marigold.Game;

public enum ButtonState
{
    /// <summary>It shows nothing, and feels nothing.</summary>
    Hidden,
    Enable,

    /// <summary>It can't do anything now: no money, no film.</summary>
    Disable,

    /// <summary>It rests for a while.</summary>
    Cooldown,

    /// <summary>It has done what it was there for.</summary>
    Complete,
}

/// <summary>The faces of a button in a dialog, of which one is shown. Only when it is awake can it be tapped.</summary>
public sealed class StateButton(
    TouchItem item, SceneObject enable, SceneObject? disable = null, SceneObject? cooldown = null, SceneObject? complete = null)
{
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

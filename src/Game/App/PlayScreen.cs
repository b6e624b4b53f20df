using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Whether the play screen shows the game or its menu.</summary>
public enum UiMode
{
    Normal,
    Menu,
}

/// <summary>The screen on which the game is played. Its panels and dialogs are found by their names in content.</summary>
public sealed partial class PlayScreen : Component
{
    /// <summary>The parent of the interface's effects.</summary>
    [Required] public SceneObject EffectParent { get; set; } = null!;

    /// <summary>The parent of the widgets that are shown during play.</summary>
    [Required] public SceneObject normalUiModeObject = null!;

    /// <summary>The parent of the menu's widgets.</summary>
    [Required] public SceneObject menuUiModeObject = null!;

    /// <summary>Called once, before the screen is shown.</summary>
    public void Init()
    {
        dockPanel?.InitData();
        SwitchUiMode(UiMode.Normal, playAnimate: false);
    }
}

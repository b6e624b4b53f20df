using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Whether the play screen is there for playing, or shows its menu.</summary>
public enum UiMode
{
    Normal,
    Menu,
}

/// <summary>The screen on which the world is played with. Its panels and dialogs join it by their names in content.</summary>
public sealed partial class PlayScreen : Component
{
    /// <summary>Where effects of the interface belong.</summary>
    [Required] public SceneObject EffectParent { get; set; } = null!;

    /// <summary>Holds what is there while a child plays ...</summary>
    [Required] public SceneObject normalUiModeObject = null!;

    /// <summary>... and what the menu shows.</summary>
    [Required] public SceneObject menuUiModeObject = null!;

    /// <summary>To be called once, before anybody is on the screen.</summary>
    public void Init()
    {
        dockPanel?.InitData();
        SwitchUiMode(UiMode.Normal, playAnimate: false);
    }
}

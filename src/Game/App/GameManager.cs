using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// The heart of the game's scene: it knows the world, the screens and the sound. It wakes before everything else, and whoever asks it
/// for something while there is none simply gets nothing.
/// </summary>
public sealed partial class GameManager : GameListener
{
    private static GameManager? instance;

    [Required] public Camera mainCamera = null!;
    [Required] public World world = null!;
    public GameScreen screens = new();
    public GameAudio audios = new();

    private static GameManager? Live => instance.Exists() ? instance : null;

    public static Camera? GetMainCamera() => Live?.mainCamera;

    public static PlayScreen? GetPlayScreen() => Live?.screens.play;

    public static ScreenType GetCurrentScreen() => Live?.screens.CurrentScreen ?? ScreenType.Home;

    /// <summary>Where effects of the shown screen belong.</summary>
    public static SceneObject? GetEffectParent() => Live?.screens.EffectParent;

    protected override void OnAwake()
    {
        instance = this;
        GameData.Load(readOnly: true);
        world.InitWorld();
        screens.Init();
        InitPopups();
        audios.Init(Stage.Sound);
        WhileListening(GameEvent.UpdateAudioVolume, audios.RefreshVolumes);
    }

    /// <summary>The play begins in the world's starter area.</summary>
    protected override void OnStart()
    {
        world.SwitchArea(world.starterArea);
        screens.play.ScrollToSection(world.starterAreaSection);
        PlayMusicOfArea();
    }

    protected override void OnUpdate()
    {
        if (screens.CurrentScreen == ScreenType.Play)
        {
            screens.play.TouchScroll();
        }
    }

    protected override void OnPause(bool isPaused)
    {
        if (isPaused)
        {
            GameData.SaveAll();
        }
    }

    protected override void OnQuit() => GameData.SaveAll();

    protected override void OnDestroy() => Stage.Tweens.KillAll();
}

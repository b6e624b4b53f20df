using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// Runs the game's scene, and gives static access to the world, the screens and the sound. It is set up before all other components. While
/// no game is loaded, its static methods do nothing and return null or a default.
/// </summary>
public sealed partial class GameManager : GameListener
{
    private static GameManager? instance;

    [Required] public Camera mainCamera = null!;
    [Required] public World world = null!;
    public GameScreen screens = new();
    public GameAudio audios = new();

    /// <summary>Players start on the home screen; developers and tests can start directly in an area.</summary>
    public ScreenType starterScreen;

    /// <summary>The progress to start with when the game opens directly in an area.</summary>
    public static StartProgress StartProgress { get; set; }

    private static GameManager? Live => instance.Exists() ? instance : null;

    public static Camera? GetMainCamera() => Live?.mainCamera;

    public static PlayScreen? GetPlayScreen() => Live?.screens.play;

    public static ScreenType GetCurrentScreen() => Live?.screens.CurrentScreen ?? ScreenType.Home;

    /// <summary>The parent of the effects on the current screen.</summary>
    public static SceneObject? GetEffectParent() => Live?.screens.EffectParent;

    protected override void OnAwake()
    {
        instance = this;
        GameData.Load(readOnly: true);
        world.InitWorld();
        if (starterScreen == ScreenType.Play)
        {
            StartProgress.Apply(world.starterArea);
        }
        screens.play.Init();
        InitPopups();
        audios.Init(Stage.Sound);
        WhileListening(GameEvent.UpdateAudioVolume, audios.RefreshVolumes);
        WhileEnabled(Reachability.OnComplete, RefreshOfflinePopup);
        InvokeRepeating(AutoSave, SaveInterval, SaveInterval);
    }

    protected override void OnStart()
    {
        if (starterScreen == ScreenType.Play)
        {
            GoTo(starterScreen);
            screens.play.RefreshUnlockAreaDialog();
            PlayMusicOfArea();
        }
        else
        {
            SwitchScreen(starterScreen, showAds: false);
        }
    }

    protected override void OnUpdate()
    {
        if (screens.CurrentScreen == ScreenType.Play)
        {
            screens.play.TouchScroll();
        }
        GameData.SaveIfDue();
        WarnIfNotSaved();
    }

    protected override void OnFocus(bool hasFocus)
    {
        if (hasFocus)
        {
            Reachability.Check();
            if (screens.CurrentScreen == ScreenType.Play)
            {
                screens.play.RefreshUnlockAreaDialog();
            }
        }
    }

    private static void RefreshOfflinePopup(bool isConnected) =>
        GetPopup(PopupType.Offline)?.SetActivate(!isConnected && !GameData.Player.UnlockGame);
}

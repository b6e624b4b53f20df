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

    /// <summary>Players begin at home. Tests, and whoever builds the game, begin at once in an area.</summary>
    public ScreenType starterScreen;

    /// <summary>What they find there.</summary>
    public static Beginning Beginning { get; set; }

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
        if (starterScreen == ScreenType.Play)
        {
            Beginning.Apply(world.starterArea);
        }
        screens.play.Init();
        InitPopups();
        audios.Init(Stage.Sound, Stage.Clock);
        WhileListening(GameEvent.UpdateAudioVolume, audios.RefreshVolumes);
        WhileEnabled(Reachability.OnComplete, TellWhetherOnline);
        InvokeRepeating(SaveNowAndThen, BetweenSaves, BetweenSaves);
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
        TellIfNotSaved();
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

    private static void TellWhetherOnline(bool isConnected) =>
        GetPopup(PopupType.Offline)?.SetActivate(!isConnected && !GameData.Player.UnlockGame);

    protected override void OnDestroy() => Stage.Tweens.KillAll();
}

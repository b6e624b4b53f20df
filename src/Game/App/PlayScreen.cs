using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Whether the play screen is there for playing, or shows its menu.</summary>
public enum UiMode
{
    Normal,
    Menu,
}

/// <summary>The screen on which the world is played with.</summary>
public sealed partial class PlayScreen
{
    /// <summary>Where effects of the interface belong.</summary>
    public SceneObject? effectParent;

    /// <summary>The counters, one for each kind of money.</summary>
    [KeyedBy(typeof(Currency))] public List<MoneyPanel?> moneyPanels = [];
    public DiscoveriesDialog? discoveriesDialog;
    public DockPanel? dockPanel;

    public UiMode UiMode { get; private set; }

    public MoneyPanel? MoneyPanelOf(Currency currency) => moneyPanels.ElementAtOrDefault((int)currency);

    public void Init()
    {
        screenCamera = GameManager.GetMainCamera();
        moneyPanels.ForEach(panel => panel?.Hide(playAnimate: false));
    }
}

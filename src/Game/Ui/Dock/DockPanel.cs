using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The dock below the area. Its tabs hold locked characters and items, and those that aren't in the area.</summary>
public sealed partial class DockPanel : UiObject
{
    public enum DockTab
    {
        /// <summary>No tab is open.</summary>
        Idle,
        Human,
        Animal,
        Spirit,
        Item,
        Food,
    }

    /// <summary>Detects objects that are brought to the dock.</summary>
    [Required] public Detector detector = null!;

    /// <summary>Parent of all visible parts of the dock.</summary>
    [Required] public SceneObject dockObject = null!;
    public DockTab starterTab;

    public ParticleEffect? storeShotEffect;
    public Sound? storeShotSound;
    public Sound? takeOutShotSound;

    private bool isDataInitialized;

    public DockTab CurrentTab { get; private set; }

    /// <summary>The rows of all kinds, in the order of the tabs.</summary>
    private DockRow[] Rows => field ??=
    [
        new(this, CatalogueKind.Human, HumanDockUiItem, humanDockButton, humanDockObject, HumanDockScrollArea, humanBoxTemplate),
        new(this, CatalogueKind.Animal, AnimalDockUiItem, animalDockButton, animalDockObject, AnimalDockScrollArea, animalBoxTemplate),
        new(this, CatalogueKind.Spirit, SpiritDockUiItem, spiritDockButton, spiritDockObject, SpiritDockScrollArea, spiritBoxTemplate),
        new(this, CatalogueKind.Item, ItemDockUiItem, itemDockButton, itemDockObject, ItemDockScrollArea, itemBoxTemplate),
        new(this, CatalogueKind.Food, FoodDockUiItem, foodDockButton, foodDockObject, FoodDockScrollArea, foodBoxTemplate),
    ];

    public void SwitchTab(DockTab tab)
    {
        CurrentTab = tab;
        foreach (var row in Rows)
        {
            row.SetOpen(row.Tab == tab);
        }
    }

    /// <summary>Shows or hides the dock. While it is hidden, its content is inactive and costs no time.</summary>
    public void SetDockActivate(bool value) => dockObject.SetActive(value);

    /// <summary>Whether an object is in the dock.</summary>
    public bool IsInParent(SceneObject thing) => thing.IsBelow(Object);

    /// <summary>The button of the tab to which an object belongs; null if that tab is open.</summary>
    public TouchItem? TabButtonFor(DraggableObject thing) => RowOf(thing) is var row && row.Tab != CurrentTab ? row.Button : null;

    /// <summary>Scrolls all rows; 0 is their start.</summary>
    public void SetAllDockScrollSection(float section) => Array.ForEach(Rows, row => row.SetSection(section));

    protected override void OnObjectAwake()
    {
        InitData();
        var drops = new DropWatch(detector, TakeIn)
        {
            Rank = DropRank.Dock,
            EnteredWithoutFinger = thing => thing.Lift(true),
            OnHoverChanged = KeepBright,
        };
        WhileEnabled(drops.Begin, drops.End);
        WhileListening(GameEvent.SwitchArea, () =>
        {
            drops.End();
            drops.Begin();
        });
        WhileListening(GameEvent.UpdateIap, RefreshBoxes);
        foreach (var row in Rows)
        {
            WhileEnabled(row.Button.Clicked, () => SwitchTab(row.Tab));
        }
        SwitchTab(starterTab);
        SetDockActivate(GameManager.GetPlayScreen()?.UiMode == UiMode.Menu);
    }

    /// <summary>Something may have been bought while the dock was hidden.</summary>
    protected override void OnObjectEnable() => RefreshBoxes();

    private void RefreshBoxes() => Array.ForEach(Rows, static row => row.RefreshBoxes());

    private DockRow RowOf(DraggableObject thing) => Rows[(int)(thing switch
    {
        Human => CatalogueKind.Human,
        Animal => CatalogueKind.Animal,
        Spirit => CatalogueKind.Spirit,
        Item_Food => CatalogueKind.Food,
        _ => CatalogueKind.Item,
    })];
}

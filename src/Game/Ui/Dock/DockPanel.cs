using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// The strip below the room in which everybody and everything waits that a child has won and isn't playing with. Each kind has a tab with
/// a row of boxes. Who isn't won yet waits there, too, behind a lock.
/// </summary>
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

    /// <summary>Feels what is brought to the dock.</summary>
    [Required] public Detector detector = null!;

    /// <summary>All of the dock that is seen.</summary>
    [Required] public SceneObject dockObject = null!;
    public DockTab starterTab;

    public ParticleEffect? storeShotEffect;
    public Sound? storeShotSound;
    public Sound? takeOutShotSound;

    private bool isDataInitialized;

    public DockTab CurrentTab { get; private set; }

    /// <summary>One for each kind, in the order of the tabs.</summary>
    private DockRow[] Rows => field ??=
    [
        new(this, CatalogueKind.Human, HumanDockUiItem, humanDockButton, humanDockObject, HumanDockScrollArea, humanBoxTemplate),
        new(this, CatalogueKind.Animal, AnimalDockUiItem, animalDockButton, animalDockObject, AnimalDockScrollArea, animalBoxTemplate),
        new(this, CatalogueKind.Spirit, SpiritDockUiItem, spiritDockButton, spiritDockObject, SpiritDockScrollArea, spiritBoxTemplate),
        new(this, CatalogueKind.Item, ItemDockUiItem, itemDockButton, itemDockObject, ItemDockScrollArea, itemBoxTemplate),
        new(this, CatalogueKind.Food, FoodDockUiItem, foodDockButton, foodDockObject, FoodDockScrollArea, foodBoxTemplate),
    ];

    /// <summary>Opens a tab. The rows stay as they are.</summary>
    public void SwitchTab(DockTab tab)
    {
        CurrentTab = tab;
        foreach (var row in Rows)
        {
            row.SetOpen(row.Tab == tab);
        }
    }

    /// <summary>Closed, the dock costs nothing.</summary>
    public void SetDockActivate(bool value) => dockObject.SetActive(value);

    /// <summary>Whether it lies in the dock.</summary>
    public bool IsInParent(SceneObject thing) => thing.IsBelow(Object);

    /// <summary>The button that opens the tab in which somebody waits, or would wait; none if it is open.</summary>
    public TouchItem? ButtonTo(DraggableObject thing) => RowOf(thing) is var row && row.Tab != CurrentTab ? row.Button : null;

    /// <summary>Scrolls all rows; 0 is their beginning.</summary>
    public void SetAllDockScrollSection(float section)
    {
        foreach (var row in Rows)
        {
            row.SetSection(section);
        }
    }

    protected override void OnObjectAwake()
    {
        InitData();
        var drops = new DropWatch(detector, TakeIn) { Strayed = thing => thing.Lift(true), Carried = LightUp };
        WhileEnabled(drops.Begin, drops.End);
        WhileListening(GameEvent.SwitchArea, () =>
        {
            drops.End();
            drops.Begin();
            LandAll();
        });
        WhileListening(GameEvent.UpdateIap, RefreshBoxes);
        foreach (var row in Rows)
        {
            WhileEnabled(row.Button.Clicked, () => SwitchTab(row.Tab));
        }
        SwitchTab(starterTab);
        SetDockActivate(GameManager.GetPlayScreen()?.UiMode == UiMode.Menu);
    }

    /// <summary>Something may have been bought while the dock was away.</summary>
    protected override void OnObjectEnable() => RefreshBoxes();

    private void RefreshBoxes()
    {
        foreach (var row in Rows)
        {
            row.RefreshBoxes();
        }
    }

    private DockRow RowOf(DraggableObject thing) => Rows[(int)(thing switch
    {
        Human => CatalogueKind.Human,
        Animal => CatalogueKind.Animal,
        Spirit => CatalogueKind.Spirit,
        Item_Food => CatalogueKind.Food,
        _ => CatalogueKind.Item,
    })];
}

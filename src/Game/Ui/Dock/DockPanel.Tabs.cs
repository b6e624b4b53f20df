/*
 * Holds the scene parts of each tab and gives typed access to the rows built from them. The Rows
 * property hands each group of five to a DockRow when it is first used, so the parts have to be
 * assigned before that, and later assignments don't reach the rows. The members at the end pick a
 * row by using its CatalogueKind as an index, which is right only while Rows keeps the order of
 * that enum.
 */
using Marigold.Engine;

namespace Marigold.Game;

// The parts of the five tabs, and the members by which quests, dialogs and content access them.
public sealed partial class DockPanel
{
    [Required] public TouchItem HumanDockUiItem { get; set; } = null!;
    [Required] public SceneObject humanDockButton = null!;
    [Required] public SceneObject humanDockObject = null!;
    [Required] public ScrollArea HumanDockScrollArea { get; set; } = null!;
    [Required] public DockPanel_HumanBox humanBoxTemplate = null!;

    [Required] public TouchItem AnimalDockUiItem { get; set; } = null!;
    [Required] public SceneObject animalDockButton = null!;
    [Required] public SceneObject animalDockObject = null!;
    [Required] public ScrollArea AnimalDockScrollArea { get; set; } = null!;
    [Required] public DockPanel_AnimalBox animalBoxTemplate = null!;

    [Required] public TouchItem SpiritDockUiItem { get; set; } = null!;
    [Required] public SceneObject spiritDockButton = null!;
    [Required] public SceneObject spiritDockObject = null!;
    [Required] public ScrollArea SpiritDockScrollArea { get; set; } = null!;
    [Required] public DockPanel_SpiritBox spiritBoxTemplate = null!;

    [Required] public TouchItem ItemDockUiItem { get; set; } = null!;
    [Required] public SceneObject itemDockButton = null!;
    [Required] public SceneObject itemDockObject = null!;
    [Required] public ScrollArea ItemDockScrollArea { get; set; } = null!;
    [Required] public DockPanel_ItemBox itemBoxTemplate = null!;

    [Required] public TouchItem FoodDockUiItem { get; set; } = null!;
    [Required] public SceneObject foodDockButton = null!;
    [Required] public SceneObject foodDockObject = null!;
    [Required] public ScrollArea FoodDockScrollArea { get; set; } = null!;
    [Required] public DockPanel_FoodBox foodBoxTemplate = null!;

    /// <summary>
    /// The cast checks boxes only while they are enumerated, and throws at one of another type.
    /// </summary>
    public IEnumerable<DockPanel_HumanBox> ChildHumanBoxes => Rows[(int)CatalogueKind.Human].Boxes.Cast<DockPanel_HumanBox>();
    public IEnumerable<DockPanel_AnimalBox> ChildAnimalBoxes => Rows[(int)CatalogueKind.Animal].Boxes.Cast<DockPanel_AnimalBox>();
    public IEnumerable<DockPanel_ItemBox> ChildItemBoxes => Rows[(int)CatalogueKind.Item].Boxes.Cast<DockPanel_ItemBox>();
    public IEnumerable<DockPanel_FoodBox> ChildFoodBoxes => Rows[(int)CatalogueKind.Food].Boxes.Cast<DockPanel_FoodBox>();

    /// <summary>
    /// Writes nothing until GameData.Dock is set for the kind, which Fill does after placing the
    /// saved entries.
    /// </summary>
    public void MemoHumanBoxes() => SaveBoxes(CatalogueKind.Human);

    public void MemoAnimalBoxes() => SaveBoxes(CatalogueKind.Animal);

    public void MemoSpiritBoxes() => SaveBoxes(CatalogueKind.Spirit);

    /// <summary>
    /// Leaves the other rows where they are; 0 is the start of the row.
    /// </summary>
    public void SetItemDockScrollSection(float section) => Rows[(int)CatalogueKind.Item].SetSection(section);
}

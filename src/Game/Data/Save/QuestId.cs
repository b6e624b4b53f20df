namespace Marigold.Game;

/// <summary>The tutorials. Saved games identify them by number, so new ones go last.</summary>
public enum QuestId
{
    BasicTutorial_01,
    BasicTutorial_02,
    BasicTutorial_03,
    BasicTutorial_04,
    BasicTutorial_05,
    KitchenDoorTutorial,
    GardenDoorTutorial,
    DuchessBedroomDoorTutorial,
    BathroomDoorTutorial,
    MagicCabinetTutorial,
    CookTutorial,
    FoodMenuLabelTutorial,
    DrinkMenuLabelTutorial,
    MagicDrawingBoardTutorial,
    MagicWardrobeTutorial,
    MagicAltarTutorial,
}

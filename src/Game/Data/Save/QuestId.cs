namespace Marigold.Game;

/// <summary>The guided tutorials, in the order in which saved games count them.</summary>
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

namespace Marigold.Game;

/// <summary>For washing, combing, curing, cooking and the garden.</summary>
public class Item_Tool : Item;

namespace Marigold.Game;

/// <summary>A tool for washing, combing, healing, cooking or gardening.</summary>
public class Item_Tool : Item;

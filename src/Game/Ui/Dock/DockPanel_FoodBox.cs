/*
 * Gives typed access to the box's collected object; null unless it is an Item_Food.
 */
namespace Marigold.Game;

public sealed class DockPanel_FoodBox : DockPanel_Box
{
    public Item_Food? CollectFood => Collected as Item_Food;
}

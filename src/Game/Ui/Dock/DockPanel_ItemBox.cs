/*
 * Gives typed access to the box's collected object; null unless it is an Item.
 */
namespace Marigold.Game;

public sealed class DockPanel_ItemBox : DockPanel_Box
{
    public Item? CollectItem => Collected as Item;
}

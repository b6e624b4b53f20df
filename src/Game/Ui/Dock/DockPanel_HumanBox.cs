/*
 * Gives typed access to the box's collected object; null unless it is a Human.
 */
namespace Marigold.Game;

public sealed class DockPanel_HumanBox : DockPanel_Box
{
    public Human? CollectHuman => Collected as Human;
}

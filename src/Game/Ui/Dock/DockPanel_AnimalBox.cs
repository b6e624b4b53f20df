/*
 * Gives the boxed object as an Animal, or null without one.
 */
namespace Marigold.Game;

public sealed class DockPanel_AnimalBox : DockPanel_Box
{
    public Animal? CollectAnimal => Collected as Animal;
}

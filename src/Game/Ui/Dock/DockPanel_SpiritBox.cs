/*
 * Adds no members of its own; all behaviour comes from DockPanel_Box.
 */
namespace Marigold.Game;

public sealed class DockPanel_SpiritBox : DockPanel_Box;

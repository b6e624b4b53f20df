/*
 * Names a spirit's states; Spirit casts ObjectState to it by number, except Custom.
 */
namespace Marigold.Game;

public enum SpiritState
{
    Idle,
    Preview,
    Collect,
    Custom,
}

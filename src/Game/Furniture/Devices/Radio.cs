/*
 * Supplies its channels and starting index to PlayingFurniture, which does the switching and
 * playing.
 */
using Marigold.Engine;

namespace Marigold.Game;

public sealed class Radio : PlayingFurniture
{
    [Required] public List<Channel> channels = [];
    public int starterChannel;

    protected override IReadOnlyList<Channel> Channels => channels;
    protected override int StarterChannel => starterChannel;
}

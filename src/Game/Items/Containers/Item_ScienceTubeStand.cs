using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A tube hangs in each of its three holes.</summary>
public sealed class Item_ScienceTubeStand : Item
{
    [Required] public HangSpot centerHangSpot = null!;
    [Required] public HangSpot leftHangSpot = null!;
    [Required] public HangSpot rightHangSpot = null!;
}

using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A stand with three holes for test tubes.</summary>
public sealed class Item_ScienceTubeStand : Item
{
    [Required] public HangSpot centerHangSpot = null!;
    [Required] public HangSpot leftHangSpot = null!;
    [Required] public HangSpot rightHangSpot = null!;
}

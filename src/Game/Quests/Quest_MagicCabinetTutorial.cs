using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Shows how to put a key into the magic cabinet.</summary>
public sealed class Quest_MagicCabinetTutorial : CarryQuest
{
    [Required] public HangSpot jigsawHangSpot = null!;
    [Required] public Item jigsawKey = null!;

    protected override HoldingSpot Spot => jigsawHangSpot;
    protected override Item Thing => jigsawKey;
    protected override Vector2 Side => QuestPointer.FromRight;
}

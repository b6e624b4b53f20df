using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Shows how to put a marble on the altar.</summary>
public sealed class Quest_MagicAltarTutorial : CarryQuest
{
    [Required] public KeepSpot marbleKeepSpot = null!;
    [Required] public Item marble = null!;

    protected override HoldingSpot Spot => marbleKeepSpot;
    protected override Item Thing => marble;
    protected override Vector2 Side => QuestPointer.FromLeft;
}

using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Shows that a finished picture can be wiped away. The hand waits until the player has had time to look at it.</summary>
public sealed class Quest_MagicDrawingBoardTutorial : TapQuest
{
    private const float LookTime = 5;

    [Required] public MagicDrawingBoard magicDrawingBoard = null!;

    private float looked;

    protected override bool IsDone => looked >= LookTime && !magicDrawingBoard.IsDrawingComplete;

    protected override (Vector3 Place, Vector2 Side) Hint => (magicDrawingBoard.drawingImage.Position, QuestPointer.FromLeft);

    protected override bool IsDue()
    {
        looked = magicDrawingBoard.IsDrawingComplete ? looked + FrameClock.StepTime : 0;
        return looked >= LookTime;
    }
}

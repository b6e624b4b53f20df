using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A finished picture can be wiped away, and there is another one below. It may be looked at first.</summary>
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

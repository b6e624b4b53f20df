using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Shows that a door can be opened.</summary>
public sealed class Quest_DoorTutorial : TapQuest
{
    [Required] public Door targetDoor = null!;
    public Vector2 doorPointerOffset;

    /// <summary>Whether the hand points from the left instead of the right.</summary>
    public bool invertPointer;

    protected override bool IsDone => targetDoor.IsOn;

    protected override (Vector3 Place, Vector2 Side) Hint =>
        (targetDoor.Position + new Vector3(doorPointerOffset, 0), invertPointer ? QuestPointer.FromLeft : QuestPointer.FromRight);

    protected override void Prepare()
    {
        targetDoor.Unlock();
        targetDoor.SetDoorState(false, playAnimate: false);
    }
}

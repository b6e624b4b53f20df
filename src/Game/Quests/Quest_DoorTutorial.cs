using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Behind this door it goes on.</summary>
public sealed class Quest_DoorTutorial : TapQuest
{
    [Required] public Door targetDoor = null!;
    public Vector2 doorPointerOffset;

    /// <summary>The hand comes from the left.</summary>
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

using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Shows how to open the wardrobe and switch to its other clothes.</summary>
public sealed class Quest_MagicWardrobeTutorial : TapQuest
{
    [Required] public Door_DoubleSwing wardrobeDoor = null!;
    [Required] public ObjectSwitcher wardrobeSwitcher = null!;
    [Required] public SceneObject wardrobeNextButton = null!;

    /// <summary>Where the hand taps the doors, relative to the wardrobe's position.</summary>
    public Vector2 doorPointerOffset = new(0, -30);

    protected override bool IsDone => wardrobeDoor.IsOn && wardrobeSwitcher.CurrentIndex >= 2;

    protected override (Vector3 Place, Vector2 Side) Hint => wardrobeDoor.IsOn
        ? (wardrobeNextButton.Position, QuestPointer.FromLeft)
        : (wardrobeDoor.Position + new Vector3(doorPointerOffset, 0), QuestPointer.FromRight);

    protected override void SetupQuest()
    {
        wardrobeDoor.Unlock();
        wardrobeDoor.SetDoorState(false, playAnimate: false);
        wardrobeSwitcher.Unlock();
        wardrobeSwitcher.SetObject(0);
    }

    /// <summary>Makes only the doors available first. Once open, they stay open, and the clothes can be switched.</summary>
    protected override bool IsDue()
    {
        if (!wardrobeDoor.IsOn)
        {
            wardrobeDoor.Unlock();
            wardrobeSwitcher.Lock();
        }
        else if (!wardrobeDoor.IsLocked || !wardrobeDoor.IsLeftDoorOn || !wardrobeDoor.IsRightDoorOn)
        {
            wardrobeDoor.Unlock();
            wardrobeDoor.SetDoorState(true, playAnimate: false);
            wardrobeDoor.Lock();
            wardrobeSwitcher.Unlock();
        }
        return true;
    }

    protected override void Restore()
    {
        wardrobeDoor.Unlock();
        wardrobeSwitcher.Unlock();
    }
}

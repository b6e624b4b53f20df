using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Behind the clothes of this wardrobe there are more, and more behind those.</summary>
public sealed class Quest_MagicWardrobeTutorial : TapQuest
{
    [Required] public Door_DoubleSwing wardrobeDoor = null!;
    [Required] public ObjectSwitcher wardrobeSwitcher = null!;
    [Required] public SceneObject wardrobeNextButton = null!;

    /// <summary>Where its doors are tapped, seen from its foot.</summary>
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

    /// <summary>First its doors, which then stay open, and then what is in it.</summary>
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

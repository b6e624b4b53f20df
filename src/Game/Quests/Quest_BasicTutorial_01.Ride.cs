using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

// The last steps: the pumpkin, the carriage and the ride.
public sealed partial class Quest_BasicTutorial_01
{
    /// <summary>Seconds for which the player can look at the carriage before the hand continues.</summary>
    private const float CarriageLookTime = 3;

    /// <summary>Where the hand taps the carriage, relative to its position.</summary>
    public Vector2 carriagePointerOffset;

    private IEnumerator<Wait> TakeRide()
    {
        float lookTime = 0;
        MakeMovable(tutorHuman);
        magicPumpkin.Object.SetActive(!magicCarriage.Object.IsActive);
        magicPumpkin.Unlock();
        magicCarriage.Lock();
        tutorPumpkinBlockArea.Object.SetActive(true);
        while (!magicCarriage.IsMoving)
        {
            if (tutorPumpkinBlockArea.blockHuman == magicCarriage.Object.IsActive)
            {
                tutorPumpkinBlockArea.blockHuman = !magicCarriage.Object.IsActive; // otherwise nobody could get in
                tutorPumpkinBlockArea.RefreshDetector(); // Finn may stand in front of the returned pumpkin
            }
            if (!magicCarriage.Object.IsActive)
            {
                lookTime = CarriageLookTime;
                TakeBackGlass();
                Hand.Tap(magicPumpkin.Position + new Vector3(0, 80, 0), QuestPointer.FromLeft);
            }
            else if (magicCarriageSitSpot.ChildObjects.Any(static guest => guest is Human))
            {
                magicCarriage.Unlock();
                magicCarriageDoor.Unlock();
                Hand.Tap(magicCarriage.Position + new Vector3(carriagePointerOffset, 0), QuestPointer.FromRight);
            }
            else
            {
                OpenCarriage();
                lookTime -= FrameClock.StepTime;
                ShowSeat(lookTime > 0);
            }
            yield return Wait.Step;
        }
        tutorPumpkinBlockArea.Object.SetActive(false);
        Hand.Hide();
        yield return Do(FollowCarriage());
        Finish(Ride);
        yield return Wait.Seconds(0.5f);
        magicCarriage.StopSummon();
        yield return Wait.Seconds(2.5f);
    }

    /// <summary>Returns the magnifying glass to its owner, as it may lie in front of the pumpkin.</summary>
    private void TakeBackGlass()
    {
        if (!tutorMagnifyingGlass.IsTouching && !tutorMagnifyingGlass.IsHasParent)
        {
            tutorHuman.LeftHand!.Take(tutorMagnifyingGlass, playAnimate: true);
        }
    }

    /// <summary>Keeps the door open and the seat free for a person: animals can't ride alone.</summary>
    private void OpenCarriage()
    {
        magicCarriage.Lock();
        if (!magicCarriageDoor.IsLocked)
        {
            magicCarriageDoor.Open(playAnimate: false);
            magicCarriageDoor.Lock();
        }
        foreach (var guest in magicCarriageSitSpot.ChildObjects.Where(static guest => !guest.IsTouching).ToArray())
        {
            magicCarriageSitSpot.RemoveChild(guest, playAnimate: true);
            guest.Drop(magicCarriage.dropObjectPoint.Position.Y, playAnimate: true); // in front of the carriage, not behind its wheels
        }
    }

    private void ShowSeat(bool isLooking)
    {
        KeepInReach(tutorHuman);
        if (isLooking)
        {
            Hand.Hide();
            return;
        }
        Hand.Carry(tutorHuman, magicCarriageSitSpot.DropPositionFor(tutorHuman), QuestPointer.FromRight);
        if (Hand.IsBeginning)
        {
            magicCarriageBlockArea.RefreshDetector();
            tutorHuman.Mind.SetWant(Want.None); // the player can't see what they want
            tutorAnimal.Mind.SetWant(Want.None);
        }
    }

    private IEnumerator<Wait> FollowCarriage()
    {
        UnlockScrolling();
        while (magicCarriage.IsMoving)
        {
            Play.ResetTouch();
            Play.MoveCameraTo(magicCarriage.Position.X);
            yield return Wait.EndOfFrame;
        }
        LockScrolling();
    }
}

/*
 * Runs as a coroutine that shows each step and waits for the player, while the event handlers
 * added in SetupQuest move Progress on. Steps 0 to 2 are searches with the magnifying glass, step
 * 3 is the ride and step 4 the celebration. CreateQuestRoutine can start at any of these steps: it
 * first arranges the scene for the current Progress, then goes through what is left. Seek and
 * TakeRide poll the scene once per step instead of waiting for a single event, so the hand keeps
 * up with whatever the player does. SetupQuest hides thoughts, locks the old tree and hides the
 * forest reward, and Restore has to undo exactly that.
 */
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// The first minutes of the game. With a magnifying glass, a page boy finds a sticker, a horse and a pumpkin, which turns into a carriage
/// and takes him for a ride.
/// </summary>
public sealed partial class Quest_BasicTutorial_01 : GuidedQuest
{
    /// <summary>
    /// The last search step. Steps 0 to 2 also serve as indexes into SecretSpots, so the ride has
    /// to start right after them.
    /// </summary>
    private const int Pumpkin = 2;
    private const int Ride = 3;
    private const int Celebration = 4;

    [Required] public Human tutorHuman = null!;
    [Required] public Animal tutorAnimal = null!;
    [Required] public Item tutorMagnifyingGlass = null!;

    /// <summary>Marks the place to which the magnifying glass has to be carried.</summary>
    [Required] public SceneObject tutorMagnifyingGlassHint = null!;
    [Required] public SecretSpot tutorStickerSecretSpot = null!;
    [Required] public SecretSpot tutorHorseSecretSpot = null!;
    [Required] public SecretSpot tutorPumpkinSecretSpot = null!;

    /// <summary>Keeps the space in front of the pumpkin and the carriage's door free.</summary>
    [Required] public BlockArea tutorPumpkinBlockArea = null!;
    [Required] public RewardSpot tutorRewardSpot = null!;
    [Required] public MagicPumpkin magicPumpkin = null!;
    [Required] public MagicCarriage magicCarriage = null!;
    [Required] public Door_Swing magicCarriageDoor = null!;
    [Required] public BlockArea magicCarriageBlockArea = null!;
    [Required] public SitSpot magicCarriageSitSpot = null!;
    [Required] public IdleSpot oldTreeIdleSpot = null!;
    [Required] public RewardSpot forestRewardSpot = null!;

    /// <summary>
    /// Three searches, the ride and the celebration.
    /// </summary>
    protected override int StepCount => 5;

    /// <summary>
    /// The order is the order of the steps. Each read builds a new array of the same spots, so
    /// handlers added through it stay on the spots themselves.
    /// </summary>
    private SecretSpot[] SecretSpots => [tutorStickerSecretSpot, tutorHorseSecretSpot, tutorPumpkinSecretSpot];

    protected override void SetupQuest()
    {
        foreach (var character in new Resident[] { tutorHuman, tutorAnimal })
        {
            character.Object.SetParent(QuestArea.DraggableObjectParent);
            character.Init();
            // Stays in force until Restore, so that no thoughts distract from the hand.
            character.Mind.EnableForceHideMind();
        }
        tutorHuman.Object.SetActive(true);
        tutorMagnifyingGlass.Object.SetActive(true);
        oldTreeIdleSpot.SwitchControlSpotMode(ControlSpotMode.Lock);
        forestRewardSpot.Object.SetActive(false);
        for (int i = 0; i < SecretSpots.Length; i++)
        {
            // The handler runs long after the loop, and a for variable is shared by all its
            // rounds. Without this copy, each spot would call Finish(3) instead of 0, 1 or 2.
            int step = i;
            SecretSpots[i].OnDiscovery.Add(_ => Finish(step));
        }
    }

    protected override void CleanupQuest()
    {
        tutorMagnifyingGlassHint.SetActive(false);
        Array.ForEach(SecretSpots, static spot => spot.Object.SetActive(false));
    }

    protected override IEnumerator<Wait> CreateQuestRoutine()
    {
        yield return Do(CloseMenu());
        // He gets the glass at each start, whatever the step, because the searches begin with
        // taking it from his hand.
        tutorHuman.LeftHand!.Take(tutorMagnifyingGlass, playAnimate: false);
        // From the ride on, this is skipped: TakeRide itself decides between pumpkin and carriage,
        // depending on which of them is active.
        if (Progress <= Pumpkin)
        {
            ShowSection(targetAreaSection);
            tutorHuman.FixedMode();
            magicPumpkin.Object.SetActive(false);
            magicCarriage.Object.SetActive(false);
            yield return Wait.Seconds(1);
        }
        EnsureSticker();
        // The horse is the secret of step 1, so it has been found once Progress is 2 or more.
        tutorAnimal.Object.SetActive(Progress > 1);
        // Progress is read once, as the first step. Starting at 1, this seeks the horse and then
        // the pumpkin; starting at 3 or 4, it does nothing.
        for (int step = Progress; step <= Pumpkin; step++)
        {
            yield return Do(Seek(step));
            yield return Wait.Seconds(step == 0 ? 3.5f : 2.5f);
            // These dialogs follow the sticker. A start at a later step doesn't repeat them, which
            // is why EnsureSticker has to record the sticker by itself.
            if (step == 0)
            {
                yield return Do(LeadThroughDialogs(intoBook: true));
            }
        }
        yield return Do(GlideTo(magicPumpkin.Position.X));
        if (Progress == Ride)
        {
            yield return Do(TakeRide());
        }
        // Progress is read again here, so a ride that has just been finished leads on to the
        // celebration in the same run.
        if (Progress == Celebration)
        {
            yield return Do(Celebrate(Celebration, 0.5f));
        }
    }

    /// <summary>
    /// Hands both characters over from the quest to the area, unlocked, so that the player can keep
    /// playing with them.
    /// </summary>
    protected override void Reward()
    {
        foreach (var character in new DraggableObject[] { tutorHuman, tutorAnimal })
        {
            Unlock(character);
            QuestArea.AddChild(character);
        }
        LeaveGift(tutorRewardSpot);
    }

    protected override void Restore()
    {
        tutorHuman.Mind.DisableForceHideMind();
        tutorAnimal.Mind.DisableForceHideMind();
        oldTreeIdleSpot.SwitchControlSpotMode(ControlSpotMode.Normal);
        forestRewardSpot.Object.SetActive(true);
    }

    /// <summary>Gives the player the sticker even if the game was closed right after it was found.</summary>
    private void EnsureSticker()
    {
        if (Progress > 0)
        {
            // Progress above 0 means that the search for the sticker is finished, whether or not
            // its dialogs were seen.
            tutorStickerSecretSpot.stickerData.Record.IsDiscovered = true;
        }
    }

    /// <summary>Shows where to use the magnifying glass, until it has found the secret.</summary>
    private IEnumerator<Wait> Seek(int step)
    {
        var spot = SecretSpots[step];
        spot.Object.SetActive(true);
        // Only X and Y come from the spot. The hint keeps its own Z, and with it its depth in the
        // scene.
        tutorMagnifyingGlassHint.Position = spot.Position with { Z = tutorMagnifyingGlassHint.Position.Z };
        if (!spot.IsSpawned)
        {
            Finish(step); // it was found before
        }
        while (Progress == step)
        {
            // The glass may stay in a person's hand, as that is where the search starts.
            KeepInReach(tutorMagnifyingGlass, static holder => holder.Owner is Human);
            bool isOnWay = Hand.Carry(tutorMagnifyingGlass, spot.Position, QuestPointer.FromRight, interval: 5);
            // The hint disappears while the player holds the glass, and whenever the hand isn't on
            // its way to the spot.
            tutorMagnifyingGlassHint.SetActive(isOnWay && !tutorMagnifyingGlass.IsTouching);
            yield return Wait.Step;
        }
        // The discovery can come in the middle of a gesture, so hand and hint are both cleared
        // here.
        Hand.Hide();
        tutorMagnifyingGlassHint.SetActive(false);
    }
}

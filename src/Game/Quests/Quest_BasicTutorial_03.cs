/*
 * Leads through twelve steps, stored as Progress and read as Next. SetupQuest gathers the tools
 * and connects the events that finish most of the care and search steps. CreateQuestRoutine waits
 * for the player to arrive, lets SetScene arrange everything for the current step, and then runs
 * the lessons in order, each only if Next has reached it. The menu, the sun and moon and the gate
 * are locked between lessons, so a lesson unlocks what it needs. Restore makes available again
 * what SetupQuest and the lessons took away.
 */
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// In front of the palace, the player heals, feeds and brushes a fawn and makes it night for her. Then the player hatches an egg, finds a
/// key, stores both finds in the dock, and opens the gate.
/// </summary>
public sealed partial class Quest_BasicTutorial_03 : GuidedQuest
{
    private const float Pause = 2.5f;

    /// <summary>
    /// The values are the numbers in Progress, and the code compares them with &lt; and &gt;, so
    /// the order matters. A new step also needs its place in the list of lessons. Done isn't a
    /// lesson: its value, 12, is the number of steps before it.
    /// </summary>
    private enum Step
    {
        Arrive,
        Heal,
        Feed,
        Brush,
        Night,
        Farewell,
        Hatch,
        FindKey,
        StoreKey,
        StoreAnimal,
        OpenGate,
        Celebrate,
        Done,
    }

    [Required] public Animal_Tutor tutorAnimal = null!;
    [Required] public BlockArea tutorAnimalBlockArea = null!;
    [Required] public Item tutorItem = null!;

    /// <summary>Marks the place to which the magnifying glass has to be carried.</summary>
    [Required] public SceneObject tutorMagnifyingGlassHint = null!;
    [Required] public SecretSpot tutorKeySecretSpot = null!;
    [Required] public SceneObject tutorSummonFoodPoint = null!;
    [Required] public SceneObject tutorSummonEggPoint = null!;
    [Required] public SunMoon sunMoon = null!;
    [Required] public Door_Swing courtGate = null!;

    // Unavailable until the quest is completed.
    [Required] public TouchItem courtBridgeLeftLightUiItem = null!;
    [Required] public TouchItem courtBridgeRightLightUiItem = null!;
    [Required] public WarpGate courtWarpGate = null!;
    [Required] public SecretSpot courtBridgeFrontSecretSpot = null!;
    [Required] public SecretSpot courtBridgeBackSecretSpot = null!;
    [Required] public SecretSpot courtBadgeSecretSpot = null!;
    [Required] public RewardSpot sideCourtRewardSpot = null!;
    [Required] public KeepSpot miniCaveKeepSpot = null!;

    public ParticleEffect? moonMagicEffect;
    public Sound? moonMagicShotSound;
    public ParticleEffect? warpMagicEffect;
    public Sound? warpMagicShotSound;

    public ItemData tutorSummonFoodData = new();
    public ItemData tutorSummonEggData = new();
    public ItemData tutorMagnifyingGlassData = new();
    public ItemData tutorInjectionNeedlesData = new();
    public ItemData tutorPetBrushData = new();
    public ItemData tutorCombData = new();

    /// <summary>
    /// Filled by SetupQuest in a fixed order: glass, needle, brush, comb. The properties below rely
    /// on these indexes, and PutToolsBack uses them as places in the dock.
    /// </summary>
    private Item[] tools = [];

    protected override int StepCount => (int)Step.Done;

    private Step Next => (Step)Progress;

    private Item Glass => tools[0];
    private Item Needle => tools[1];
    private Item Brush => tools[2];

    protected override void SetupQuest()
    {
        tutorItem.Object.SetParent(QuestArea.DraggableObjectParent);
        tutorItem.Init();
        tools = [.. new[] { tutorMagnifyingGlassData, tutorInjectionNeedlesData, tutorPetBrushData, tutorCombData }.Select(FindTool)];
        // Undone by Restore.
        SetOthersAvailable(false);
        tutorAnimal.tutorEvents.OnHealComplete.Add(_ => Finish(Step.Heal));
        // This and the next two events need the matching want, which the lessons keep alive with
        // RestoreWant.
        tutorAnimal.tutorEvents.OnEatWhileWanted.Add(_ => Finish(Step.Feed));
        tutorAnimal.tutorEvents.OnBrushCompleteWhileWanted.Add(_ => Finish(Step.Brush));
        tutorAnimal.tutorEvents.OnNightWhileWanted.Add(_ => Finish(Step.Night));
        tutorKeySecretSpot.OnDiscovery.Add(_ => Finish(Step.FindKey));
    }

    protected override void CleanupQuest()
    {
        tutorMagnifyingGlassHint.SetActive(false);
        tutorKeySecretSpot.Object.SetActive(false);
    }

    protected override IEnumerator<Wait> CreateQuestRoutine()
    {
        // Waits until the player has scrolled to the palace or beyond it. A quest resumed at a
        // later step doesn't wait.
        yield return Wait.Until(() => Next > Step.Arrive || Play.GetScreenSection() >= targetAreaSection);
        Finish(Step.Arrive);
        // Not earlier, as the player has to scroll to get here.
        LockScrolling();
        yield return Do(CloseMenu());
        PutToolsBack();
        // Has to come before the lessons, because it may set Next back to Hatch.
        yield return Do(SetScene());
        (Step Step, Func<IEnumerator<Wait>> Lesson)[] lessons =
        [
            (Step.Heal, Heal), (Step.Feed, Feed), (Step.Brush, BrushFawn), (Step.Night, MakeNight), (Step.Farewell, SayGoodbye),
            (Step.Hatch, HatchEgg), (Step.FindKey, FindKey), (Step.StoreKey, StoreKey), (Step.StoreAnimal, StoreAnimal),
            (Step.OpenGate, OpenGate), (Step.Celebrate, () => Celebrate((int)Step.Celebrate, Pause)),
        ];
        // Next is read anew for each entry. Starting at Brush, the loop passes over Heal and Feed
        // and runs BrushFawn, which ends with Next at Night, the following entry. One pass is
        // enough because the list is in the order of the enum.
        foreach (var (step, lesson) in lessons)
        {
            if (Next == step)
            {
                yield return Do(lesson());
            }
        }
    }

    protected override void Reward()
    {
        // Both finds are put into the dock again, in case the player has taken them out since, and
        // are then released from the quest.
        PutIntoDock(hatchedAnimal!, 0);
        PutIntoDock(tutorItem, 0);
        Unlock(hatchedAnimal!);
        Unlock(tutorItem);
        Dock.MemoAnimalBoxes();
        Dock.AddRecycleItem(tutorItem);
        if (GameData.IsTimeReached(GameConfig.DailyReward.TimeKey))
        {
            Play.dailyRewardDialog?.Show(playAnimate: true);
        }
    }

    protected override void Restore()
    {
        // The quest may end before an egg has hatched.
        hatchedAnimal?.Mind.DisableForceHideMind();
        SetOthersAvailable(true);
        sunMoon.Unlock();
        courtGate.Unlock();
    }

    private void Finish(Step step) => Finish((int)step);

    /// <summary>Prepares the scene for the next step, as the game may have been closed before it.</summary>
    private IEnumerator<Wait> SetScene()
    {
        // Comes first, as everything below depends on Next. Resumed at StoreKey without an animal,
        // the quest returns from 8 to 6. After hatching, FindKey ends at once if its spot is
        // already used up, and storing goes on.
        if (Next > Step.Hatch && !hatchedAnimal.Exists())
        {
            GoBackTo((int)Step.Hatch); // the hatched animal isn't saved
        }
        bool isFawnHere = Next <= Step.Farewell;
        tutorAnimal.Object.SetActive(isFawnHere);
        tutorAnimalBlockArea.Object.SetActive(isFawnHere);
        if (isFawnHere)
        {
            tutorAnimal.FixedMode();
        }
        // The other lessons restore the fawn's wants themselves, but she should look sick from the
        // start.
        if (Next == Step.Heal)
        {
            tutorAnimal.Ailments.Set(CharacterStatus.Sick);
        }
        // The key appears once FindKey is finished, and is fixed until it is to be stored.
        tutorItem.Object.SetActive(Next > Step.FindKey);
        if (Next > Step.FindKey)
        {
            tutorItem.FixedMode();
        }
        // Unlocked to set its state, then locked so that the player can't open it before OpenGate.
        // It stands open only if that step is already done.
        courtGate.Unlock();
        courtGate.SetDoorState(Next > Step.OpenGate, playAnimate: false);
        courtGate.Lock();
        // OpenGate turns to day and glides to the gate itself. Before it, the steps up to Night
        // take place by day, and those from Farewell to StoreAnimal by night.
        if (Next < Step.OpenGate)
        {
            yield return Do(TurnTo(Next > Step.Night ? DayNightCycle.Night : DayNightCycle.Day));
            yield return Do(GlideTo(tutorAnimal.Position.X, pace: 0.005f, maxSeconds: 5));
        }
    }

    /// <summary>Switches between day and night. Tries repeatedly, as that isn't possible right after an area was shown.</summary>
    private IEnumerator<Wait> TurnTo(DayNightCycle cycle)
    {
        sunMoon.Unlock();
        while (GameData.World.Cycle != cycle)
        {
            sunMoon.SwitchTimeCycle(cycle, playAnimate: true);
            yield return Wait.Step;
        }
        // Locked even if the cycle was right from the start, so callers can rely on it.
        sunMoon.Lock();
    }

    /// <summary>
    /// SetupQuest calls this with false and Restore with true, so anything added here is both taken
    /// away and given back.
    /// </summary>
    private void SetOthersAvailable(bool isAvailable)
    {
        courtBridgeLeftLightUiItem.Enabled = isAvailable;
        courtBridgeRightLightUiItem.Enabled = isAvailable;
        courtWarpGate.uiItem.Enabled = isAvailable;
        courtBridgeFrontSecretSpot.Object.SetActive(isAvailable);
        courtBridgeBackSecretSpot.Object.SetActive(isAvailable);
        courtBadgeSecretSpot.Object.SetActive(isAvailable);
        sideCourtRewardSpot.Object.SetActive(isAvailable);
        miniCaveKeepSpot.SwitchControlSpotMode(isAvailable ? ControlSpotMode.Normal : ControlSpotMode.Lock);
    }

    /// <summary>Finds the player's own tool in the dock or in the area, or creates a new one.</summary>
    private Item FindTool(ItemData data) =>
        Dock.ChildItemBoxes.Select(static box => box.CollectItem).Concat(QuestArea.ChildObjects.OfType<Item>())
            .FirstOrDefault(item => item?.data.ToItemData() == data)
        ?? Spawn(data, default);

    /// <summary>
    /// Gives each tool the place of its index, from the glass at 0 to the comb at 3, and scrolls to
    /// the start, where the next lesson expects them.
    /// </summary>
    private void PutToolsBack()
    {
        for (int i = 0; i < tools.Length; i++)
        {
            PutIntoDock(tools[i], i);
        }
        Dock.SetItemDockScrollSection(0);
    }

    /// <summary>Closes the menu, takes the tools from the player's fingers, and puts them back for the next step.</summary>
    private IEnumerator<Wait> TidyUp()
    {
        Hand.Hide();
        // Released before the dock closes and the tools move, or a tool could still be held while
        // it is put back.
        Array.ForEach(tools, static tool => tool.ResetTouch());
        yield return Do(CloseMenu());
        yield return Wait.Seconds(Pause);
        PutToolsBack();
        yield return Wait.Seconds(Pause);
    }
}

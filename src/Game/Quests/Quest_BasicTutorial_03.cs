using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// A sick fawn before the palace. Whoever has healed, fed and brushed her and has given her the night gets an egg as thanks, finds a key,
/// puts both away, and opens the gate.
/// </summary>
public sealed partial class Quest_BasicTutorial_03 : GuidedQuest
{
    private const float LookBack = 2.5f;

    /// <summary>So long a child may stand still before it is shown that the room goes on.</summary>
    private const float Patience = 12;

    private enum Step
    {
        Come,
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

    /// <summary>Behind the hand while it pulls the room towards the fawn.</summary>
    [Required] public TouchItem wayOn = null!;
    [Required] public Animal_Tutor tutorAnimal = null!;
    [Required] public BlockArea tutorAnimalBlockArea = null!;
    [Required] public Item tutorItem = null!;

    /// <summary>Marks the place to which the magnifying glass belongs.</summary>
    [Required] public SceneObject tutorMagnifyingGlassHint = null!;
    [Required] public SecretSpot tutorKeySecretSpot = null!;
    [Required] public SceneObject tutorSummonFoodPoint = null!;
    [Required] public SceneObject tutorSummonEggPoint = null!;
    [Required] public SunMoon sunMoon = null!;
    [Required] public Door_Swing courtGate = null!;

    /// <summary>All this has to wait until the quest is done.</summary>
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

    private Item[] tools = [];
    private float rest;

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
        SetRestInReach(false);
        LetPull(wayOn);
        tutorAnimal.tutorEvents.OnHealComplete.Add(_ => Finish(Step.Heal));
        tutorAnimal.tutorEvents.OnEatWhileWanted.Add(_ => Finish(Step.Feed));
        tutorAnimal.tutorEvents.OnBrushCompleteWhileWanted.Add(_ => Finish(Step.Brush));
        tutorAnimal.tutorEvents.OnNightWhileWanted.Add(_ => Finish(Step.Night));
        tutorKeySecretSpot.OnDiscovery.Add(_ => Finish(Step.FindKey));
    }

    protected override void CleanupQuest()
    {
        wayOn.Object.SetActive(false);
        tutorMagnifyingGlassHint.SetActive(false);
        tutorKeySecretSpot.Object.SetActive(false);
    }

    protected override IEnumerator<Wait> CreateQuestRoutine()
    {
        while (Next == Step.Come)
        {
            if (Play.GetScreenSection() >= targetAreaSection)
            {
                Finish(Step.Come);
            }
            else
            {
                LeadOn();
            }
            yield return Wait.Step;
        }
        HoldScreen();
        yield return Do(CloseMenu());
        PutToolsBack();
        yield return Do(SetScene());
        (Step Step, Func<IEnumerator<Wait>> Lesson)[] lessons =
        [
            (Step.Heal, Heal), (Step.Feed, Feed), (Step.Brush, BrushHer), (Step.Night, GiveNight), (Step.Farewell, SayGoodbye),
            (Step.Hatch, HatchEgg), (Step.FindKey, FindKey), (Step.StoreKey, StoreKey), (Step.StoreAnimal, StoreAnimal),
            (Step.OpenGate, OpenGate), (Step.Celebrate, () => Celebrate((int)Step.Celebrate, LookBack)),
        ];
        foreach (var (step, lesson) in lessons)
        {
            if (Next == step)
            {
                yield return Do(lesson());
            }
        }
    }

    /// <summary>The fawn is farther on. If no finger moves for long, the hand pulls the room that way.</summary>
    private void LeadOn()
    {
        rest = Stage.Fingers.Present.Count > 0 ? 0 : rest + FrameClock.StepTime;
        ShowPull(wayOn, isNeeded: rest > Patience && Play.UiMode == UiMode.Normal);
    }

    protected override void Reward()
    {
        PutIntoDock(hatchedAnimal!, 0);
        PutIntoDock(tutorItem, 0);
        Win(hatchedAnimal!);
        Win(tutorItem);
        Dock.MemoAnimalBoxes();
        Dock.AddRecycleItem(tutorItem);
        if (GameData.IsTimeReached(GameConfig.DailyReward.TimeKey))
        {
            Play.dailyRewardDialog?.Show(playAnimate: true);
        }
    }

    protected override void Restore()
    {
        hatchedAnimal?.Mind.DisableForceHideMind();
        SetRestInReach(true);
        sunMoon.Unlock();
        courtGate.Unlock();
    }

    private void Finish(Step step) => Finish((int)step);

    /// <summary>Everything is as the next step needs it, also when the game was closed meanwhile.</summary>
    private IEnumerator<Wait> SetScene()
    {
        if (Next > Step.Hatch && !hatchedAnimal.Exists())
        {
            GoBackTo((int)Step.Hatch); // it was only known as long as the game was open
        }
        bool isFawnHere = Next <= Step.Farewell;
        tutorAnimal.Object.SetActive(isFawnHere);
        tutorAnimalBlockArea.Object.SetActive(isFawnHere);
        if (isFawnHere)
        {
            tutorAnimal.FixedMode();
        }
        if (Next == Step.Heal)
        {
            tutorAnimal.Ailments.Set(CharacterStatus.Sick);
        }
        tutorItem.Object.SetActive(Next > Step.FindKey);
        if (Next > Step.FindKey)
        {
            tutorItem.FixedMode();
        }
        courtGate.Unlock();
        courtGate.SetDoorState(Next > Step.OpenGate, playAnimate: false);
        courtGate.Lock();
        if (Next < Step.OpenGate)
        {
            yield return Do(TurnTo(Next > Step.Night ? DayNightCycle.Night : DayNightCycle.Day));
            yield return Do(GlideTo(tutorAnimal.Position.X, pace: 0.005f, most: 5));
        }
    }

    /// <summary>Just after an area has come into view nobody can turn the day: asks until it is done.</summary>
    private IEnumerator<Wait> TurnTo(DayNightCycle cycle)
    {
        sunMoon.Unlock();
        while (GameData.World.Cycle != cycle)
        {
            sunMoon.SwitchTimeCycle(cycle, playAnimate: true);
            yield return Wait.Step;
        }
        sunMoon.Lock();
    }

    private void SetRestInReach(bool isInReach)
    {
        courtBridgeLeftLightUiItem.Enabled = isInReach;
        courtBridgeRightLightUiItem.Enabled = isInReach;
        courtWarpGate.uiItem.Enabled = isInReach;
        courtBridgeFrontSecretSpot.Object.SetActive(isInReach);
        courtBridgeBackSecretSpot.Object.SetActive(isInReach);
        courtBadgeSecretSpot.Object.SetActive(isInReach);
        sideCourtRewardSpot.Object.SetActive(isInReach);
        miniCaveKeepSpot.SwitchControlSpotMode(isInReach ? ControlSpotMode.Normal : ControlSpotMode.Lock);
    }

    /// <summary>The player's own tool, wherever it is; a new one, if it is gone.</summary>
    private Item FindTool(ItemData data) =>
        Dock.ChildItemBoxes.Select(static box => box.CollectItem).Concat(QuestArea.ChildObjects.OfType<Item>())
            .FirstOrDefault(item => item?.data.ToItemData() == data)
        ?? Spawn(data, default);

    private void PutToolsBack()
    {
        for (int i = 0; i < tools.Length; i++)
        {
            PutIntoDock(tools[i], i);
        }
        Dock.SetItemDockScrollSection(0);
    }

    /// <summary>Lets the menu close, and puts the tools back for the next lesson.</summary>
    private IEnumerator<Wait> TidyUp()
    {
        Hand.Hide();
        yield return Do(CloseMenu());
        yield return Wait.Seconds(LookBack);
        PutToolsBack();
        yield return Wait.Seconds(LookBack);
    }
}

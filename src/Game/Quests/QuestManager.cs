using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// A tutorial in which a hand shows what to do. It runs while its area is open and the required quests are completed. It can be interrupted
/// at any time, and continues at the first unfinished step.
/// </summary>
public abstract partial class QuestManager : AreaObject
{
    public QuestId quest;

    /// <summary>Quests that have to be completed first.</summary>
    public List<QuestId> requireQuests = [];

    /// <summary>The hand that shows what to do.</summary>
    [Required] public Animator pointer = null!;

    /// <summary>The ring around the place to which the hand points.</summary>
    public ParticleEffect? pointerRing;

    /// <summary>The dotted trail of the moving hand.</summary>
    public ParticleEffect? pointerTrail;

    private bool isQuestRunning;
    private bool isQuestStarted;

    /// <summary>Number of completed steps.</summary>
    protected int Progress
    {
        get => Record.Progress;
        private set => Record.Progress = value;
    }

    protected Area QuestArea { get; private set; } = null!;
    protected QuestPointer Hand { get; private set; } = null!;

    private GameData.QuestData Record => GameData.Quests[(int)quest];

    protected abstract int StepCount { get; }

    /// <summary>Prepares everything that the quest needs. Called once per session, before its first step.</summary>
    protected virtual void SetupQuest()
    {
    }

    /// <summary>Runs all steps, starting at the first unfinished one.</summary>
    protected abstract IEnumerator<Wait> CreateQuestRoutine();

    /// <summary>Cleans up after an interrupted step.</summary>
    protected virtual void CleanupQuest()
    {
    }

    /// <summary>Gives the player the reward. Called once, when the quest is completed.</summary>
    protected virtual void Reward()
    {
    }

    /// <summary>Makes everything available again that the quest has locked or hidden.</summary>
    protected virtual void Restore()
    {
    }

    /// <summary>Completes a step. Does nothing if that isn't the current step.</summary>
    protected void Finish(int step)
    {
        if (Progress == step)
        {
            Progress++;
            GameData.SaveSoon();
        }
    }

    /// <summary>Returns to an earlier step, because its result was lost.</summary>
    protected void GoBackTo(int step) => Progress = Math.Min(Progress, step);

    /// <summary>Runs a routine and waits until it ends.</summary>
    protected Wait Do(IEnumerator<Wait> steps)
    {
        var routine = StartRoutine(steps);
        return Wait.Until(() => !routine.IsRunning);
    }

    protected override void OnObjectAwake()
    {
        QuestArea = GetAreaParent()!;
        Hand = new(this);
        Hand.Hide();
        WhileListening(GameEvent.UpdateQuest, RefreshQuest);
        WhileListening(GameEvent.UnlockArea, RefreshQuest);
        WhileListening(GameEvent.LockArea, RefreshQuest);
    }

    protected override void OnObjectEnable() => RefreshQuest();

    protected override void OnObjectDisable() => StopQuest();

    private void RefreshQuest()
    {
        if (Record.IsCompleted)
        {
            Object.Destroy();
        }
        else if (QuestArea.IsLocked() || !requireQuests.TrueForAll(static required => GameData.Quests[(int)required].IsCompleted))
        {
            StopQuest();
        }
        else if (!isQuestRunning)
        {
            isQuestRunning = true;
            StartRoutine(Run());
        }
    }

    private void StopQuest()
    {
        if (isQuestRunning)
        {
            isQuestRunning = false;
            StopRoutines();
            Hand.Hide();
            CleanupQuest();
            ReleaseScreen();
        }
    }

    private IEnumerator<Wait> Run()
    {
        if (!isQuestStarted)
        {
            if (!Record.IsActived)
            {
                Record.IsActived = true;
                Statistics.Count("Quest_Activated", ("Quest", quest));
            }
            SetupQuest();
            isQuestStarted = true;
        }
        yield return Do(CreateQuestRoutine());
        bool isDone = Progress >= StepCount;
        if (isDone && !Record.IsCompleted)
        {
            Record.IsCompleted = true;
            Statistics.Count("Quest_Completed", ("Quest", quest));
            Reward();
            GameData.SaveSoon();
        }
        Hand.Hide();
        Restore(); // even if the quest couldn't be completed: nothing stays locked

        // Before the event: it starts the next quest, which may lock the screen for itself.
        ReleaseScreen();
        if (isDone)
        {
            GameManager.TriggerEvent(GameEvent.UpdateQuest);
        }
    }
}

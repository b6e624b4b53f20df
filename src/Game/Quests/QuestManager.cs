using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// Somebody shows a child the way, without a word. A quest runs while its area is open and the quests before it are done. It can be
/// left at any moment: next time it goes on at the first step that is still to be done.
/// </summary>
public abstract partial class QuestManager : AreaObject
{
    public QuestId quest;

    /// <summary>These have to be done before it begins.</summary>
    public List<QuestId> requireQuests = [];

    /// <summary>The hand that shows what to do.</summary>
    [Required] public Animator pointer = null!;

    /// <summary>Draws eyes to what the hand is about.</summary>
    public ParticleEffect? pointerRing;

    /// <summary>The dots that the hand leaves on its way.</summary>
    public ParticleEffect? pointerTrail;

    private bool isQuestRunning;
    private bool isQuestStarted;

    /// <summary>The steps that are done.</summary>
    protected int Progress
    {
        get => Record.Progress;
        private set => Record.Progress = value;
    }

    protected Area QuestArea { get; private set; } = null!;
    protected QuestPointer Hand { get; private set; } = null!;

    private GameData.QuestData Record => GameData.Quests[(int)quest];

    /// <summary>So many steps it has.</summary>
    protected abstract int StepCount { get; }

    /// <summary>A lesson is heard over everything else.</summary>
    /// <summary>Finds what it is about, and puts everything into its place. It runs once while the game is open.</summary>
    protected virtual void SetupQuest()
    {
    }

    /// <summary>All steps, from the first one that is still to be done.</summary>
    protected abstract IEnumerator<Wait> CreateQuestRoutine();

    /// <summary>Ends what a step had begun.</summary>
    protected virtual void CleanupQuest()
    {
    }

    /// <summary>What the player wins, once.</summary>
    protected virtual void Reward()
    {
    }

    /// <summary>Gives back all that it had taken out of reach.</summary>
    protected virtual void Restore()
    {
    }

    /// <summary>A step is done. One that is done already, or isn't due yet, changes nothing.</summary>
    protected void Finish(int step)
    {
        if (Progress == step)
        {
            Progress++;
            GameData.SaveSoon();
        }
    }

    /// <summary>What had been reached is gone: goes on from an earlier step.</summary>
    protected void GoBackTo(int step) => Progress = Math.Min(Progress, step);

    /// <summary>Goes on when these steps are over.</summary>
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
        else if (QuestArea.IsLocked() || !requireQuests.TrueForAll(static before => GameData.Quests[(int)before].IsCompleted))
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
        Restore(); // also if it could not go on: nothing stays locked

        // First, because the next quest begins at once, and takes the screen for itself.
        ReleaseScreen();
        if (isDone)
        {
            GameManager.TriggerEvent(GameEvent.UpdateQuest);
        }
    }
}

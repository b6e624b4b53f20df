using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Shows how to scroll the area for the first time. Scrolling is blocked until the hint appears.</summary>
public sealed class Quest_BasicTutorial_02 : ScrollQuest
{
    protected override IEnumerator<Wait> CreateQuestRoutine()
    {
        LockScrolling();
        yield return Do(CloseMenu());
        yield return Wait.Seconds(2.5f);
        yield return UntilGiftDialogCloses();
        UnlockScrolling();
        if (Progress == 0)
        {
            yield return Do(ShowHint(Here, 5));
            Finish(0);
        }
    }
}

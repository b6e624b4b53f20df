using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Shows how to scroll inside the palace, unless the player has already done so.</summary>
public sealed class Quest_BasicTutorial_05 : ScrollQuest
{
    protected override IEnumerator<Wait> CreateQuestRoutine()
    {
        float start = Here;
        UnlockScrolling();
        yield return Do(CloseMenu());
        if (Progress == 0)
        {
            yield return Wait.Seconds(5);
            yield return UntilGiftDialogCloses();
            yield return Do(ShowHint(start));
            Finish(0);
        }
    }
}

using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Shows that the palace goes on, too, but only to who doesn't look around by himself.</summary>
public sealed class Quest_BasicTutorial_05 : ScrollQuest
{
    protected override IEnumerator<Wait> CreateQuestRoutine()
    {
        float start = Here;
        AllowScrolling();
        yield return Do(CloseMenu());
        if (Progress == 0)
        {
            yield return Wait.Seconds(5);
            yield return UntilPresentIsOpened();
            yield return Do(ShowHint(start));
            Finish(0);
        }
    }
}

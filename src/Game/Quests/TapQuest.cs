using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Shows one thing to tap. The hand is hidden while the menu is open.</summary>
public abstract class TapQuest : QuestManager
{
    protected override int StepCount => 1;

    /// <summary>Whether the player has done what the quest shows.</summary>
    protected abstract bool IsDone { get; }

    /// <summary>Where the hand currently taps, and from which side.</summary>
    protected abstract (Vector3 Place, Vector2 Side) Hint { get; }

    /// <summary>Puts the thing to tap into its initial state.</summary>
    protected virtual void Prepare()
    {
    }

    /// <summary>Whether there is currently something to tap.</summary>
    protected virtual bool IsDue() => true;

    protected override IEnumerator<Wait> CreateQuestRoutine()
    {
        Prepare();
        while (Progress == 0)
        {
            if (IsDone)
            {
                Finish(0);
            }
            else if (IsDue() && Play.UiMode == UiMode.Normal)
            {
                Hand.Tap(Hint.Place, Hint.Side);
            }
            else
            {
                Hand.Hide();
            }
            yield return Wait.Step;
        }
    }
}

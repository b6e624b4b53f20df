using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Shows a child one thing that answers a tap. While the menu is open, the hand rests.</summary>
public abstract class TapQuest : QuestManager
{
    protected override int StepCount => 1;

    /// <summary>What the child is to do is done.</summary>
    protected abstract bool IsDone { get; }

    /// <summary>Where the hand taps now, and from which side.</summary>
    protected abstract (Vector3 Place, Vector2 Side) Hint { get; }

    /// <summary>Brings what is to be tapped to its beginning.</summary>
    protected virtual void Prepare()
    {
    }

    /// <summary>Whether there is something to be tapped just now.</summary>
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
            else if (IsDue() && Play.UiMode == UiMode.Normal && !IsUnderMenuButton(Hint.Place))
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

    /// <summary>Who taps there opens the menu.</summary>
    private static bool IsUnderMenuButton(Vector3 place) =>
        (Play.openMenuButton as UiButton)?.uiItem.area.Contains(place.AsVector2()) == true;
}

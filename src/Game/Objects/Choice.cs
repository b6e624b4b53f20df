using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// One of a list is shown: a flag's picture, the inside of a wardrobe, the channel of a radio. Before its owner calls Begin, a choice
/// only becomes the first one; locked, it stays.
/// </summary>
public sealed class Choice
{
    private int count;
    private int? early;
    private bool? earlyLock;
    private Action<int>? show;

    /// <summary>Raised with the place in the list, also when it was shown before.</summary>
    public Event<int> OnChoose { get; } = new();

    public int Index { get; private set; }

    public bool IsLocked { get; private set; }

    /// <param name="show">Shows the one at this place, and nothing else of the list.</param>
    public void Begin(int count, Action<int> show, int starter, bool isLocked = false)
    {
        (this.count, this.show) = (count, show);
        Choose(early ?? starter);
        IsLocked = earlyLock ?? isLocked;
    }

    /// <summary>A place that isn't in the list is the first.</summary>
    public void Choose(int index)
    {
        if (show is null)
        {
            early = index;
        }
        else if (!IsLocked)
        {
            Index = index >= 0 && index < count ? index : 0;
            show(Index);
            OnChoose.Raise(Index);
        }
    }

    /// <summary>The next one, and after the last the first.</summary>
    public void Next() => Choose(Index + 1);

    /// <summary>The one before, and before the first the last.</summary>
    public void Previous() => Choose(Index > 0 ? Index - 1 : count - 1);

    public void Lock() => SetLocked(true);

    public void Unlock() => SetLocked(false);

    /// <summary>Of these things only one is there.</summary>
    public static void ShowOnly(List<SceneObject?> things, int index)
    {
        things.ForEach(thing => thing?.SetActive(false));
        things[index]?.SetActive(true);
    }

    private void SetLocked(bool locked)
    {
        earlyLock = locked;
        IsLocked = show is not null && locked;
    }
}

using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// Selects which entry of a list is shown: the picture of a flag, the inside of a wardrobe, the channel of a radio. A choice or lock
/// made before Begin takes effect then.
/// </summary>
public sealed class Choice
{
    private int count;
    private int? pendingIndex;
    private bool? pendingLock;
    private Action<int>? show;

    /// <summary>Raised with the index, even if that entry was already shown.</summary>
    public Event<int> OnChoose { get; } = new();

    public int Index { get; private set; }

    public bool IsLocked { get; private set; }

    /// <param name="show">Shows the entry at this index and hides the others.</param>
    public void Begin(int count, Action<int> show, int starter, bool isLocked = false)
    {
        (this.count, this.show) = (count, show);
        Choose(pendingIndex ?? starter);
        IsLocked = pendingLock ?? isLocked;
    }

    /// <summary>Selects an entry; an index outside the list selects the first one.</summary>
    public void Choose(int index)
    {
        if (show is null)
        {
            pendingIndex = index;
        }
        else if (!IsLocked)
        {
            Index = index >= 0 && index < count ? index : 0;
            show(Index);
            OnChoose.Raise(Index);
        }
    }

    /// <summary>Selects the next entry, and the first one after the last.</summary>
    public void Next() => Choose(Index + 1);

    /// <summary>Selects the previous entry, and the last one before the first.</summary>
    public void Previous() => Choose(Index > 0 ? Index - 1 : count - 1);

    public void Lock() => SetLocked(true);

    public void Unlock() => SetLocked(false);

    /// <summary>Shows one of these objects and hides the others.</summary>
    public static void ShowOnly(List<SceneObject?> things, int index)
    {
        things.ForEach(thing => thing?.SetActive(false));
        things[index]?.SetActive(true);
    }

    private void SetLocked(bool locked)
    {
        pendingLock = locked;
        IsLocked = show is not null && locked;
    }
}

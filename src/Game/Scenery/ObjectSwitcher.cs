using Marigold.Engine;

namespace Marigold.Game;

public enum SwitchMode
{
    /// <summary>One button for the next object.</summary>
    Single,
    NextPrevious,
}

/// <summary>Shows one of several objects, such as the recipes on a board, and another one with each tap.</summary>
public sealed class ObjectSwitcher : EnvironmentObject
{
    public SwitchMode switchMode;
    public TouchItem? singleUiItem;
    public TouchItem? nextUiItem;
    public TouchItem? previousUiItem;

    /// <summary>Arrows that are visible only while there is a next or a previous object.</summary>
    public SceneObject? nextObject;
    public SceneObject? previousObject;
    [Required] public List<SceneObject?> targetObjects = [];

    /// <summary>Whether the first object follows the last one.</summary>
    public bool infinityLoop;
    public int starterObjectIndex;
    public bool starterLockState;

    private readonly Choice choice = new();

    /// <summary>Raised with the index of the object.</summary>
    public Event<int> OnSwitchObject => choice.OnChoose;

    public int CurrentIndex => choice.Index;
    public bool IsLocked => choice.IsLocked;

    private bool HasNext => infinityLoop || choice.Index < targetObjects.Count - 1;
    private bool HasPrevious => infinityLoop || choice.Index > 0;

    public void SetObject(int index) => choice.Choose(index);

    public void Lock() => choice.Lock();

    public void Unlock() => choice.Unlock();

    protected override void OnObjectAwake()
    {
        choice.Begin(targetObjects.Count, Show, starterObjectIndex, starterLockState);
        if (switchMode == SwitchMode.Single)
        {
            WhileEnabled(singleUiItem!.Clicked, choice.Next);
        }
        else
        {
            WhileEnabled(nextUiItem!.Clicked, choice.Next);
            WhileEnabled(previousUiItem!.Clicked, choice.Previous);
        }
    }

    private void Show(int index)
    {
        Choice.ShowOnly(targetObjects, index);
        if (switchMode == SwitchMode.NextPrevious)
        {
            nextUiItem!.Enabled = HasNext;
            previousUiItem!.Enabled = HasPrevious;
            nextObject?.SetActive(HasNext);
            previousObject?.SetActive(HasPrevious);
        }
    }
}

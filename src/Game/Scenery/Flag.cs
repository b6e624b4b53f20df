using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A flag that shows the next of its pictures with each tap.</summary>
public sealed class Flag : EnvironmentObject
{
    [OwnPart] public TouchItem uiItem = null!;
    [OwnPart] public Sprite flagSprite = null!;
    [Required] public List<Texture2dString> flagImages = [];
    public int starterFlagIndex;
    public bool starterLockState;

    private readonly Choice choice = new();

    /// <summary>Raised with the index of the picture.</summary>
    public Event<int> OnSwitchFlag => choice.OnChoose;

    public int CurrentIndex => choice.Index;
    public bool IsLocked => choice.IsLocked;

    public void Lock() => choice.Lock();

    public void Unlock() => choice.Unlock();

    protected override void OnObjectAwake()
    {
        choice.Begin(flagImages.Count, index => flagSprite.ShowPicture(flagImages[index].Name), starterFlagIndex, starterLockState);
        WhileEnabled(uiItem.Clicked, choice.Next);
    }
}

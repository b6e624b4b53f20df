using Marigold.Engine;

namespace Marigold.Game;

/// <summary>An item that is opened and closed by tapping, such as a book or a scroll. For a lantern, open means lit.</summary>
public abstract class OpenableItem : Item
{
    /// <summary>How the item looks and sounds while it is open.</summary>
    public Texture2dString? openedImage;
    public SceneObject? openedObject;
    public ParticleEffect? openedLoopEffect;
    public Sound? openedLoopSound;

    /// <summary>Whether the item is open at the start, and when it comes back after it was used up.</summary>
    public bool startsOpen;

    public bool IsOpened { get; private set; }

    protected override IEnumerable<Texture2dString?> AllImages => base.AllImages.Append(openedImage);

    protected SpecialLook OpenedLook => new(openedObject, openedLoopEffect, openedLoopSound, openedImage);

    /// <summary>Whether a tap opens or closes the item in its current state.</summary>
    protected abstract bool OpensOnTap { get; }

    /// <summary>Whether the item closes when it is picked up or put down.</summary>
    protected virtual bool ClosesWhenMoved => true;

    /// <summary>Opens or closes the item, unless another one stands on it.</summary>
    public virtual void SetOpened(bool opened, bool playAnimate)
    {
        if (!IsStackParent)
        {
            IsOpened = opened;
            SetSpecialLook(OpenedLook, opened);
        }
    }

    public override void AddItemToStack(Item item, bool playAnimate)
    {
        if (VerifyStackItem(item))
        {
            CloseWhenMoved();
        }
        base.AddItemToStack(item, playAnimate);
    }

    protected override void InitItem()
    {
        base.InitItem();
        SetOpened(false, playAnimate: false);
    }

    protected override void OnObjectStart()
    {
        base.OnObjectStart();
        if (startsOpen)
        {
            SetOpened(true, playAnimate: false);
        }
    }

    protected override void OnObjectClick()
    {
        base.OnObjectClick();
        if (OpensOnTap && !IsRemoving)
        {
            SetOpened(!IsOpened, playAnimate: true);
        }
    }

    protected override void OnObjectDragStart()
    {
        CloseWhenMoved();
        base.OnObjectDragStart();
    }

    protected override void OnStateChanged(bool playAnimate)
    {
        base.OnStateChanged(playAnimate);
        CloseWhenMoved();
    }

    protected override void OnObjectRecycle() => SetOpened(startsOpen, playAnimate: false);

    /// <summary>Closes the item after it was moved. Subclasses can leave it open.</summary>
    protected virtual void CloseWhenMoved()
    {
        if (IsOpened && ClosesWhenMoved)
        {
            SetOpened(false, playAnimate: true);
        }
    }
}

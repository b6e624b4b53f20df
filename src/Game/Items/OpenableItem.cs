using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A tap opens it and the next one closes it: a book, a scroll, a lantern that is lit.</summary>
public abstract class OpenableItem : Item
{
    /// <summary>What is seen and heard of it while it is open.</summary>
    public Texture2dString? openedImage;
    public SceneObject? openedObject;
    public ParticleEffect? openedLoopEffect;
    public Sound? openedLoopSound;

    /// <summary>It is open at first, and when it comes back after it was used up.</summary>
    public bool startsOpen;

    public bool IsOpened { get; private set; }

    protected SpecialLook OpenedLook => new(openedObject, openedLoopEffect, openedLoopSound, openedImage);

    /// <summary>Whether it answers a tap where it is now.</summary>
    protected abstract bool AnswersTap { get; }

    /// <summary>Whoever takes it or puts it down closes it.</summary>
    protected virtual bool ClosesWhenMoved => true;

    /// <summary>Opens or closes it, unless something stands on it.</summary>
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
        if (AnswersTap && !IsRemoving)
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

    /// <summary>A kind can leave it open for a while.</summary>
    protected virtual void CloseWhenMoved()
    {
        if (IsOpened && ClosesWhenMoved)
        {
            SetOpened(false, playAnimate: true);
        }
    }
}

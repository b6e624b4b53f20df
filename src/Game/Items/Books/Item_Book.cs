using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A tap opens it and shuts it.</summary>
public class Item_Book : Item
{
    /// <summary>How it looks while it is open.</summary>
    public Texture2dString? openedImage;
    public SceneObject? openedObject;
    public ParticleEffect? openedLoopEffect;
    public Sound? openedLoopSound;

    /// <summary>So wide it is in a row of books.</summary>
    public float bookThickness = 20;
    public bool starterBookState;

    private SpecialLook? opened;

    public bool IsBookOpened { get; private set; }

    public virtual void SetBookState(bool isOpen, bool playAnimate)
    {
        if (!IsStackParent)
        {
            IsBookOpened = isOpen;
            SetSpecialLook(opened!, isOpen);
        }
    }

    /// <summary>Whoever carries it or puts it away shuts it first.</summary>
    protected virtual void CloseBook()
    {
        if (IsBookOpened)
        {
            SetBookState(false, playAnimate: true);
        }
    }

    protected override void InitItem()
    {
        base.InitItem();
        opened = new(openedObject, openedLoopEffect, openedLoopSound, openedImage);
        SetBookState(false, playAnimate: false);
    }

    protected override void OnObjectStart()
    {
        base.OnObjectStart();
        if (starterBookState)
        {
            SetBookState(true, playAnimate: false);
        }
    }

    protected override void OnStateChanged(bool playAnimate) => CloseBook();

    protected override void OnObjectDragStart()
    {
        CloseBook();
        base.OnObjectDragStart();
    }

    protected override void OnObjectClick()
    {
        base.OnObjectClick();
        if (State is ObjectState.Idle or ObjectState.Keep)
        {
            SetBookState(!IsBookOpened, playAnimate: true);
        }
    }
}

using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Every thing that can be carried and is nobody: food, tools, toys, clothes.</summary>
public class Item : LivelyObject
{
    /// <summary>What it is made of: so it sounds and swings.</summary>
    public Material? material;

    public ItemInfo data = new();
    public bool allowKeep;
    public bool allowHold;

    public ItemImage images = new();
    public ItemOffset offsets = new();
    public ItemRotation rotations = new();
    public ItemScale scales = new();
    public ItemActivateObject activateObjects = new();
    public ItemLoopEffect loopEffects = new();
    public ItemLoopSound loopSounds = new();
    protected override StateLooks? Looks => new StateLooks(images, offsets, rotations, scales, activateObjects, loopEffects, loopSounds);

    [Required] public SceneObject axis = null!;
    [Required] public Sprite sprite = null!;

    /// <summary>Lets it swing in the hand as its material does.</summary>
    public HandFeel? feel;

    /// <summary>By the numbers that all objects share.</summary>
    private static readonly ItemState[] ItemStates =
        [.. Enum.GetNames<ObjectState>().Select(name => Enum.TryParse(name, out ItemState state) ? state : ItemState.Custom)];

    /// <summary>Its size is that of its drawing.</summary>
    public Item()
    {
        objectSize = default;
    }

    public ItemState CurrentState => ItemStates[(int)State];

    public override CatalogueTarget? Target => CatalogueTarget.Of(CatalogueKind.Item, data.SpecialItemId);

    public override SceneObject Axis => axis;

    protected override Sprite? Drawing => sprite;

    protected override float Bounce => 1.2f;

    protected override bool IsIdle => DraggableMode == DraggableMode.Normal;

    public override bool IsDoingSomething => isRemoving;
    private bool isRemoving;

    /// <summary>It was used up and is out of sight: whoever hears this may bring it back.</summary>
    public Event<Item> OnRecycle { get; } = new();

    /// <summary>Takes it out of the world.</summary>
    public void Remove()
    {
        if (isRemoving)
        {
            return;
        }
        isRemoving = true;
        Holder?.LetGo(this, false);
        DisableFocusZPosition();
        CancelActions();
        KillTweens();
        LockMode();
        Stage.Tweens.Delay(Clock.StepTime, DelayedCall, () => Object.SetActive(false));
        Stage.Tweens.Delay(Clock.StepTime + 1, DelayedCall, FinishRemove);
    }

    private void FinishRemove()
    {
        isRemoving = false;
        if (OnRecycle.HasHandlers)
        {
            OnRecycle.Raise(this);
        }
        else
        {
            this.ReturnToPool();
        }
    }

    protected override TouchShots<TemplateRef> EffectsOfKind => ItemConfig.ShotEffect;

    protected override TouchShots<Sound> SoundsOfKind => material?.Shots ?? ItemConfig.ShotSound;

    protected override void InitObject()
    {
        if (!IsInitObject && feel is not null && material is not null)
        {
            feel.swing *= material.Swing;
        }
        base.InitObject();
    }

    /// <summary>That of putting it down; one that is let fall is heard when it lands.</summary>
    protected override Sound? GetDragEndSound() => IsNoGravity ? base.GetDragEndSound() : null;

    protected override void OnObjectAwake()
    {
        Object.Tag = "Item";
        EnableMovementCommand();
        EnableDestroyCommand();
    }

    protected override void OnObjectEnable() => RefreshShadow(false);

    protected override void OnModeChanged() => RefreshShadow(false);
}

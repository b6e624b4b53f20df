using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Anything that can be carried and isn't a character: food, tools, toys, clothes.</summary>
public partial class Item : DraggableObject, IChecked
{
    /// <summary>What the item is made of, which determines how it sounds, swings, bounces and floats.</summary>
    public Material? material;

    public ItemInfo data = new();

    /// <summary>Whether the item can stand in spots, hang on hooks and be held in hands.</summary>
    public bool allowKeep;
    public bool allowHang;
    public bool allowHold;

    /// <summary>Whether the item floats even if its material sinks.</summary>
    public bool allowFloat;

    /// <summary>Whether there can be several of the item although it has an entry in the book.</summary>
    public bool ignoreAuthentication;

    [Required] public SceneObject axis = null!;
    [Required] public Sprite sprite = null!;

    /// <summary>Plays the item's animations. If not set, it is the animator of the sprite.</summary>
    public Animator? anim;

    /// <summary>Makes the item swing and bounce as its material does.</summary>
    public CarryMotion? carryMotion;

    /// <summary>Clears the object size, so that it is taken from the drawing.</summary>
    public Item()
    {
        objectSize = default;
    }

    public override CatalogueTarget? Target => CatalogueTarget.Of(CatalogueKind.Item, data.SpecialItemId);

    public override SceneObject Axis => axis;

    protected internal override Sprite? Drawing => sprite;

    protected override float PulseScale => 1.2f;

    protected override bool CastsShadow => State == ObjectState.Idle && (IsHasParent || DraggableMode == DraggableMode.Normal);

    public virtual IEnumerable<string> FindProblems()
    {
        var missing = ActionData.FindMissingImages(sprite, AllImages);
        return sprite.Object.Get<Animator>() is { } animator && tapAnimations.Length > 0
            ? missing.Concat(ActionData.FindUnknownNames(animator.motion, tapAnimations, animator.motion.States))
            : missing;
    }

    protected override void InitObject()
    {
        if (material is not null)
        {
            allowFloat |= material.Floats;
            if (carryMotion is not null)
            {
                carryMotion.swing *= material.Swing;
                carryMotion.softness *= material.Softness;
                carryMotion.bounce += material.Bounce;
            }
        }
        base.InitObject();
        Object.Tag = "Item";
        anim ??= sprite.Object.Get<Animator>();
        FindSpots(Object);
        AddDropTarget(DropRank.Item, _ => OfferToItems());
        InitItem();
        Enter(ObjectState.Idle, false);
    }

    protected override void OnObjectEnable() => RefreshShadow(false);

    protected override void OnModeChanged() => RefreshShadow(false);
}

using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Every thing that can be carried and is nobody: food, tools, toys, clothes.</summary>
public partial class Item : DraggableObject, IChecked
{
    /// <summary>What it is made of: so it sounds and swings.</summary>
    public Material? material;

    public ItemInfo data = new();

    /// <summary>Spots and hands that may take it.</summary>
    public bool allowKeep;
    public bool allowHang;
    public bool allowHold;

    /// <summary>In the water it stays on top, also if its material doesn't.</summary>
    public bool allowFloat;

    /// <summary>It is one of many, although the book knows it.</summary>
    public bool ignoreAuthentication;

    [Required] public SceneObject axis = null!;
    [Required] public Sprite sprite = null!;

    /// <summary>Moves what is seen of it when it does something. If nothing is said, it is that of the sprite.</summary>
    public Animator? anim;

    /// <summary>Lets it swing in the hand as its material does.</summary>
    public HandFeel? feel;

    /// <summary>Its size is that of its drawing.</summary>
    public Item()
    {
        objectSize = default;
    }

    public override CatalogueTarget? Target => CatalogueTarget.Of(CatalogueKind.Item, data.SpecialItemId);

    public override SceneObject Axis => axis;

    protected internal override Sprite? Drawing => sprite;

    protected override float Swelling => 1.2f;

    protected override bool IsIdle => DraggableMode == DraggableMode.Normal;

    protected override void InitObject()
    {
        if (material is not null)
        {
            allowFloat |= material.Floats;
            if (feel is not null)
            {
                feel.swing *= material.Swing;
                feel.softness *= material.Softness;
                feel.bounce += material.Bounce;
            }
        }
        base.InitObject();
        Object.Tag = "Item";
        anim ??= sprite.Object.Get<Animator>();
        FindSpots(Object);
        InitItem();
        Enter(ObjectState.Idle, false);
    }

    protected override void OnObjectEnable() => RefreshShadow(false);

    protected override void OnModeChanged() => RefreshShadow(false);
}

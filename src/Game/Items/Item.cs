using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Every thing that can be carried and is nobody: food, tools, toys, clothes.</summary>
public partial class Item : LivelyObject
{
    [Required] public SceneObject? axis;
    [Required] public Sprite? sprite;

    /// <summary>Lets it swing in the hand as its material does.</summary>
    public HandFeel? feel;

    /// <summary>Its size is that of its drawing.</summary>
    public Item()
    {
        objectSize = default;
    }

    public override SceneObject Axis => axis!;

    protected override Sprite? Drawing => sprite;

    protected override float Bounce => 1.2f;

    protected override bool IsIdle => DraggableMode == DraggableMode.Normal;

    protected override void InitObject()
    {
        if (!IsInitObject && feel is not null && material is not null)
        {
            feel.swing *= material.Swing;
        }
        base.InitObject();
    }

    protected override void OnObjectAwake()
    {
        EnableMovementCommand();
        EnableDestroyCommand();
    }

    protected override void OnObjectEnable() => RefreshShadow(false);

    protected override void OnModeChanged() => RefreshShadow(false);
}

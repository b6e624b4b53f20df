using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Every thing that can be carried and is nobody: food, tools, toys, clothes.</summary>
public class Item : LivelyObject
{
    /// <summary>What it is made of: so it sounds and swings.</summary>
    public Material? material;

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
        EnableMovementCommand();
        EnableDestroyCommand();
    }

    protected override void OnObjectEnable() => RefreshShadow(false);

    protected override void OnModeChanged() => RefreshShadow(false);
}

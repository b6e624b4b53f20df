using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Every thing that can be carried and is nobody: food, tools, toys, clothes.</summary>
public class Item : LivelyObject
{
    [Required] public SceneObject? axis;
    [Required] public Sprite? sprite;

    public override SceneObject Axis => axis!;

    protected override float Bounce => 1.2f;
    protected override TouchShots<TemplateRef> EffectsOfKind => ItemConfig.ShotEffect;
    protected override TouchShots<Sound> SoundsOfKind => ItemConfig.ShotSound;

    protected override void OnObjectAwake()
    {
        EnableMovementCommand();
        EnableDestroyCommand();
    }

    protected override void OnObjectEnable() => RefreshShadow(false);
}

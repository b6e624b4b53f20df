using Marigold.Engine;

namespace Marigold.Game;

// What is seen and heard when a thing is touched.
public partial class Item
{
    /// <summary>What it is made of.</summary>
    public Material? material;

    protected override TouchShots<TemplateRef> EffectsOfKind => ItemConfig.ShotEffect;
    protected override TouchShots<Sound> SoundsOfKind => material?.Shots ?? ItemConfig.ShotSound;

    /// <summary>That of putting it down; one that is let fall is heard when it lands.</summary>
    protected override Sound? GetDragEndSound() => IsNoGravity ? base.GetDragEndSound() : null;
}

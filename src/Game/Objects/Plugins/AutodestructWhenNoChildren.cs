using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Returns its object to the pool as soon as it has no children left.</summary>
public sealed class AutodestructWhenNoChildren : Component
{
    protected override void OnUpdate()
    {
        if (Object.Children.Count == 0)
        {
            this.ReturnToPool();
        }
    }
}

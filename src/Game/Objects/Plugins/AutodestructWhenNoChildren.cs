using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Gives its object back as soon as nothing hangs below it any more.</summary>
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

/*
 * Fills a pool with two effects and checks that a finished one is hidden, handed out again as the
 * same object and restarted, and that a destroyed one is passed over.
 */
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Tests;

public class PoolTests
{
    [Fact]
    public void A_finished_effect_returns_to_the_pool_and_is_reused()
    {
        var player = EmptyRoom.Open();
        var template = GameTemplates.All.Find<ParticleEffect>("Sparkle")!;
        var pool = PoolManager.Instance(player.Stage);
        pool.CreatePool(template.Object, 2);
        var first = Show();
        var second = Show();
        player.Until(() => pool.CountPooled(template.Object) == 2);
        Assert.False(first.Object.IsActive);
        Assert.Same(first, Show());
        Assert.True(first.IsPlaying);

        // A pooled object that was destroyed is never reused.
        second.Object.Destroy();
        // The first effect is playing again, so only the destroyed one was left in the pool, and
        // the call still has to return a live effect.
        Assert.True(Show() is { IsPlaying: true, IsDestroyed: false });

        ParticleEffect Show() => player.Stage.SpawnFromPool(template, World.CurrentArea!.EffectParent, new(960, 0, 0), 0);
    }
}

using Marigold.Engine;

namespace Marigold.Tests;

public class PointerQueueTests
{
    [Fact]
    public async Task Nothing_is_lost_or_overtaken_while_the_window_adds_and_the_game_takes()
    {
        const int Events = 20_000;
        var queue = new PointerQueue();
        var adding = Task.Run(() =>
        {
            for (int i = 0; i < Events; i++)
            {
                queue.Add(new PointerEvent(PointerPhase.Move, i, default));
            }
        });
        for (long expected = 0; expected < Events;)
        {
            if (queue.TryTake(out var pointer))
            {
                Assert.Equal(expected++, pointer.Id);
            }
        }
        await adding;
        Assert.False(queue.TryTake(out _));
    }
}

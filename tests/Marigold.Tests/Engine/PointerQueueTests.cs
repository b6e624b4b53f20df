/*
 * Adds 20,000 numbered events on one thread while the test's own thread takes them, and expects
 * each number once, in rising order.
 */
using Marigold.Engine;

namespace Marigold.Tests;

public class PointerQueueTests
{
    [Fact]
    public async Task Events_stay_complete_and_in_order_between_two_threads()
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
            // An empty queue returns false and the loop retries, so "expected" advances only with
            // an event.
            if (queue.TryTake(out var pointer))
            {
                Assert.Equal(expected++, pointer.Id);
            }
        }
        await adding;
        Assert.False(queue.TryTake(out _));
    }
}

/*
 * Fills a room with 600 objects, switches it off and on again, and limits the memory that the
 * second such round allocates on this thread.
 */
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Tests;

public class CrowdedRoomTests
{
    [Fact]
    public void Leaving_and_reentering_a_room_of_600_objects_allocates_little()
    {
        var player = EmptyRoom.Open();
        var room = World.CurrentArea!;
        // A pattern of 20 templates that repeats 30 times: 30 each of the first three and 510
        // apples.
        SceneObject[] templates = [.. new[] { "Rosa", "OrangeTabbyCat", "Pan_01" }.Concat(Enumerable.Repeat("Apple", 17)).Select(name => GameTemplates.All.Find(name)!)];
        for (int i = 0; i < 600; i++)
        {
            player.Stage.Copy(templates[i % templates.Length], room.DraggableObjectParent, new(100 + i * 4, -220, -44), 0);
        }
        player.Wait(1);
        // An unmeasured first round, so that what is allocated only once doesn't count.
        LeaveAndComeBack();
        long before = GC.GetAllocatedBytesForCurrentThread();
        LeaveAndComeBack();
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 500_000);

        void LeaveAndComeBack()
        {
            room.Object.SetActive(false);
            player.Frames(1);
            room.Object.SetActive(true);
            player.Frames(1);
        }
    }
}

using Marigold.Driver;
using Marigold.Game;

namespace Marigold.Tests.Play;

public class CarryTests
{
    private readonly Player player = new(GameStage.Open());

    [Fact]
    public void A_thing_is_lifted_carried_and_falls_to_the_floor()
    {
        player.Start("Game");
        player.Wait(0.5);
        var apple = player.Get<Item>("apple");
        Console.WriteLine($"{apple.Position} {apple.DraggableMode} {apple.objectRigidbody!.GravityScale} cam {player.Stage.Camera?.View}");
        player.Finger.Drag("apple", (0, 200));
        Console.WriteLine($"{apple.Position} {apple.DraggableMode} {apple.objectRigidbody!.GravityScale}");
        player.Wait(1);
        Console.WriteLine($"{apple.Position} {apple.DraggableMode} {apple.objectRigidbody!.GravityScale}");
        Photo.Save(player.Picture, "/tmp/s/t.png");
    }
}

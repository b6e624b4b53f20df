using System.Numerics;
using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>Whatever is hidden in the rooms can be seen glimmering, and reached with a finger.</summary>
public class TreasureTests
{
    private static readonly DateTime Sunday = new(2026, 1, 4, 12, 0, 0);

    private readonly Player player = new(GameStage.Open());

    public static TheoryData<string> Rooms => new(Enum.GetNames<AreaId>());

    [Theory]
    [MemberData(nameof(Rooms))]
    public void Everything_in_a_room_is_found(string room)
    {
        GameData.Open(new Preferences(), new(Sunday, () => TimeSpan.Zero));
        GameData.Load(readOnly: true);
        player.Start(room);
        player.Wait(0.3); // until then doors have shut
        foreach (var sticker in All<StickerSpot>().Where(sticker => sticker.uiItem.Object.IsActive))
        {
            LookAt(sticker);
            player.Finger.Tap(sticker.Position);
            Assert.True(sticker.stickerData.Record.IsDiscovered, sticker.Object.Name);
        }

        var loose = All<DraggableObject>().FindAll(thing => !thing.IsHasParent);
        foreach (var secret in All<SecretSpot>())
        {
            Assert.DoesNotContain(loose, thing => Covers(thing, secret));
            LookAt(secret);
            var glass = player.Put<Item>("MagicMagnifyingGlass_Pink", secret.Position.X, -340);
            player.Finger.Drag("MagicMagnifyingGlass_Pink", secret.Position);
            player.Wait(0.6);
            Assert.False(secret.IsSpawned, secret.Object.Name);
            glass.Object.Destroy();
        }
    }

    private static bool Covers(DraggableObject thing, SecretSpot secret) =>
        thing.Position.Z < secret.Position.Z && thing.Object.Get<Collider>()!.Bounds.Contains(secret.Position.AsVector2());

    /// <summary>All that are shown in this room.</summary>
    private static List<T> All<T>() where T : Component
    {
        var found = new List<T>();
        World.CurrentArea!.Object.GetAllInChildren(found);
        return found.FindAll(one => one.Object.IsActive);
    }

    /// <summary>What was found before isn't announced: nobody could see anything else meanwhile.</summary>
    private void LookAt(Component hidden)
    {
        player.Stage.Tweens.Kill("delayed-discovery");
        GameManager.GetPlayScreen()!.MoveCameraTo(hidden.Position.X);
        player.Frames(2);
    }
}

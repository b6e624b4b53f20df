/*
 * Visits an area per test case and proves with simulated touches that its hidden things can be
 * found. Stickers come first: a tap must mark the record as discovered. Then a magnifying glass is
 * dragged to the secrets in turn, which must make them vanish. LookAt scrolls before these
 * touches, and Covers rules out loose objects lying in front.
 */
using System.Numerics;
using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>Hidden stickers and secrets are visible, and in reach of a finger.</summary>
public class TreasureTests
{
    private static readonly DateTime Sunday = new(2026, 1, 4, 12, 0, 0);

    private readonly Player player = new(GameStage.Open());

    public static TheoryData<string> Rooms => new(Enum.GetNames<AreaId>());

    [Theory]
    [MemberData(nameof(Rooms))]
    public void Every_secret_can_be_found(string room)
    {
        GameData.Open(new Preferences(), new(Sunday, () => TimeSpan.Zero));
        GameData.Load(readOnly: true);
        player.Start(room);
        player.Wait(0.3); // some doors close first
        // Where is lazy, so whether a sticker is active is tested when its turn comes, after the
        // earlier taps.
        foreach (var sticker in All<StickerSpot>().Where(sticker => sticker.uiItem.Object.IsActive))
        {
            LookAt(sticker);
            player.Finger.Tap(sticker.Position);
            Assert.True(sticker.stickerData.Record.IsDiscovered, sticker.Object.Name);
        }

        var loose = All<DraggableObject>().FindAll(thing => !thing.IsHasParent);
        var secrets = All<SecretSpot>();
        // Checked before the first glass appears, so that a secret gone later was uncovered by the
        // glass.
        Assert.All(secrets, secret => Assert.True(secret.IsSpawned));
        foreach (var secret in secrets)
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

    /// <summary>
    /// A smaller Z is nearer to the player; the second test ignores depth.
    /// </summary>
    private static bool Covers(DraggableObject thing, SecretSpot secret) =>
        thing.Position.Z < secret.Position.Z && thing.Object.Get<Collider>()!.Bounds.Contains(secret.Position.AsVector2());

    /// <summary>All active components of a kind in this room.</summary>
    private static List<T> All<T>() where T : Component => World.CurrentArea!.Object.FindAll<T>().FindAll(one => one.Object.IsActive);

    /// <summary>Scrolls to a hidden object. Cancels the announcement of the last find, which would cover it.</summary>
    private void LookAt(Component hidden)
    {
        player.Stage.Tweens.Kill("delayed-discovery");
        GameManager.GetPlayScreen()!.MoveCameraTo(hidden.Position.X);
        player.Frames(2);
    }
}

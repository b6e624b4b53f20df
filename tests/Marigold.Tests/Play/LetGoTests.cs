using System.Numerics;
using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>A child lets go of things everywhere. None may be lost behind furniture.</summary>
public class LetGoTests
{
    private const int Fingers = 8;

    public static TheoryData<AreaId> Areas => [.. Enum.GetValues<AreaId>()];

    [Theory]
    [MemberData(nameof(Areas))]
    public void Whatever_was_let_go_a_finger_can_take_up_again(AreaId id)
    {
        var player = new Player(GameStage.Open());
        player.Start(id.ToString());
        player.Wait(0.2);
        var screen = GameManager.GetPlayScreen()!;
        var lost = new List<string>();
        for (float x = 640; x < World.CurrentArea!.AreaLength - 560; x += 600)
        {
            screen.UnlockScreen();
            screen.MoveCameraTo(x);
            screen.LockScreen(); // the fingers begin on the sky, and would scroll
            for (float y = -300; y < 300; y += 60)
            {
                foreach (var thing in LetGo(player, "Strawberry", y))
                {
                    if (thing.Exists() && thing.Object.IsActive && CoverOf(thing) is { } cover)
                    {
                        lost.Add($"at {thing.Position.X:0}, {thing.Position.Y:0} behind {cover.Object.Path}");
                    }
                    thing.Object.Destroy();
                }
            }
        }
        Assert.True(lost.Count == 0, string.Join(", ", lost));
    }

    /// <summary>In a finger it is larger, and shrinks again while nobody is there: its foot may come off the floor without being felt.</summary>
    [Fact]
    public void What_was_let_go_just_before_one_left_lies_on_the_floor_when_one_comes_back()
    {
        var player = new Player(GameStage.Open());
        player.Start("DuchessBedroom");
        player.Wait(0.2);
        var gown = player.Get<Item>("gown");
        GameManager.GetPlayScreen()!.MoveCameraTo(gown.Position.X);
        for (float y = -60; y > -130; y -= 6)
        {
            player.Finger.Drag(gown.Position, new Vector3(1200, y, 0), 0.1);
            player.Frames(2);
            GameManager.SwitchArea(AreaId.Kitchen, 0.5f, showAds: false);
            player.Wait(2);
            GameManager.SwitchArea(AreaId.DuchessBedroom, 0.5f, showAds: false);
            player.Wait(3);
            Assert.Empty(LostAndFound.Amiss());
        }
    }

    /// <summary>Carries things to a row of places, one with each finger, and waits until they have come to rest.</summary>
    private static DraggableObject[] LetGo(Player player, string template, float y)
    {
        var fingers = player.Stage.Fingers;
        Send(PointerPhase.Down, _ => new(0, 355));
        var things = new DraggableObject[Fingers];
        for (int i = 0; i < Fingers; i++)
        {
            var finger = fingers.Find(i + 1)!;
            var found = GameTemplates.All.Find<DraggableObject>(template)!;
            things[i] = player.Stage.SpawnFromPool(found, World.CurrentArea!.DraggableObjectParent, new(finger.WorldPosition, 0), 0);
            things[i].UiItem.TakeOver(finger);
        }
        player.Wait(0.3);
        Send(PointerPhase.Move, i => new(i * 80 - 280, y));
        Send(PointerPhase.Up, i => new(i * 80 - 280, y));
        player.Wait(1.5);
        return things;

        void Send(PointerPhase phase, Func<int, Vector2> place)
        {
            for (int i = 0; i < Fingers; i++)
            {
                fingers.Queue.Add(new(phase, i + 1, place(i)));
            }
            player.Frames(2);
        }
    }

    /// <summary>What a finger meets wherever the thing is; none if it gets hold of it, or can first take away what lies before it.</summary>
    private static TouchItem? CoverOf(DraggableObject thing)
    {
        var (min, max) = thing.UiItem.area.Bounds;
        TouchItem? cover = null;
        for (int i = 0; i < 25; i++)
        {
            var place = Vector2.Lerp(min, max, 0.1f) + (max - min) * new Vector2(i % 5, i / 5) * 0.2f;
            cover = Fingertip.FrontMost(thing.Stage, place);
            if (cover == thing.UiItem || cover?.Object.Get<DragItem>() is not null)
            {
                return null;
            }
        }
        return cover;
    }
}

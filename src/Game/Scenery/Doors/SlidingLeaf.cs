/*
 * Slides a picture between two places with tweens and shows or hides what lies behind it. Movement
 * and delayed hiding run under separate tags, so that each can be cancelled by itself.
 */
using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A leaf that slides aside. What it covers is hidden once it has closed.</summary>
internal sealed class SlidingLeaf(Stage stage, SceneObject? picture, Tag move, Tag hide) : Leaf
{
    private const float RattleTime = 0.08f;

    /// <summary>
    /// Read at construction, so the picture has to stand in its closed place when the leaf is made.
    /// </summary>
    private readonly Vector3 shutPlace = picture?.LocalPosition ?? default;

    public required Vector3 OpenPlace { get; init; }
    public required float Duration { get; init; }

    public override void Rattle()
    {
        if (picture is not null && !stage.Tweens.IsRunning(move))
        {
            stage.Tweens.MoveLocal(picture, Vector3.Lerp(shutPlace, OpenPlace, 0.06f), RattleTime, move)
                .Then(() => stage.Tweens.MoveLocal(picture, shutPlace, RattleTime, move));
        }
    }

    protected override void Move(bool playAnimate)
    {
        stage.Tweens.Kill(move);
        // Closing, reopening and closing again within Duration would otherwise let the first timer
        // hide the content while the leaf is still sliding.
        stage.Tweens.Kill(hide);
        ShutItem?.Object.SetActive(!IsOpen);
        var place = IsOpen ? OpenPlace : shutPlace;
        if (playAnimate && picture is not null)
        {
            stage.Tweens.MoveLocal(picture, place, Duration, move);
        }
        else
        {
            picture?.LocalPosition = place;
        }
        if (IsOpen)
        {
            ShowInside();
        }
        else
        {
            stage.Tweens.Delay(Duration, hide, ShowInside);
        }
    }
}

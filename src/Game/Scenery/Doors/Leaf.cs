using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>One leaf of a door, or one drawer.</summary>
internal abstract class Leaf
{
    public bool IsOpen { get; private set; }

    /// <summary>The touch area that is active only while the leaf is closed.</summary>
    public TouchItem? ShutItem { get; init; }

    /// <summary>Visible only while the leaf is open.</summary>
    public List<SceneObject?> Inside { get; init; } = [];

    public bool IsShutAt(Vector2 place) => !IsOpen && ShutItem?.area.Contains(place) == true;

    public void Set(bool isOpen, bool playAnimate)
    {
        IsOpen = isOpen;
        Move(playAnimate);
    }

    /// <summary>Shakes the leaf because it is locked.</summary>
    public abstract void Rattle();

    protected abstract void Move(bool playAnimate);

    protected void ShowInside() => Inside.ForEach(thing => thing?.SetActive(IsOpen));
}

/// <summary>A leaf that swings, or that has separate drawings for open and closed.</summary>
internal sealed class SwingLeaf : Leaf
{
    private const string IsOpenParameter = "isOpen";

    /// <summary>Seconds until a closing leaf covers what is behind it.</summary>
    private const float ShutTime = 0.25f;

    /// <summary>The touch area while the leaf is open. It leaves what is behind the leaf in reach.</summary>
    public required TouchItem OpenItem { get; init; }
    public SceneObject? OpenPicture { get; init; }
    public SceneObject? ShutPicture { get; init; }

    /// <summary>Animators of the moving parts, with a parameter "isOpen".</summary>
    public required List<Animator?> Turning { get; init; }

    public override void Rattle() => Turning.ForEach(static part => part?.Play("rattle"));

    protected override void Move(bool playAnimate)
    {
        OpenItem.Object.SetActive(IsOpen);
        ShutItem?.Object.SetActive(!IsOpen);
        OpenPicture?.SetActive(IsOpen);
        ShutPicture?.SetActive(!IsOpen);
        foreach (var part in Turning)
        {
            if (part is not null)
            {
                part.keepsStateWhenHidden = true;
                part.SetBool(IsOpenParameter, IsOpen);
            }
        }
        var turning = Turning.Find(static part => part is not null);
        turning?.Stage.Tweens.Kill(turning.Object.Id);
        if (turning is not null && playAnimate && !IsOpen)
        {
            turning.Stage.Tweens.Delay(ShutTime, turning.Object.Id, ShowInside);
        }
        else
        {
            ShowInside();
        }
    }
}

/// <summary>A leaf that slides aside. What it covers is hidden once it has closed.</summary>
internal sealed class SlidingLeaf(Stage stage, SceneObject? picture, Tag move, Tag hide) : Leaf
{
    private const float RattleTime = 0.08f;

    private readonly Vector3 shutPlace = picture?.LocalPosition ?? default;

    public required Vector3 OpenPlace { get; init; }
    public required float Duration { get; init; }

    public bool IsSliding => stage.Tweens.IsRunning(move);

    public override void Rattle()
    {
        if (picture is not null && !IsSliding)
        {
            stage.Tweens.MoveLocal(picture, Vector3.Lerp(shutPlace, OpenPlace, 0.06f), RattleTime, move)
                .Then(() => stage.Tweens.MoveLocal(picture, shutPlace, RattleTime, move));
        }
    }

    protected override void Move(bool playAnimate)
    {
        stage.Tweens.Kill(move);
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

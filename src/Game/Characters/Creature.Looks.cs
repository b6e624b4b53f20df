using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

// The picture, the place and the belongings of the body, by state.
public abstract partial class Creature
{
    /// <summary>How far the middle of the present picture lies from that of the first one.</summary>
    private Vector2 drawnOffset;

    private Tag OffsetTween => TagOf("_animate-offset");

    /// <summary>Whether it has pictures for its states at all.</summary>
    protected virtual bool HasStateImages => Looks.Images.All.Any(IsImage);

    public override void RefreshState(bool playAnimate)
    {
        RefreshImage();
        SetOffset(Current(Looks.Offsets), playAnimate);
        RefreshActivateObjects();
        base.RefreshState(playAnimate);
    }

    public void RefreshImage()
    {
        if (HasStateImages)
        {
            sprite!.ShowPicture(Current(Looks.Images)?.Name ?? Texture2dString.Blank);
        }
        if (sprite!.picture is null)
        {
            return;
        }
        face?.LieOn(sprite);

        // Curled up it is smaller: it is gripped where it is seen.
        var drawn = DrawnBox(sprite);
        drawnOffset = drawn.Center + new Vector2(sprite.Object.LocalPosition.X, sprite.Object.LocalPosition.Y);
        FitGrip(drawn.Size);
    }

    public void SetOffset(Vector2 offset, bool playAnimate)
    {
        Stage.Tweens.Kill(OffsetTween);
        var grip = DefaultColliderOffset + drawnOffset + offset;
        if (!playAnimate)
        {
            Axis.LocalPosition = new(offset, 0);
            objectCollider!.Offset = grip;
            return;
        }
        Stage.Tweens.MoveLocal(Axis, new(offset, 0), ChangeTime, OffsetTween);
        var from = objectCollider!.Offset;
        Stage.Tweens.Value(0, 1, ChangeTime, OffsetTween, share => objectCollider.Offset = Vector2.Lerp(from, grip, share));
    }

    public override void KillTweens()
    {
        base.KillTweens();
        Stage.Tweens.Kill(OffsetTween);
    }

    /// <summary>It is where its body was put down.</summary>
    protected override void OnObjectDragEnd()
    {
        Position = Axis.Position;
        SetOffset(GetStateOffset(), playAnimate: false);
        base.OnObjectDragEnd();
    }

    protected static bool IsImage(Texture2dString? image) => image is not null && image.Name != Texture2dString.Blank;

    private void RefreshActivateObjects()
    {
        foreach (var belongings in Looks.ActivateObjects.All)
        {
            SetActivateObject(belongings, false);
        }
        SetActivateObject(Current(Looks.ActivateObjects), true);
    }

    private static void SetActivateObject(SceneObject?[] belongings, bool active)
    {
        foreach (var thing in belongings)
        {
            thing?.SetActive(active);
        }
    }
}

using Marigold.Engine;

namespace Marigold.Game;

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

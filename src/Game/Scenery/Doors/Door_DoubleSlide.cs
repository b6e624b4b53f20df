using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A door with two leaves that slide in front of each other, so that one side is always closed.</summary>
public sealed class Door_DoubleSlide : DoubleDoor
{
    [Required] public TouchItem leftUiItem = null!;
    [Required] public TouchItem rightUiItem = null!;
    public SceneObject? leftDoorObject;
    public SceneObject? rightDoorObject;
    public float slideDuration = 0.25f;

    private protected override (Leaf Left, Leaf Right) MakeLeaves() =>
        (MakeLeaf(leftDoorObject, rightDoorObject, leftUiItem, childLeftSideObjects, "left"),
        MakeLeaf(rightDoorObject, leftDoorObject, rightUiItem, childRightSideObjects, "right"));

    /// <summary>Opens only the left leaf if both are to open.</summary>
    protected override void SetLeaves(bool left, bool right, bool playAnimate)
    {
        if (!left)
        {
            base.SetLeaves(left, right, playAnimate);
            return;
        }
        if (IsRightDoorOn || !playAnimate)
        {
            SetLeaf(Right!, false, playAnimate);
        }
        SetLeaf(Left!, true, playAnimate);
    }

    protected override void OnObjectAwake()
    {
        base.OnObjectAwake();
        WhileEnabled(leftUiItem.Pressed, () => HandlePress(Left!, Right!));
        WhileEnabled(rightUiItem.Pressed, () => HandlePress(Right!, Left!));
    }

    private SlidingLeaf MakeLeaf(SceneObject? leaf, SceneObject? other, TouchItem item, List<SceneObject?> inside, string side) =>
        new(Stage, leaf, TagOf($"_animate-door-{side}"), TagOf($"_delayed-deactivate-child-{side}"))
        {
            OpenPlace = (other?.LocalPosition ?? default) with { Z = leaf?.LocalPosition.Z ?? 0 },
            Duration = slideDuration,
            Inside = inside,
            ShutItem = item,
        };

    /// <summary>Closes the other leaf if it is open, because it then covers the pressed one. Otherwise opens the pressed leaf.</summary>
    private void HandlePress(Leaf pressed, Leaf other)
    {
        if (other.IsOpen && !IsLocked)
        {
            SetLeaf(other, false, playAnimate: true);
            RaiseEvents(pressed, playAnimate: true);
        }
        else
        {
            SetLeaf(pressed, true, playAnimate: true);
        }
    }
}

using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A door with two leaves that swing open, as on a wardrobe or a cupboard.</summary>
public sealed class Door_DoubleSwing : DoubleDoor
{
    /// <summary>For each leaf, the touch areas and drawings while it is open and while it is closed.</summary>
    [Required] public TouchItem onStateLeftUiItem = null!;
    [Required] public TouchItem offStateLeftUiItem = null!;
    public SceneObject? onStateLeftDoorObject;
    public SceneObject? offStateLeftDoorObject;
    [Required] public TouchItem onStateRightUiItem = null!;
    [Required] public TouchItem offStateRightUiItem = null!;
    public SceneObject? onStateRightDoorObject;
    public SceneObject? offStateRightDoorObject;

    /// <summary>Animators of the leaves, with a parameter "isOpen".</summary>
    public Animator? left;
    public Animator? right;

    private protected override (Leaf Left, Leaf Right) MakeLeaves() =>
        (new SwingLeaf
        {
            OpenItem = onStateLeftUiItem,
            ShutItem = offStateLeftUiItem,
            OpenPicture = onStateLeftDoorObject,
            ShutPicture = offStateLeftDoorObject,
            Turning = [left],
            Inside = childLeftSideObjects,
        },
        new SwingLeaf
        {
            OpenItem = onStateRightUiItem,
            ShutItem = offStateRightUiItem,
            OpenPicture = onStateRightDoorObject,
            ShutPicture = offStateRightDoorObject,
            Turning = [right],
            Inside = childRightSideObjects,
        });

    protected override void OnObjectAwake()
    {
        base.OnObjectAwake();
        WhileEnabled(onStateLeftUiItem.Pressed, HandleLeftPress);
        WhileEnabled(offStateLeftUiItem.Pressed, HandleLeftPress);
        WhileEnabled(onStateRightUiItem.Pressed, HandleRightPress);
        WhileEnabled(offStateRightUiItem.Pressed, HandleRightPress);
    }

    private void HandleLeftPress() => SetLeaf(Left!, !IsLeftDoorOn, playAnimate: true);

    private void HandleRightPress() => SetLeaf(Right!, !IsRightDoorOn, playAnimate: true);
}

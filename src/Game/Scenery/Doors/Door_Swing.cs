using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A door, a lid or a gate that swings open.</summary>
public sealed class Door_Swing : SingleDoor
{
    /// <summary>The touch areas while the door is open, and while it is closed.</summary>
    [Required] public TouchItem onStateUiItem = null!;
    [Required] public TouchItem offStateUiItem = null!;

    /// <summary>The drawings of the open and the closed door, if there are two.</summary>
    public SceneObject? onStateDoorObject;
    public SceneObject? offStateDoorObject;

    /// <summary>Animators of the leaves, with a parameter "isOpen".</summary>
    public List<Animator?> leaves = [];

    private protected override Leaf MakeLeaf() => new SwingLeaf
    {
        OpenItem = onStateUiItem,
        ShutItem = offStateUiItem,
        OpenPicture = onStateDoorObject,
        ShutPicture = offStateDoorObject,
        Turning = leaves,
        Inside = childObjects,
    };

    protected override void OnObjectAwake()
    {
        base.OnObjectAwake();
        WhileEnabled(onStateUiItem.Pressed, HandlePress);
        WhileEnabled(offStateUiItem.Pressed, HandlePress);
    }
}

using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A door, a lid or a gate that swings open.</summary>
public sealed class Door_Swing : SingleDoor
{
    /// <summary>Where it is touched while it is open, and while it is shut.</summary>
    [Required] public TouchItem onStateUiItem = null!;
    [Required] public TouchItem offStateUiItem = null!;

    /// <summary>How it looks open and shut, if these are two drawings.</summary>
    public SceneObject? onStateDoorObject;
    public SceneObject? offStateDoorObject;

    /// <summary>Leaves that turn by themselves: their motion hears "isOpen".</summary>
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

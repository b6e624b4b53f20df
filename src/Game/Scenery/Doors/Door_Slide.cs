using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A door with a leaf that slides aside.</summary>
public sealed class Door_Slide : SingleDoor
{
    [Required] public TouchItem uiItem = null!;

    /// <summary>The leaf.</summary>
    public SceneObject? doorObject;
    public float slideDuration = 0.25f;

    /// <summary>Offset from the closed position to the open one.</summary>
    public Vector3 slideRange = new(100, 0, 0);

    private protected override Leaf MakeLeaf() => new SlidingLeaf(Stage, doorObject, TagOf("_animate-door"), TagOf("_delayed-deactivate-child"))
    {
        OpenPlace = doorObject is null ? default : doorObject.LocalPosition + slideRange,
        Duration = slideDuration,
        Inside = childObjects,
    };

    protected override void OnObjectAwake()
    {
        base.OnObjectAwake();
        WhileEnabled(uiItem.Pressed, HandlePress);
    }
}

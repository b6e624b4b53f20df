/*
 * Drives one leaf, which the subclass supplies through MakeLeaf when Begin runs. Presses and
 * SwitchDoorState invert IsOn and end in SetDoorState, which hands the change to SetLeaf.
 */
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A door with one leaf, or with several that open together.</summary>
public abstract class SingleDoor : Door
{
    public bool starterDoorState;

    /// <summary>Visible only while the door is open.</summary>
    public List<SceneObject?> childObjects = [];

    private protected Leaf? Leaf { get; private set; }

    public override bool IsOn => Leaf?.IsOpen ?? false;

    public override void SetDoorState(bool isOn, bool playAnimate)
    {
        if (!DeferUntilInit(ref starterDoorState, isOn))
        {
            SetLeaf(Leaf!, isOn, playAnimate);
        }
    }

    public void SwitchDoorState(bool playAnimate)
    {
        // Without a leaf there is no state to invert, so a switch before Begin is dropped, whereas
        // SetDoorState can defer its value.
        if (Leaf is not null)
        {
            SetDoorState(!IsOn, playAnimate);
        }
    }

    private protected abstract Leaf MakeLeaf();

    protected override void Begin()
    {
        Leaf = MakeLeaf();
        SetDoorState(starterDoorState, playAnimate: false);
    }

    protected void HandlePress() => SwitchDoorState(playAnimate: true);
}

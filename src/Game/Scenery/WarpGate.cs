using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Takes the player to another area and opens the door at the other end.</summary>
public sealed class WarpGate : EnvironmentObject
{
    [OwnPart] public TouchItem uiItem = null!;

    /// <summary>The door at the other end.</summary>
    public Door? targetDoor;
    public AreaId warpArea;

    /// <summary>The place in that area: 0 is its left end, 1 its right end.</summary>
    public float warpAreaSection;
    public bool showAds;
    public Sound? warpShotSound;

    [Operation]
    public void Warp()
    {
        GameManager.SwitchArea(warpArea, warpAreaSection, showAds);
        targetDoor?.SetDoorState(true, playAnimate: false);
    }

    protected override void OnObjectAwake() => WhileEnabled(uiItem.Clicked, HandleClick);

    private void HandleClick()
    {
        PlayShotSound(warpShotSound);
        Warp();
    }
}

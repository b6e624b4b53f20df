using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Leads to another area, to the door at the other end, which is open then.</summary>
public sealed class WarpGate : EnvironmentObject
{
    [OwnPart] public TouchItem uiItem = null!;

    /// <summary>The door at the other end.</summary>
    public Door? targetDoor;
    public AreaId warpArea;

    /// <summary>Where in that area: 0 is its left end, 1 its right.</summary>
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

using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Blinds in front of a window, which let light in when they are up. They can't be touched while they move.</summary>
public sealed class Blinds : EnvironmentObject
{
    private const float MoveTime = 1;

    /// <summary>The touch areas while the blinds are up, and while they are down.</summary>
    [Required] public TouchItem onStateUiItem = null!;
    [Required] public TouchItem offStateUiItem = null!;
    [Required] public SceneObject blindsObject = null!;

    /// <summary>The height of the blinds when they are up. Down, it is 0.</summary>
    public float blindsRange = 100;

    /// <summary>The light that the area loses while the blinds are down.</summary>
    public float lightIntensity = 0.1f;
    public bool starterStage;
    public Sound? switchShotSound;

    private readonly LightContribution contribution = new();

    public bool IsOn => contribution.IsOn;

    private Tag Moving => TagOf("_animate-blinds");

    private float Height => IsOn ? blindsRange : 0;

    public void SetBlindsActive(bool isOn, bool playAnimate)
    {
        if (DeferUntilInit(ref starterStage, isOn))
        {
            return;
        }
        Stage.Tweens.Kill(Moving);
        contribution.Set(isOn);
        if (playAnimate)
        {
            onStateUiItem.Object.SetActive(false);
            offStateUiItem.Object.SetActive(false);
            Stage.Tweens.MoveLocalY(blindsObject, Height, MoveTime, Moving).Then(RefreshTouchAreas);
        }
        else
        {
            blindsObject.LocalPosition = blindsObject.LocalPosition with { Y = Height };
            RefreshTouchAreas();
        }
    }

    protected override void OnObjectAwake()
    {
        contribution.Begin(GetAreaParent(), lightIntensity);
        SetBlindsActive(starterStage, playAnimate: false);
        WhileEnabled(onStateUiItem.Clicked, HandleClick);
        WhileEnabled(offStateUiItem.Clicked, HandleClick);
    }

    private void RefreshTouchAreas()
    {
        onStateUiItem.Object.SetActive(IsOn);
        offStateUiItem.Object.SetActive(!IsOn);
    }

    private void HandleClick()
    {
        SetBlindsActive(!IsOn, playAnimate: true);
        PlayShotSound(switchShotSound);
    }
}

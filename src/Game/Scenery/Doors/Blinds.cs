using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Blinds before a window. Up, they let light in. While they move they can't be touched.</summary>
public sealed class Blinds : EnvironmentObject
{
    private const float MoveTime = 1;

    /// <summary>Where they are touched while they are up, and while they are down.</summary>
    [Required] public TouchItem onStateUiItem = null!;
    [Required] public TouchItem offStateUiItem = null!;
    [Required] public SceneObject blindsObject = null!;

    /// <summary>How high they hang when they are up; down is 0.</summary>
    public float blindsRange = 100;

    /// <summary>What the area loses of its light while they are down.</summary>
    public float lightIntensity = 0.1f;
    public bool starterStage;
    public Sound? switchShotSound;

    private readonly LightShare share = new();

    public bool IsOn => share.IsOn;

    private Tag Moving => TagOf("_animate-blinds");

    private float Height => IsOn ? blindsRange : 0;

    public void SetBlindsActive(bool isOn, bool playAnimate)
    {
        if (IsTooEarly(ref starterStage, isOn))
        {
            return;
        }
        Stage.Tweens.Kill(Moving);
        share.Set(isOn);
        if (playAnimate)
        {
            onStateUiItem.Object.SetActive(false);
            offStateUiItem.Object.SetActive(false);
            Stage.Tweens.MoveLocalY(blindsObject, Height, MoveTime, Moving).Then(Rest);
        }
        else
        {
            blindsObject.LocalPosition = blindsObject.LocalPosition with { Y = Height };
            Rest();
        }
    }

    protected override void OnObjectAwake()
    {
        share.Begin(GetAreaParent(), lightIntensity);
        SetBlindsActive(starterStage, playAnimate: false);
        WhileEnabled(onStateUiItem.Clicked, HandleClick);
        WhileEnabled(offStateUiItem.Clicked, HandleClick);
    }

    private void Rest()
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

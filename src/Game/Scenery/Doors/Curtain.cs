using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Open, it lets light in and shows what is behind it. A tap draws it, and opens it again.</summary>
public sealed class Curtain : EnvironmentObject
{
    /// <summary>Where it is touched while it is open, and while it is drawn.</summary>
    [Required] public TouchItem onStateUiItem = null!;
    [Required] public TouchItem offStateUiItem = null!;

    /// <summary>How it looks open and drawn, if these are two drawings.</summary>
    public SceneObject? onStateCurtainObject;
    public SceneObject? offStateCurtainObject;

    /// <summary>Curtains that are gathered by themselves: their motion hears "isOpen".</summary>
    public List<Animator?> leaves = [];

    /// <summary>What the area loses of its light while it is drawn.</summary>
    public float lightIntensity = 0.1f;
    public bool starterStage;

    /// <summary>Seen only while it is open.</summary>
    public List<SceneObject?> childObjects = [];
    public Behind behind = new();
    public Sound? switchShotSound;

    private readonly LightShare share = new();
    private Leaf? leaf;

    public bool IsOn => share.IsOn;

    public void SetCurtainActive(bool isOn)
    {
        if (IsTooEarly(ref starterStage, isOn))
        {
            return;
        }
        share.Set(isOn);
        leaf!.Set(isOn, playAnimate: true);
        if (isOn)
        {
            behind.Uncover();
        }
        else
        {
            behind.Cover();
        }
    }

    protected override void OnObjectAwake()
    {
        leaf = new SwingLeaf
        {
            OpenItem = onStateUiItem,
            ShutItem = offStateUiItem,
            OpenPicture = onStateCurtainObject,
            ShutPicture = offStateCurtainObject,
            Turning = leaves,
            Inside = childObjects,
        };
        share.Begin(GetAreaParent(), lightIntensity);
        SetCurtainActive(starterStage);
        WhileEnabled(onStateUiItem.Clicked, HandleClick);
        WhileEnabled(offStateUiItem.Clicked, HandleClick);
    }

    private void HandleClick()
    {
        SetCurtainActive(!IsOn);
        PlayShotSound(switchShotSound);
    }
}

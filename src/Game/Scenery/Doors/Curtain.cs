using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A curtain that is opened and closed by tapping. Open, it lets light in and shows what is behind it.</summary>
public sealed class Curtain : EnvironmentObject
{
    /// <summary>The touch areas while the curtain is open, and while it is closed.</summary>
    [Required] public TouchItem onStateUiItem = null!;
    [Required] public TouchItem offStateUiItem = null!;

    /// <summary>The drawings of the open and the closed curtain, if there are two.</summary>
    public SceneObject? onStateCurtainObject;
    public SceneObject? offStateCurtainObject;

    /// <summary>Animators of the curtain's parts, with a parameter "isOpen".</summary>
    public List<Animator?> leaves = [];

    /// <summary>The light that the area loses while the curtain is closed.</summary>
    public float lightIntensity = 0.1f;
    public bool starterStage;

    /// <summary>Visible only while the curtain is open.</summary>
    public List<SceneObject?> childObjects = [];
    public CoveredParts behind = new();
    public Sound? switchShotSound;

    private readonly LightContribution contribution = new();
    private Leaf? leaf;

    public bool IsOn => contribution.IsOn;

    public void SetCurtainActive(bool isOn)
    {
        if (DeferUntilInit(ref starterStage, isOn))
        {
            return;
        }
        contribution.Set(isOn);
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
        contribution.Begin(GetAreaParent(), lightIntensity);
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

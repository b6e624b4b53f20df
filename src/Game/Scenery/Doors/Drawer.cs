/*
 * Toggles a drawer between open and closed whenever either of its touch areas is pressed. The base
 * class calls Begin on awake, which builds the leaf and applies the starting state, and only then
 * takes over the starting lock. Later changes go through SetDrawerState, which passes them to the
 * leaf and, if animated, plays the matching effect and sound.
 */
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A drawer. Its content is below the drawing of the open drawer in the hierarchy.</summary>
public sealed class Drawer : Opening
{
    /// <summary>The touch areas while the drawer is open, and while it is closed.</summary>
    [Required] public TouchItem onStateUiItem = null!;
    [Required] public TouchItem offStateUiItem = null!;
    public SceneObject? onStateDrawerObject;
    public SceneObject? offStateDrawerObject;

    /// <summary>The animator of the front, with a parameter "isOpen".</summary>
    public Animator? front;

    public ParticleEffect? drawerOpenEffect;
    public Sound? drawerOpenShotSound;
    public ParticleEffect? drawerCloseEffect;
    public Sound? drawerCloseShotSound;
    public ParticleEffect? drawerLockEffect;
    public Sound? drawerLockShotSound;
    public bool starterDrawerState;

    private SwingLeaf? leaf;

    public override bool IsOn => leaf?.IsOpen ?? false;

    protected override OpeningEffects OpenShot => new(drawerOpenEffect, drawerOpenShotSound);
    protected override OpeningEffects CloseShot => new(drawerCloseEffect, drawerCloseShotSound);
    protected override OpeningEffects LockShot => new(drawerLockEffect, drawerLockShotSound);

    public void SetDrawerState(bool isOn, bool playAnimate)
    {
        // The order matters: leaf is null until Begin, so the deferral has to short-circuit before
        // RattleIfLocked gets it. A locked drawer keeps its state even when the change isn't
        // animated, so Shut leaves it open.
        if (DeferUntilInit(ref starterDrawerState, isOn) || RattleIfLocked(leaf!, playAnimate))
        {
            return;
        }
        leaf!.Set(isOn, playAnimate);
        if (playAnimate)
        {
            Play(isOn ? OpenShot : CloseShot);
        }
    }

    public override void Shut() => SetDrawerState(false, playAnimate: false);

    protected override void Begin()
    {
        leaf = new()
        {
            OpenItem = onStateUiItem,
            ShutItem = offStateUiItem,
            OpenPicture = onStateDrawerObject,
            ShutPicture = offStateDrawerObject,
            Turning = [front],
        };
        // IsLocked is still false here, so a drawer that starts both open and locked does open
        // first.
        SetDrawerState(starterDrawerState, playAnimate: false);
    }

    protected override void OnObjectAwake()
    {
        base.OnObjectAwake();
        WhileEnabled(onStateUiItem.Pressed, HandlePress);
        WhileEnabled(offStateUiItem.Pressed, HandlePress);
    }

    private void HandlePress() => SetDrawerState(!IsOn, playAnimate: true);
}

/*
 * Covers the screen during loading. Activation puts the curtain at Y 0 and hides the world at
 * once; deactivation shows the world, moves the curtain up and switches it off when the tween
 * ends. The enable and disable hooks pick and clear the picture.
 */
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The curtain that hides loading. It closes at once and rises afterwards, with a random picture in its window.</summary>
public sealed class LoadPopup : Popup
{
    private const float RiseTime = 0.4f;
    private const float Height = 800;

    public List<SceneObject> loadingObjects = [];

    public override void SetActivate(bool activate)
    {
        Stage.Drawing.IsWorldHidden = activate;
        bool rises = !activate && IsEnabled;
        if (rises)
        {
            // Ends a rise already under way, so that a repeated call doesn't leave two tweens
            // moving the curtain.
            Stage.Tweens.Kill(Object.Id);
            Stage.Tweens.MoveLocalY(Object, Height, RiseTime, Object.Id).With(Ease.Fall).Then(() => base.SetActivate(false));
            PlayShotSound(starterShotSound);
            return;
        }
        LocalPosition = LocalPosition with { Y = 0 };
        base.SetActivate(activate);
    }

    protected override void OnObjectAwake() => HidePictures();

    protected override void OnObjectEnable()
    {
        if (loadingObjects.Count > 0)
        {
            Stage.Random.Pick(loadingObjects).SetActive(true);
        }
    }

    protected override void OnObjectDisable() => HidePictures();

    private void HidePictures() => loadingObjects.ForEach(picture => picture.SetActive(false));
}

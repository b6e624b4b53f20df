using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Cookware that works only while it is heated, such as a pan on the stove. It cools down at once when it is lifted.</summary>
public abstract class HeatedCookware : Cookware
{
    /// <summary>How it looks and sounds while it is hot.</summary>
    public SceneObject? heatedObject;
    public ParticleEffect? heatedLoopEffect;
    public Sound? heatedLoopSound;

    private bool isHeated;

    protected override bool IsHot => isHeated;

    /// <summary>The spots inside are locked while it hangs on a hook.</summary>
    protected override ControlSpotMode SpotMode => State == ObjectState.Hang ? ControlSpotMode.Lock : base.SpotMode;

    public void SetHeatState(bool heated, bool playAnimate)
    {
        if (isHeated != heated)
        {
            isHeated = heated;
            ShowHeat();
        }
        if (heated)
        {
            Cook(playAnimate);
        }
        else
        {
            Cooking.Stop();
        }
    }

    protected override void InitItem()
    {
        base.InitItem();
        ShowHeat();
    }

    protected override void OnObjectDragStart()
    {
        CoolDown();
        base.OnObjectDragStart();
    }

    protected override void OnStateChanged(bool playAnimate)
    {
        base.OnStateChanged(playAnimate);
        if (State == ObjectState.Hang)
        {
            DropContent(playAnimate);
            RefreshChildObjectMode();
        }
        CoolDown();
    }

    private void ShowHeat() => SetSpecialLook(new(heatedObject, heatedLoopEffect, heatedLoopSound), isHeated);

    private void CoolDown()
    {
        if (isHeated)
        {
            SetHeatState(false, playAnimate: true);
        }
    }
}

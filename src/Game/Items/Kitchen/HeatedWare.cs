using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Cooks only while something heats it: a pan on the stove. Lifted off, it is cold at once.</summary>
public abstract class HeatedWare : CookingWare
{
    /// <summary>How it looks and sounds while it is hot.</summary>
    public SceneObject? heatedObject;
    public ParticleEffect? heatedLoopEffect;
    public Sound? heatedLoopSound;

    private bool isHeated;

    protected override bool IsHot => isHeated;

    /// <summary>On a hook it is out of use.</summary>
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
            Work.Stop(); // whoever is busy can't be put down on a table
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

using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Lets the sky out of a marble: each has an act of its own, which goes on as long as the marble lies there.</summary>
public sealed partial class MagicAltar : FixedObject
{
    [Required] public KeepSpot keepSpot = null!;
    public ParticleEffect? putMarbleEffect;
    public Sound? putMarbleShotSound;

    /// <summary>A marble is known, and its act about to begin.</summary>
    public ParticleEffect? actionEffect;
    public Sound? actionShotSound;

    [Required, KeyedBy(typeof(SkyMarble))] public List<ActionData> actions = [];
    public float actionDelay = 1;
    public bool analyticsEvent;

    private int marbleId = -1;
    private bool isSwitching;

    private Item? Marble => keepSpot.ChildObjects is [Item first, ..] ? first : null;

    private int MarbleThere => (Marble as Item_MarbleOfSky)?.MarbleId ?? -1;

    private ActionData? Action => marbleId >= 0 && marbleId < actions.Count ? actions[marbleId] : null;

    /// <summary>The marble hasn't been taken away, or exchanged for another one.</summary>
    private bool IsWanted => MarbleThere == marbleId;

    protected override void OnObjectAwake()
    {
        foreach (var lit in actions.Where(lit => lit.removeAreaLight))
        {
            lit.Light.Begin(GetAreaParent(), lit.lightIntensity);
            lit.Light.Set(true);
        }
        keepSpot.OnOrganizeChildComplete.Add(Receive);
        keepSpot.OnRemoveChild.Add((_, _) => RefreshAction());
    }

    private void Receive(DraggableObject marble, bool playAnimate)
    {
        if (playAnimate)
        {
            PlayEffect(putMarbleEffect, loop: false);
            PlayShotSound(putMarbleShotSound);
        }
        RefreshAction();
    }

    /// <summary>While an act begins, the altar looks again as soon as it has begun.</summary>
    private void RefreshAction()
    {
        if (isSwitching || IsWanted)
        {
            return;
        }
        Action?.Stop(this);
        marbleId = MarbleThere;
        if (Action is not null)
        {
            isSwitching = true;
            PlayEffect(actionEffect, loop: false);
            PlayShotSound(actionShotSound);
            Stage.Tweens.Delay(actionDelay, DelayedCall, ShowPlace);
        }
        if (marbleId >= 0 && analyticsEvent && GetAreaParent() is { } area)
        {
            Statistics.Count("World_UseMagicAltar", ("Area", area.AreaId), ("Marble", Marble!.data.ToItemData().GetItemName()));
        }
    }

    private void ShowPlace()
    {
        float time = 0;
        if (IsWanted && Action!.scrollArea && GetAreaParent() == World.CurrentArea && GameManager.GetPlayScreen() is { } screen)
        {
            time = Action.scrollDuration;
            screen.Lead(this, screen.GetScreenSection(), Action.targetAreaSection, time, screen.ScrollToSection);
        }
        Stage.Tweens.Delay(time, DelayedCall, StartAction);
    }

    private void StartAction()
    {
        if (IsWanted)
        {
            Action!.Start(this);
            Stage.Tweens.Delay(Action.Delay, DelayedCall, EndSwitching);
        }
        else
        {
            EndSwitching();
        }
    }

    private void EndSwitching()
    {
        isSwitching = false;
        RefreshAction();
    }
}

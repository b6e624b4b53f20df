using Marigold.Engine;

namespace Marigold.Game;

/// <summary>An altar on which each kind of marble starts an action, which runs as long as the marble lies there.</summary>
public sealed partial class MagicAltar : FixedObject
{
    [Required] public KeepSpot keepSpot = null!;
    public ParticleEffect? putMarbleEffect;
    public Sound? putMarbleShotSound;

    /// <summary>Played when an action is about to start.</summary>
    public ParticleEffect? actionEffect;
    public Sound? actionShotSound;

    [Required, KeyedBy(typeof(SkyMarble))] public List<ActionData> actions = [];
    public float actionDelay = 1;
    public bool analyticsEvent;

    private int currentMarbleId = -1;
    private bool isSwitching;

    private Item? Marble => keepSpot.ChildObjects is [Item first, ..] ? first : null;

    private int PlacedMarbleId => (Marble as Item_MarbleOfSky)?.MarbleId ?? -1;

    private ActionData? Action => actions.ElementAtOrDefault(currentMarbleId);

    /// <summary>Whether the marble on the altar is still the one of the current action.</summary>
    private bool IsUpToDate => PlacedMarbleId == currentMarbleId;

    protected override void OnObjectAwake()
    {
        foreach (var action in actions.Where(action => action.removeAreaLight))
        {
            action.Light.Begin(GetAreaParent(), action.lightIntensity);
            action.Light.Set(true);
        }
        keepSpot.OnOrganizeChildComplete.Add(OnMarblePlaced);
        keepSpot.OnRemoveChild.Add((_, _) => RefreshAction());
    }

    private void OnMarblePlaced(DraggableObject marble, bool playAnimate)
    {
        if (playAnimate)
        {
            PlayEffect(putMarbleEffect, loop: false);
            PlayShotSound(putMarbleShotSound);
        }
        RefreshAction();
    }

    /// <summary>Switches to the action of the marble on the altar. If another action is just starting, this happens afterwards.</summary>
    private void RefreshAction()
    {
        if (isSwitching || IsUpToDate)
        {
            return;
        }
        Action?.Stop(this);
        currentMarbleId = PlacedMarbleId;
        if (Action is not null)
        {
            isSwitching = true;
            PlayEffect(actionEffect, loop: false);
            PlayShotSound(actionShotSound);
            Stage.Tweens.Delay(actionDelay, DelayedCall, ScrollToAction);
        }
        if (currentMarbleId >= 0 && analyticsEvent && GetAreaParent() is { } area)
        {
            Statistics.Count("World_UseMagicAltar", ("Area", area.AreaId), ("Marble", Marble!.data.ToItemData().GetItemName()));
        }
    }

    private void ScrollToAction()
    {
        float time = 0;
        if (IsUpToDate && Action!.scrollArea && GameManager.GetPlayScreen() is { } screen)
        {
            time = Action.scrollDuration;
            screen.ScrollAlong(this, screen.GetScreenSection(), Action.targetAreaSection, time, screen.ScrollToSection);
        }
        Stage.Tweens.Delay(time, DelayedCall, StartAction);
    }

    private void StartAction()
    {
        if (IsUpToDate)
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

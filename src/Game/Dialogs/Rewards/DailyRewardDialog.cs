/*
 * Runs a daily streak on two values in GameData: Combo, the index of the next reward, and DueTime,
 * when it falls due. Show calls Refresh, which restarts the streak after a missed day, marks the
 * boxes and opens or completes the offer. Claim moves both values on, pays and finishes after a
 * short celebration. Meanwhile Tick counts down to nextChange and then refreshes the dialog. The
 * boxes are built once on awake in the order of the configured rewards, so both lists share their
 * indexes.
 */
using System.Globalization;
using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Gives a reward each day. Consecutive days lead through the whole list; after a missed day it starts over.</summary>
public sealed class DailyRewardDialog : UiDialog
{
    private const float RewardedTime = 1.5f;

    [Required] public RewardOffer offer = null!;
    [Required] public Text timeTitleText = null!;
    [Required] public Text timeCounterText = null!;
    [Required] public ScrollArea rewardScrollArea = null!;
    [Required] public DailyRewardDialog_RewardBox rewardBoxPrefab = null!;
    public int rewardBoxSpace = 10;
    public ParticleEffect? rewardedShotEffect;
    public Sound? rewardedShotSound;

    private readonly List<DailyRewardDialog_RewardBox> boxes = [];

    /// <summary>When the content of the dialog changes next.</summary>
    private DateTime nextChange;

    private static GameConfig.DailyRewardConfig Daily => GameConfig.DailyReward;

    /// <summary>The index of the next reward.</summary>
    private static int Combo
    {
        // Brings a stored value into the list: with 7 rewards, -1 reads as 0 and 9 as 2.
        get => Math.Max(GameData.Player.DailyRewardCombo, 0) % Daily.Rewards.Count;
        set => GameData.Player.DailyRewardCombo = value % Daily.Rewards.Count;
    }

    private static DateTime DueTime
    {
        get => GameData.Times[(int)Daily.TimeKey];
        set => GameData.Times[(int)Daily.TimeKey] = value;
    }

    public override void Show(bool playAnimate)
    {
        if (!IsForced)
        {
            Refresh();
        }
        base.Show(playAnimate);
    }

    protected override void OnObjectAwake()
    {
        WhileEnabled(offer.Taken, Claim);
        float step = rewardBoxPrefab.boxSize.X + rewardBoxSpace;
        for (int day = 0; day < Daily.Rewards.Count; day++)
        {
            // Places the box by its centre. With a width of 150 and a space of 10, the centres are
            // 85, 245 and 405, and three boxes make the content 490 long, with a space at both
            // ends.
            var place = new Vector3(rewardBoxSpace + rewardBoxPrefab.boxSize.X / 2 + day * step, 0, 0);
            var box = Stage.CopyInto(rewardBoxPrefab.Object, rewardScrollArea.content, place).Get<DailyRewardDialog_RewardBox>()!;
            box.InitBox(day, Daily.Rewards[day]);
            boxes.Add(box);
        }
        rewardScrollArea.ContentLength = rewardBoxSpace + boxes.Count * step;
        WhileListening(GameEvent.UpdateIap, RefreshIfOpen);
    }

    protected override void ResetContent()
    {
        offer.Withdraw();
        CancelInvoke(Tick);
        timeTitleText.text = "";
        timeCounterText.text = "";
    }

    private void Claim(int value, string method)
    {
        // Read before Combo moves on, because the rest of the method deals with the claimed day.
        // After the last reward Combo is 0 again, while day still points to the last box.
        int day = Combo;
        Combo = day + 1;
        DueTime = GameData.Clock.NextDay;
        GameData.Player.AddMoney(Daily.Rewards[day].CurrencyType, value);
        Statistics.Count("DailyReward_Claim", ("Combo", day + 1), ("Method", method));
        GameManager.TriggerEvent(GameEvent.UpdateMoney);
        // Changes this box alone. After the last reward, Refresh would show no box as collected,
        // since Combo is back at 0.
        boxes[day].State = ButtonState.Complete;
        PlayShotEffect(rewardedShotEffect, boxes[day].rewardEffectPoint.Position);
        PlayShotSound(rewardedShotSound);
        CountDownTo(DueTime, "Next reward in:");
        FinishLater(after: RewardedTime);
    }

    private void Refresh()
    {
        // Compares dates, so the whole due day counts. After a claim on Monday, any time on
        // Tuesday continues the streak, and Wednesday starts it over.
        if (GameData.Clock.Now.Date > DueTime.Date)
        {
            Combo = 0;
        }
        bool isDue = GameData.IsTimeReached(Daily.TimeKey);
        for (int day = 0; day < boxes.Count; day++)
        {
            boxes[day].State = day < Combo ? ButtonState.Complete : day == Combo && isDue ? ButtonState.Enable : ButtonState.Disable;
        }
        if (isDue)
        {
            offer.Open(Daily.Rewards[Combo]);
            CountDownTo(GameData.Clock.NextDay, GameData.Player.UnlockGame ? "Time's up in:" : "Today's reward:");
        }
        else
        {
            offer.Complete();
            CountDownTo(DueTime, "Next reward in:");
        }
    }

    private void CountDownTo(DateTime time, string title)
    {
        nextChange = time;
        timeTitleText.text = title;
        // Replaces the countdown already running; the delay of 0 shows the new time without
        // waiting for the first interval.
        CancelInvoke(Tick);
        InvokeRepeating(Tick, 0, 1);
    }

    private void Tick()
    {
        var left = nextChange - GameData.Clock.Now;
        if (left > TimeSpan.Zero)
        {
            timeCounterText.text = left.ToString(@"hh\:mm\:ss", CultureInfo.InvariantCulture);
        }
        else
        {
            // While the dialog is forced this does nothing, and the next Tick tries again.
            RefreshIfOpen();
        }
    }

    private void RefreshIfOpen()
    {
        if (IsDisplaying && !IsForced)
        {
            Refresh();
        }
    }
}

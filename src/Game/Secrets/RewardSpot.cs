using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Now and then a coin lies here, or a present. Whoever touches it has it, and after a while there is another one.</summary>
public sealed class RewardSpot : EnvironmentObject
{
    private const float GrowTime = 0.25f;

    [Required] public TouchItem uiItem = null!;
    [Required] public SceneObject surpriseRewardObject = null!;
    [Required] public SceneObject normalRewardObject = null!;
    [Required] public Sprite normalRewardCurrencyIcon = null!;
    public ParticleEffect? collectEffect;
    public Sound? collectShotSound;

    /// <summary>Without it there is one reward only.</summary>
    public bool autoRespawn = true;

    /// <summary>Seconds from one reward to the next, at least and at most.</summary>
    public Vector2 spawnCooldown = new(30, 60);

    /// <summary>In percent: that there is one from the start, and that it is a present.</summary>
    public float spawnOnStartChance = 50;
    public float surpriseRewardSpawnChance = 10;

    /// <summary>How much there is of each currency, and how often.</summary>
    [KeyedBy(typeof(Currency))] public List<(int Least, int Most)> normalRewardValues = [];
    [KeyedBy(typeof(Currency))] public List<float> normalRewardSpawnChances = [75, 20, 5];

    private Currency currency;
    private RewardState state;
    private bool wasShown;

    /// <summary>Raised after a reward was taken, when the spot is empty.</summary>
    public Event<RewardSpot> OnClaimReward { get; } = new();

    private Tag Growing => TagOf("_animate-reward");

    private enum RewardState
    {
        Idle,
        NormalReward,
        SurpriseReward,
    }

    protected override void OnObjectAwake()
    {
        if (Stage.Random.Happens(spawnOnStartChance))
        {
            ShowReward(playAnimate: false);
        }
        else
        {
            Clear();
        }
        WhileEnabled(uiItem.Clicked, Claim);
    }

    private void ShowReward(bool playAnimate)
    {
        wasShown = true;
        if (Stage.Random.Happens(surpriseRewardSpawnChance))
        {
            Show(RewardState.SurpriseReward);
        }
        else
        {
            currency = (Currency)Stage.Random.PickIndex(normalRewardSpawnChances);
            normalRewardCurrencyIcon.picture = GameConfig.Currency.Icons[(int)currency].Picture;
            Show(RewardState.NormalReward);
        }
        if (playAnimate)
        {
            Object.LocalScale = default;
            Stage.Tweens.Scale(Object, new(1), GrowTime, Growing);
        }
    }

    private void Show(RewardState next)
    {
        state = next;
        uiItem.Object.SetActive(next != RewardState.Idle);
        normalRewardObject.SetActive(next == RewardState.NormalReward);
        surpriseRewardObject.SetActive(next == RewardState.SurpriseReward);
    }

    private void Clear()
    {
        Show(RewardState.Idle);
        if (autoRespawn || !wasShown)
        {
            float pause = Stage.Random.Range(spawnCooldown.X, spawnCooldown.Y);
            Stage.Tweens.Delay(pause, DelayedCall, () => ShowReward(playAnimate: true));
        }
    }

    private void Claim()
    {
        if (state == RewardState.Idle || (state == RewardState.SurpriseReward && !Unwrap()))
        {
            return;
        }
        if (state == RewardState.NormalReward)
        {
            PlayEffect(collectEffect, loop: false);
            PlayShotSound(collectShotSound);
            var (least, most) = normalRewardValues[(int)currency];
            MoneyPanel.GiveMoney(currency, Stage.Random.Range(least, most + 1), Position);
        }
        Clear();
        OnClaimReward.Raise(this);
    }

    /// <summary>A dialog shows what is in the present. Without it the present stays wrapped.</summary>
    private static bool Unwrap()
    {
        if (GameManager.GetPlayScreen()?.surpriseRewardDialog is not { IsForced: false, IsDisplaying: false } dialog)
        {
            return false;
        }
        dialog.InitSurpriseReward();
        dialog.Show(playAnimate: true);
        return true;
    }
}

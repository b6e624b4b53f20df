using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A spot at which money or a gift appears from time to time, for the player to tap.</summary>
public sealed class RewardSpot : EnvironmentObject
{
    private const float GrowTime = 0.25f;

    [Required] public TouchItem uiItem = null!;
    [Required] public SceneObject surpriseRewardObject = null!;
    [Required] public SceneObject normalRewardObject = null!;
    [Required] public Sprite normalRewardCurrencyIcon = null!;
    public ParticleEffect? collectEffect;
    public Sound? collectShotSound;

    /// <summary>Whether there is another reward after the first one.</summary>
    public bool autoRespawn = true;

    /// <summary>Minimum and maximum seconds until the next reward.</summary>
    public Vector2 spawnCooldown = new(30, 60);

    /// <summary>The chances that there is a reward at the start, and that a reward is a gift, in percent.</summary>
    public float spawnOnStartChance = 50;
    public float surpriseRewardSpawnChance = 10;

    /// <summary>The range of amounts for each currency, and the weight of each currency.</summary>
    [KeyedBy(typeof(Currency))] public List<(int Min, int Max)> normalRewardValues = [];
    [KeyedBy(typeof(Currency))] public List<float> normalRewardSpawnChances = [75, 20, 5];

    private Currency currency;
    private RewardState state;
    private bool wasShown;

    /// <summary>Raised when a reward was taken and the spot is empty.</summary>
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
        if (state == RewardState.SurpriseReward && !Unwrap())
        {
            return;
        }
        if (state == RewardState.NormalReward)
        {
            PlayEffect(collectEffect, loop: false);
            PlayShotSound(collectShotSound);
            var (min, max) = normalRewardValues[(int)currency];
            MoneyPanel.GiveMoney(currency, Stage.Random.Range(min, max + 1), Position);
        }
        Clear();
        OnClaimReward.Raise(this);
    }

    /// <summary>Opens the dialog with the content of the gift. Returns false if it can't be opened, and the gift stays.</summary>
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

using System.Globalization;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// Offers something for a video, or for free to owners of the full game, followed by a cooldown. It manages its buttons and times itself; a
/// dialog only opens the offer and handles <see cref="Taken"/>.
/// </summary>
public sealed class VideoOffer : GameListener
{
    [Required] public TouchItem videoUiItem = null!;
    [Required] public SceneObject enableStateVideoButton = null!;
    [Required] public SceneObject disableStateVideoButton = null!;

    // Only needed if there is a cooldown.
    public SceneObject? cooldownStateVideoButton;
    public SceneObject? completeStateVideoButton;
    public Text? videoCooldownText;

    // For owners of the full game; missing if they never get this offer.
    public TouchItem? freeUiItem;
    public SceneObject? enableStateFreeButton;
    public SceneObject? cooldownStateFreeButton;
    public SceneObject? completeStateFreeButton;
    public Text? freeCooldownText;

    private TimeKey? timeKey;
    private float videoCooldown;
    private float freeCooldown;
    private bool isOpen;

    /// <summary>Raised when the offer was taken: true for a video, false for free.</summary>
    public Event<bool> Taken { get; } = new();

    private OfferOption Video => field ??= new(
        new(videoUiItem, enableStateVideoButton, disableStateVideoButton, cooldownStateVideoButton, completeStateVideoButton),
        videoCooldownText);

    private OfferOption? Free => field ??= freeUiItem is null
        ? null
        : new(new(freeUiItem, enableStateFreeButton!, null, cooldownStateFreeButton, completeStateFreeButton), freeCooldownText);

    /// <summary>When the offer is available; without a time key, always.</summary>
    private DateTime Due => timeKey is { } key ? GameData.Times[(int)key] : default;

    private OfferOption Current => GameData.Player.UnlockGame ? Free ?? Video : Video;

    private UiDialog? Dialog => field ??= Object.GetInParents<UiDialog>();

    /// <summary>Shows the offer. With a time key, it is available from that time on, and again after the cooldown in seconds.</summary>
    public void Open(TimeKey? timeKey = null, float videoCooldown = 0, float freeCooldown = 0)
    {
        (this.timeKey, this.videoCooldown, this.freeCooldown) = (timeKey, videoCooldown, freeCooldown);
        isOpen = true;
        Refresh();
    }

    /// <summary>Shows that the offer was taken, or isn't needed any more.</summary>
    public void Complete() => Close(ButtonState.Complete);

    /// <summary>Hides the offer.</summary>
    public void Withdraw() => Close(ButtonState.Hidden);

    protected override void OnAwake()
    {
        WhileEnabled(videoUiItem.Clicked, ShowVideo);
        if (freeUiItem is not null)
        {
            WhileEnabled(freeUiItem.Clicked, () => Take(isVideo: false));
        }
        WhileListening(GameEvent.UpdateIap, Refresh);
    }

    private void Close(ButtonState state)
    {
        isOpen = false;
        Show(state);
    }

    private void Refresh()
    {
        if (!isOpen)
        {
            return;
        }
        var wait = Due - GameData.Clock.Now;
        bool isReady = wait <= TimeSpan.Zero;
        bool isAvailable = GameData.Player.UnlockGame || GameManager.IsVideoAdAvailable;
        Show(!isReady ? ButtonState.Cooldown : isAvailable ? ButtonState.Enable : ButtonState.Disable);
        if (!isReady && Current.Time is { } time)
        {
            time.text = wait.ToString(@"mm\:ss", CultureInfo.InvariantCulture);
        }
        if (Current.Button.State != ButtonState.Enable)
        {
            Invoke(Refresh, 1);
        }
    }

    private void Show(ButtonState state)
    {
        CancelInvoke(Refresh);
        Show(Video, state);
        Show(Free, state);
    }

    private void Show(OfferOption? option, ButtonState state)
    {
        option?.Button.Item.Object.SetActive(option == Current);
        option?.Button.State = option == Current ? state : ButtonState.Hidden;
    }

    /// <summary>Shows a video. Until it ends, the dialog keeps its content, even if it is hidden.</summary>
    private void ShowVideo()
    {
        if (Dialog is { IsForced: true })
        {
            return; // another finger has just taken something else
        }
        Dialog?.IsForced = true;
        GameManager.ShowVideoAd(watched =>
        {
            Dialog?.IsForced = false;
            if (watched)
            {
                Take(isVideo: true);
            }
            else if (Dialog is { IsDisplaying: false })
            {
                Dialog.Hide(playAnimate: false);
            }
            else
            {
                Refresh();
            }
        });
    }

    private void Take(bool isVideo)
    {
        if (!isOpen)
        {
            return;
        }
        if (timeKey is { } key)
        {
            GameData.Times[(int)key] = GameData.Clock.Now.AddSeconds(isVideo ? videoCooldown : freeCooldown);
        }
        Complete();
        Taken.Raise(isVideo);
    }

    /// <summary>One of the two ways to take the offer: its button and the text for the cooldown.</summary>
    private sealed record OfferOption(StateButton Button, Text? Time);
}

using System.Globalization;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// Offers something for a film, or for nothing to who owns the whole game. Afterwards it rests for a while. It looks after its buttons
/// and times itself; a dialog only says what it offers and hears when it was taken.
/// </summary>
public sealed class VideoOffer : GameListener
{
    [Required] public TouchItem videoUiItem = null!;
    [Required] public SceneObject enableStateVideoButton = null!;
    [Required] public SceneObject disableStateVideoButton = null!;

    // Only what rests has these.
    public SceneObject? cooldownStateVideoButton;
    public SceneObject? completeStateVideoButton;
    public Text? videoCooldownText;

    // How who owns the whole game takes it; left out if she is never asked.
    public TouchItem? freeUiItem;
    public SceneObject? enableStateFreeButton;
    public SceneObject? cooldownStateFreeButton;
    public SceneObject? completeStateFreeButton;
    public Text? freeCooldownText;

    private TimeKey timeKey;
    private float videoCooldown;
    private float freeCooldown;
    private bool isOpen;

    /// <summary>It was taken: true for a film, false for free.</summary>
    public Event<bool> Taken { get; } = new();

    private Way Video => field ??= new(
        videoUiItem, new(videoUiItem, enableStateVideoButton, disableStateVideoButton, cooldownStateVideoButton, completeStateVideoButton), videoCooldownText);

    private Way? Free => field ??= freeUiItem is null
        ? null
        : new(freeUiItem, new(freeUiItem, enableStateFreeButton!, null, cooldownStateFreeButton, completeStateFreeButton), freeCooldownText);

    private Way Current => GameData.Player.UnlockGame ? Free ?? Video : Video;

    private UiDialog? Dialog => field ??= Object.GetInParents<UiDialog>();

    /// <summary>
    /// Makes the offer, with the moment from which on it can be taken, and the seconds for which it rests then. If nothing is said, it
    /// never rests.
    /// </summary>
    public void Open(TimeKey timeKey = TimeKey.Default, float videoCooldown = 0, float freeCooldown = 0)
    {
        (this.timeKey, this.videoCooldown, this.freeCooldown) = (timeKey, videoCooldown, freeCooldown);
        isOpen = true;
        Refresh();
    }

    /// <summary>Shows that it was taken, or that it isn't needed any more.</summary>
    public void Complete() => Close(ButtonState.Complete);

    /// <summary>Takes the offer back.</summary>
    public void Withdraw() => Close(ButtonState.Hidden);

    protected override void OnAwake()
    {
        WhileEnabled(Video.Item.Clicked, ShowFilm);
        if (Free is not null)
        {
            WhileEnabled(Free.Item.Clicked, () => Take(isVideo: false));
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
        bool isReady = GameData.IsTimeReached(timeKey);
        bool isThere = GameData.Player.UnlockGame || GameManager.IsFilmAvailable;
        Show(!isReady ? ButtonState.Cooldown : isThere ? ButtonState.Enable : ButtonState.Disable);
        if (!isReady && Current.Time is { } time)
        {
            time.text = (GameData.Times[(int)timeKey] - GameData.Clock.Now).ToString(@"mm\:ss", CultureInfo.InvariantCulture);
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

    private void Show(Way? way, ButtonState state)
    {
        way?.Item.Object.SetActive(way == Current);
        way?.Button.State = way == Current ? state : ButtonState.Hidden;
    }

    /// <summary>Whatever happens to the dialog meanwhile, it keeps what the film is watched for.</summary>
    private void ShowFilm()
    {
        if (Dialog is { IsForced: true })
        {
            return; // another finger has just taken something else
        }
        Dialog?.IsForced = true;
        GameManager.ShowFilm(watched =>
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
        if (isOpen)
        {
            GameData.Times[(int)timeKey] = GameData.Clock.Now.AddSeconds(isVideo ? videoCooldown : freeCooldown);
            Complete();
            Taken.Raise(isVideo);
        }
    }

    /// <summary>One of its two ways: the button with its faces, and the text for how long it rests.</summary>
    private sealed record Way(TouchItem Item, StateButton Button, Text? Time);
}

using Marigold.Engine;

namespace Marigold.Game;

/// <summary>An instrument. A person who holds it plays it, and characters nearby react. A tap plays a single note.</summary>
public sealed class Item_MusicInstrument : Item
{
    /// <summary>Seconds that the characters listen before they react.</summary>
    private const float ListeningTime = 2;

    public ClickSettings clickSettings = new();
    public PlayMusicSettings playMusicSettings = new();

    /// <summary>The chance of each character to react, in percent, and the distance at which they hear the music.</summary>
    public float triggerEmotionChance = 50;
    public float triggerEmotionRadius = 150;
    public Emotion emotion;

    /// <summary>Whether the reaction also plays its sound and effect.</summary>
    public bool playAnimateEmotion;

    private SpecialLook? playingLook;

    public bool IsPlayingMusic => playingLook is not null;

    /// <summary>The person who plays it. Null in the dock, but not on a toy horse that a finger carries.</summary>
    private Human? Player => (Holder as HeldPoint)?.Owner is Human player && player.GetDragObjectParent().DraggableMode != DraggableMode.Collect
        ? player
        : null;

    protected override void InitItem()
    {
        base.InitItem();
        if (anim is not null)
        {
            anim.keepsStateWhenHidden = true;
        }
    }

    protected override void OnObjectEnable()
    {
        base.OnObjectEnable();
        RefreshPlayMusic();
    }

    protected override void OnModeChanged()
    {
        base.OnModeChanged();
        RefreshPlayMusic();
    }

    protected override void OnStateChanged(bool playAnimate)
    {
        base.OnStateChanged(playAnimate);
        RefreshPlayMusic();
    }

    protected override Sound? GetClickSound() =>
        clickSettings.clickShotSounds is { Count: > 0 } notes ? Stage.Random.Pick(notes) : base.GetClickSound();

    protected override void OnObjectClick()
    {
        base.OnObjectClick();
        if (State is not (ObjectState.Idle or ObjectState.Keep or ObjectState.Hang))
        {
            return;
        }
        anim?.Play(clickSettings.clickAnimationState);
        PlayEffect(clickSettings.clickEffect, loop: false);
        if (clickSettings.triggerEmotion)
        {
            TriggerDisplayEmotion();
        }
    }

    private void RefreshPlayMusic()
    {
        if (!Object.IsActive || !IsInitItem)
        {
            return;
        }
        if (Player is { IsInitHuman: true })
        {
            StartPlayMusic();
        }
        else
        {
            StopPlayMusic();
        }
    }

    private void StartPlayMusic()
    {
        if (IsPlayingMusic || !IsUsable)
        {
            return;
        }
        var tunes = playMusicSettings.playingMusicLoopSounds;
        var tune = tunes.Count > 0 ? Stage.Random.Pick(tunes) : null;
        playingLook = new(LoopEffect: playMusicSettings.playingMusicLoopEffect, LoopSound: tune);
        SetSpecialLook(playingLook, true);
        anim?.Play(playMusicSettings.playingMusicAnimationState);
        if (playMusicSettings.triggerEmotion)
        {
            // With this tag, it is cancelled when the instrument changes hands.
            Stage.Tweens.Delay(ListeningTime, Object.Id, () =>
            {
                if (IsPlayingMusic)
                {
                    TriggerDisplayEmotion();
                }
            });
        }
    }

    private void StopPlayMusic()
    {
        if (playingLook is { } look)
        {
            playingLook = null;
            SetSpecialLook(look, false);
            anim?.Play("idle");
        }
    }

    /// <summary>Lets characters nearby react: animals to any sound, people only when another person plays.</summary>
    private void TriggerDisplayEmotion()
    {
        foreach (var neighbour in Neighbours.Around(Object, triggerEmotionRadius))
        {
            bool isListening = neighbour is Animal || (Player is { } player && player != neighbour);
            if (isListening && Stage.Random.Happens(triggerEmotionChance))
            {
                neighbour.EmotionDisplay(emotion, playAnimateEmotion);
            }
        }
    }

    /// <summary>What a tap does. One of the sounds is picked at random.</summary>
    public sealed class ClickSettings
    {
        public string clickAnimationState = "idle";
        public ParticleEffect? clickEffect;
        public List<Sound> clickShotSounds = [];

        /// <summary>Whether characters nearby react.</summary>
        public bool triggerEmotion;
    }

    /// <summary>What happens while a person plays. One of the sounds is picked at random and looped.</summary>
    public sealed class PlayMusicSettings
    {
        public string playingMusicAnimationState = "idle";
        public ParticleEffect? playingMusicLoopEffect;
        public List<Sound> playingMusicLoopSounds = [];

        /// <summary>Whether characters nearby react after a while.</summary>
        public bool triggerEmotion;
    }
}

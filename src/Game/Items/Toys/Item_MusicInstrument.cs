using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Whoever holds it plays it, and the neighbours are delighted. A tap only makes one sound.</summary>
public sealed class Item_MusicInstrument : Item
{
    /// <summary>So long they listen before they show what they think of it.</summary>
    private const float ListeningTime = 2;

    public ClickSettings clickSettings = new();
    public PlayMusicSettings playMusicSettings = new();

    /// <summary>How likely each of the neighbours shows something, in percent, and how far away one hears it.</summary>
    public float triggerEmotionChance = 50;
    public float triggerEmotionRadius = 150;
    public Emotion emotion;

    /// <summary>They do it aloud.</summary>
    public bool playAnimateEmotion;

    private SpecialLook? playing;

    public bool IsPlayingMusic => playing is not null;

    /// <summary>Who holds it. In the dock, and on the way there, nobody plays.</summary>
    private Human? Player =>
        GetAreaParent() is not null && (Holder as HeldPoint)?.Owner is Human { DraggableMode: not DraggableMode.Collect } player ? player : null;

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
        if (IsPlayingMusic || IsDoingSomething || IsStackParent)
        {
            return;
        }
        var tunes = playMusicSettings.playingMusicLoopSounds;
        playing = new(LoopEffect: playMusicSettings.playingMusicLoopEffect, LoopSound: tunes.Count > 0 ? Stage.Random.Pick(tunes) : null);
        SetSpecialLook(playing, true);
        anim?.Play(playMusicSettings.playingMusicAnimationState);
        if (playMusicSettings.triggerEmotion)
        {
            Stage.Tweens.Delay(ListeningTime, DelayedCall, () =>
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
        if (playing is { } look)
        {
            playing = null;
            SetSpecialLook(look, false);
            anim?.Play("idle");
        }
    }

    /// <summary>Animals always listen; people only to somebody who plays.</summary>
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

    /// <summary>What a tap does. Of the notes one is heard.</summary>
    public sealed class ClickSettings
    {
        public string clickAnimationState = "idle";
        public ParticleEffect? clickEffect;
        public List<Sound> clickShotSounds = [];

        /// <summary>The neighbours show what they think of it.</summary>
        public bool triggerEmotion;
    }

    /// <summary>What it is like while somebody plays. Of the tunes one is heard, again and again.</summary>
    public sealed class PlayMusicSettings
    {
        public string playingMusicAnimationState = "idle";
        public ParticleEffect? playingMusicLoopEffect;
        public List<Sound> playingMusicLoopSounds = [];

        /// <summary>After a while the neighbours show what they think of it.</summary>
        public bool triggerEmotion;
    }
}

using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Music and short sounds. A radio can force its music: then nothing else changes it until the radio lets go.</summary>
public sealed class GameAudio
{
    /// <summary>So many short sounds at once are as loud as they were written: a tap has no more. When fingers drum, each gets softer.</summary>
    private const double Few = 2;

    /// <summary>Seconds after which a sound hardly counts any more.</summary>
    private const double Memory = 0.8;

    /// <summary>For so many seconds after a lesson has said something, everything else is half as loud.</summary>
    private const double Attention = 1.5;

    private readonly HashSet<Sound> shots = [];
    private FrameClock clock = null!;
    private Mixer? mixer;
    private long frame;
    private double crowd;
    private double attentionEnd;
    private bool isForceMusic;

    public void Init(Mixer mixer, FrameClock clock)
    {
        this.mixer = mixer;
        this.clock = clock;
        RefreshVolumes();
    }

    public void RefreshVolumes()
    {
        mixer!.Music.Volume = GameData.Setting.AudioMusicVolume;
        mixer.Shots.Volume = GameData.Setting.AudioSoundVolume;
    }

    public void PlayMusic(Sound? clip, bool force)
    {
        if (!isForceMusic || force)
        {
            mixer?.Music.Play(clip, loop: true);
        }
    }

    public void StopMusic() => mixer?.Music.Stop();

    public void EnableForceMusic() => isForceMusic = true;

    public void DisableForceMusic() => isForceMusic = false;

    /// <summary>
    /// The setting counts twice, here and in the source: low settings are really quiet. Of several equal sounds in a frame one is heard:
    /// when a heap of things lands, they would only be louder.
    /// </summary>
    /// <param name="leads">A lesson says it: that must be heard whatever the fingers do.</param>
    public void PlayShotSound(Sound? clip, bool leads)
    {
        if (mixer is null || clip is null)
        {
            return;
        }
        if (frame != clock.Frame)
        {
            crowd *= Math.Exp((frame - clock.Frame) * FrameClock.FrameTime / Memory);
            frame = clock.Frame;
            shots.Clear();
        }
        if (leads)
        {
            attentionEnd = clock.Now + Attention;
        }
        if (shots.Add(clip))
        {
            crowd++;
            mixer.Shots.PlayShot(clip, GameData.Setting.AudioSoundVolume * (leads ? 1 : Modesty()));
        }
    }

    public void StopShotSound() => mixer?.Shots.Stop();

    private float Modesty() => (float)(Math.Pow(Math.Min(1, Few / crowd), 0.8) * (clock.Now < attentionEnd ? 0.5 : 1));
}

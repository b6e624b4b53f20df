using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Music and short sounds. A radio can force its music: then nothing else changes it until the radio lets go.</summary>
public sealed class GameAudio
{
    private readonly HashSet<Sound> shots = [];
    private FrameClock clock = null!;
    private Mixer? mixer;
    private long frame;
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
    public void PlayShotSound(Sound? clip)
    {
        if (mixer is null || clip is null)
        {
            return;
        }
        if (frame != clock.Frame)
        {
            frame = clock.Frame;
            shots.Clear();
        }
        if (shots.Add(clip))
        {
            mixer.Shots.PlayShot(clip, GameData.Setting.AudioSoundVolume);
        }
    }

    public void StopShotSound() => mixer?.Shots.Stop();
}

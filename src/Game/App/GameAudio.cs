using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Plays music and sound effects. While a radio forces its music, ordinary calls don't change it.</summary>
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
    /// Plays a sound effect, but only once per frame: when many items land together, copies would only make it louder. The volume setting
    /// is applied twice, here and in the channel, so that low settings are really quiet.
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

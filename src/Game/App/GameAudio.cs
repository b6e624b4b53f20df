using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Plays music and sound effects. While a radio forces its music, ordinary calls don't change it.</summary>
public sealed class GameAudio
{
    private Mixer? mixer;
    private bool isForceMusic;

    public void Init(Mixer mixer)
    {
        this.mixer = mixer;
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
    /// Plays a sound effect. The volume setting is applied twice, here and in the channel, so that low settings are really quiet.
    /// </summary>
    public void PlayShotSound(Sound? clip)
    {
        if (clip is not null)
        {
            mixer?.Shots.PlayShot(clip, GameData.Setting.AudioSoundVolume);
        }
    }

    public void StopShotSound() => mixer?.Shots.Stop();
}

/*
 * Connects the muting in VolumeButton to the saved music volume and its configured default.
 */
namespace Marigold.Game;

public sealed class SettingMusicButton : VolumeButton
{
    protected override float Volume { get => GameData.Setting.AudioMusicVolume; set => GameData.Setting.AudioMusicVolume = value; }

    protected override float DefaultVolume => GameConfig.Setting.AudioMusicVolume;
}

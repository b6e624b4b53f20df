/*
 * Connects the muting in VolumeButton to the saved sound volume and its configured default.
 */
namespace Marigold.Game;

public sealed class SettingSoundButton : VolumeButton
{
    protected override float Volume { get => GameData.Setting.AudioSoundVolume; set => GameData.Setting.AudioSoundVolume = value; }

    protected override float DefaultVolume => GameConfig.Setting.AudioSoundVolume;
}

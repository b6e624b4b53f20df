using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Mutes sounds or music, and unmutes them at the default volume.</summary>
public abstract class VolumeButton : UiButton
{
    [OwnPart] public Toggle toggle = null!;

    protected abstract float Volume { get; set; }

    protected abstract float DefaultVolume { get; }

    protected override void OnObjectEnable() => toggle.IsOn = Volume > 0;

    protected override void OnButtonClick()
    {
        Volume = Volume == 0 ? DefaultVolume : 0;
        GameManager.TriggerEvent(GameEvent.UpdateAudioVolume);
    }
}

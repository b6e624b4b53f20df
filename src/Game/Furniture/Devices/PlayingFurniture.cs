using Marigold.Engine;

namespace Marigold.Game;

public enum DeviceAudioType
{
    /// <summary>Replaces the area's music.</summary>
    Music,

    /// <summary>Plays at the position of the device.</summary>
    Sound,
}

/// <summary>What a device plays until the next tap.</summary>
public class Channel
{
    public DeviceAudioType audioType = DeviceAudioType.Sound;
    public Sound? audioClip;
    public bool useSpeaker;
}

/// <summary>A device that plays sounds. Each tap switches to the next channel, and after the last one it is off.</summary>
public abstract class PlayingFurniture : Furniture
{
    public List<Speaker?> speakers = [];
    public bool starterState;

    /// <summary>Selects a channel. The entry after the last channel means that the device is off.</summary>
    private readonly Choice choice = new();
    private bool isMusicForced;

    protected abstract IReadOnlyList<Channel> Channels { get; }
    protected abstract int StarterChannel { get; }

    private Channel? Current => Channels.ElementAtOrDefault(choice.Index);

    /// <summary>Shows the picture of this channel and hides the others.</summary>
    protected virtual void Show(Channel? channel)
    {
    }

    protected override void OnObjectAwake()
    {
        choice.Begin(Channels.Count + 1, _ => Play(), starterState ? IndexOf(StarterChannel) : Channels.Count);
        WhileEnabled(uiItem.Clicked, choice.Next);
    }

    /// <summary>Starts the music again, because it ends whenever the area changes.</summary>
    protected override void OnObjectEnable()
    {
        if (Current is { audioType: DeviceAudioType.Music } channel)
        {
            ForceMusic(channel);
        }
    }

    private int IndexOf(int index) => index >= 0 && index < Channels.Count ? index : 0;

    private void Play()
    {
        StopForcedMusic();
        StopSound();
        Show(Current);
        foreach (var speaker in speakers)
        {
            if (Current is { useSpeaker: true })
            {
                speaker?.Play();
            }
            else
            {
                speaker?.Stop();
            }
        }
        if (Current is { audioType: DeviceAudioType.Music } channel)
        {
            ForceMusic(channel);
        }
        else
        {
            PlaySound(Current?.audioClip, loop: true);
        }
    }

    private void ForceMusic(Channel channel)
    {
        isMusicForced = true;
        GameManager.PlayMusic(channel.audioClip, force: true);
        GameManager.EnableForceMusic();
    }

    private void StopForcedMusic()
    {
        if (isMusicForced)
        {
            isMusicForced = false;
            GameManager.DisableForceMusic();
            GameManager.PlayMusic(World.CurrentArea?.GetMusic(), force: false);
        }
    }
}

using Marigold.Engine;

namespace Marigold.Game;

/// <summary>What is always heard where it is: water, a fire, crickets. Out of view it becomes softer with every step.</summary>
public sealed class Murmur : Component
{
    /// <summary>How far beyond the edge of the view it is still heard.</summary>
    private const float Reach = 500;

    [Required, Main] public Sound sound = null!;

    private MixerChannel? channel;

    protected override void OnEnable()
    {
        channel ??= new(Stage.Sound);
        Listen();
        channel.Play(sound, loop: true);
    }

    protected override void OnUpdate() => Listen();

    protected override void OnDisable() => channel!.Stop();

    private void Listen()
    {
        float away = MathF.Abs(Position.X - (Stage.Camera?.Position.X ?? 0)) - Camera.ViewSize.X / 2;
        channel!.Volume = GameData.Setting.AudioSoundVolume * Math.Clamp(1 - away / Reach, 0, 1);
    }
}

using Marigold.Engine;

namespace Marigold.Game;

// Everybody speaks as old and as large as he is. Children say "laugh"; where there is a "laugh-man", a man says that.
public sealed partial class Human
{
    private string Tone => AgeGroup switch
    {
        AgeGroup.Baby => "-baby",
        AgeGroup.Adult => data.Gender == Gender.Female ? "-woman" : "-man",
        _ => "",
    };

    public override void PlayShotSound(Sound? clip) => base.PlayShotSound(InOwnVoice(clip));

    protected override Sound? GetCurrentLoopSound() => InOwnVoice(Current(loopSounds));

    private Sound? InOwnVoice(Sound? sound) => sound is null ? null : GameContent.Sounds.Find(sound.Name + Tone) ?? sound;
}

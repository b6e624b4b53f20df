using Marigold.Engine;

namespace Marigold.Game;

// People have different voices by age and gender. For "laugh", a man plays "laugh-man" if there is such a sound; children play "laugh".
public sealed partial class Human
{
    private string VoiceSuffix => AgeGroup switch
    {
        AgeGroup.Baby => "-baby",
        AgeGroup.Adult => data.Gender == Gender.Female ? "-woman" : "-man",
        _ => "",
    };

    public override void PlayShotSound(Sound? clip) => base.PlayShotSound(InOwnVoice(clip));

    protected override Sound? GetCurrentLoopSound() => InOwnVoice(Current(loopSounds));

    private Sound? InOwnVoice(Sound? sound) => sound is null ? null : GameContent.Sounds.Find(sound.Name + VoiceSuffix) ?? sound;
}

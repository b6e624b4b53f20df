using Marigold.Engine;

namespace Marigold.Game;

// How somebody answers a tap: with a voice, with a movement of the own temper, and with what the own kind leaves behind.
public abstract partial class Character
{
    /// <summary>One of them is heard at a time.</summary>
    public List<Sound> voice = [];

    /// <summary>What flies about then: hearts, feathers, smoke.</summary>
    public ParticleEffect? sheds;

    protected void Answer()
    {
        if (voice.Count > 0)
        {
            PlayShotSound(Stage.Random.Pick(voice));
        }
        PlayShotEffect(sheds);
        anim.Play("tapped");
        faceAnim?.Play("call");
    }
}

using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

// How somebody answers a tap: with a voice, with a movement of the own temper, and with what the own kind leaves behind.
public abstract partial class Character
{
    /// <summary>One of them is heard at a time.</summary>
    public List<Sound> voice = [];

    /// <summary>What flies about then: hearts, feathers, smoke.</summary>
    public ParticleEffect? sheds;

    /// <summary>What a dragon has inside comes out of the mouth, so many seconds later. Without it everything flies up over the head.</summary>
    public float breath;

    protected void Answer()
    {
        if (voice.Count > 0)
        {
            PlayShotSound(Stage.Random.Pick(voice));
        }
        if (breath > 0)
        {
            Invoke(Breathe, breath);
        }
        else
        {
            PlayShotEffect(sheds, GetTopPosition()); // the face stays free
        }
        anim.Play("tapped");
        faceAnim?.Play("call");
    }

    private void Breathe() => PlayShotEffect(sheds, face is null ? Axis.Position : new Vector3(face.Object.ToWorldPoint(face.Mouth), Axis.Position.Z));
}

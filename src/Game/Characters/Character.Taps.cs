using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

// How a character reacts to a tap: with a sound, an effect and an animation.
public abstract partial class Character
{
    /// <summary>A tap plays one of these sounds at random.</summary>
    public List<Sound> tapSounds = [];

    /// <summary>The effect of a tap, such as hearts, feathers or smoke.</summary>
    public ParticleEffect? tapEffect;

    /// <summary>Seconds until a dragon breathes out the effect. If 0, the effect appears above the head at once.</summary>
    public float breathDelay;

    protected void RespondToTap()
    {
        if (tapSounds.Count > 0)
        {
            PlayShotSound(Stage.Random.Pick(tapSounds));
        }
        if (breathDelay > 0)
        {
            Invoke(Breathe, breathDelay);
        }
        else
        {
            PlayShotEffect(tapEffect, GetTopPosition()); // doesn't cover the face
        }
        anim.Play("tapped");
        faceAnim?.Play("call");
    }

    private void Breathe() =>
        PlayShotEffect(tapEffect, face is null ? Axis.Position : new Vector3(face.Object.ToWorldPoint(face.Mouth), Axis.Position.Z));
}

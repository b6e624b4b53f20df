using System.Numerics;

namespace Marigold.Engine;

// What an artist writes: how many particles come when, where they go and how they look on the way. Up is always up, however the
// object is turned; a mirrored object mirrors the effect.
public sealed partial class ParticleEffect
{
    /// <summary>Each particle shows one of them.</summary>
    [Required, Main] public List<Picture> pictures = null!;

    /// <summary>Starts by itself whenever its object becomes active.</summary>
    public bool playWhenShown = true;

    /// <summary>Begins its rounds anew until it is stopped.</summary>
    public bool loop;

    /// <summary>How many come at once, at the start of each round.</summary>
    public Between burst;

    /// <summary>How many more come in a second.</summary>
    public float rate;

    /// <summary>The seconds of a round.</summary>
    public float time = 1;

    /// <summary>Seconds before the first round.</summary>
    public float delay;

    /// <summary>The seconds that a particle lives.</summary>
    public Between life = new(0.8f, 1.2f);

    /// <summary>How far from the middle they begin, to the side and up.</summary>
    public Vector2 area;

    /// <summary>Where they go: 0 is right, 90 up. With a spread of 360 they all fly outwards.</summary>
    public float direction = 90;
    public float spread = 360;

    /// <summary>Units in a second.</summary>
    public Between speed;

    /// <summary>What draws them on and on, such as weight or wind.</summary>
    public Vector2 pull;

    /// <summary>The share of their speed that the air takes in a second; above 1 it soon takes all.</summary>
    public float drag;

    /// <summary>How far they swing from side to side, and how often in a second.</summary>
    public float sway;
    public float swayPace = 1;

    /// <summary>Turns in a second on which they go round the rim of the area.</summary>
    public float circle;

    public Between size = new(1);

    /// <summary>Degrees at the start, and in a second.</summary>
    public Between turn;
    public Between spin;

    /// <summary>They point where they go, like falling drops.</summary>
    public bool aim;

    /// <summary>How often in a second they show their narrow side, like a falling coin or a beating wing.</summary>
    public float tumble;

    /// <summary>The share of its size that a particle has over its life, evenly spaced from birth to end.</summary>
    public float[] grow = [0.4f, 1, 1];

    /// <summary>Its opacity over its life, likewise.</summary>
    public float[] show = [1, 1, 0];

    /// <summary>Each particle is tinted with one of them.</summary>
    public Color[] colors = [Color.White];

    /// <summary>The tint that they all take on towards their end.</summary>
    public Color? endColor;

    /// <summary>Over what is behind it, or added to it like light.</summary>
    public Blend blend;

    /// <summary>They go with the object, in place of staying behind when it moves.</summary>
    public bool follow;

    /// <summary>How far each of them shines at night.</summary>
    public float light;
}

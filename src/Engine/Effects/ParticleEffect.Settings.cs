using System.Numerics;

namespace Marigold.Engine;

// The settings in content: how many particles appear when, where they fly and how they look. Directions don't turn with the object, but a
// mirrored object mirrors them.
public sealed partial class ParticleEffect
{
    /// <summary>Each particle shows one of these, chosen at random.</summary>
    [Required, Main] public List<Picture> pictures = null!;

    /// <summary>Whether it starts by itself when its object becomes active.</summary>
    public bool playWhenShown = true;

    /// <summary>Whether it repeats until it is stopped.</summary>
    public bool loop;

    /// <summary>The number of particles that appear at once, at the start of each cycle.</summary>
    public RandomRange burst;

    /// <summary>The number of further particles per second.</summary>
    public float rate;

    /// <summary>The length of a cycle in seconds.</summary>
    public float duration = 1;

    /// <summary>Seconds before the first cycle.</summary>
    public float delay;

    /// <summary>The lifetime of a particle in seconds.</summary>
    public RandomRange life = new(0.8f, 1.2f);

    /// <summary>How far from the centre particles can start, horizontally and vertically.</summary>
    public Vector2 area;

    /// <summary>The direction in degrees: 0 is right, 90 is up. With a spread of 360 the particles fly outwards.</summary>
    public float direction = 90;
    public float spread = 360;

    /// <summary>The initial speed in units per second.</summary>
    public RandomRange speed;

    /// <summary>A constant acceleration in units per second squared, such as gravity or wind.</summary>
    public Vector2 pull;

    /// <summary>How strongly the air slows them down. At 1, about a third of the speed is left after a second.</summary>
    public float drag;

    /// <summary>How far they swing from side to side in units, and how often per second.</summary>
    public float sway;
    public float swayPace = 1;

    /// <summary>How often per second they circle around the edge of the area.</summary>
    public float circle;

    public RandomRange size = new(1);

    /// <summary>The initial rotation in degrees, and its change per second.</summary>
    public RandomRange turn;
    public RandomRange spin;

    /// <summary>Whether they point in the direction of their movement, like falling drops.</summary>
    public bool aim;

    /// <summary>Turns per second around their vertical axis, like a falling coin or a beating wing.</summary>
    public float tumble;

    /// <summary>The scale of a particle over its lifetime, as evenly spaced values.</summary>
    public float[] grow = [0.4f, 1, 1];

    /// <summary>The opacity of a particle over its lifetime, as evenly spaced values.</summary>
    public float[] opacity = [1, 1, 0];

    /// <summary>Each particle is tinted with one of these, chosen at random.</summary>
    public Color[] colors = [Color.White];

    /// <summary>The tint that all particles fade to over their lifetime.</summary>
    public Color? endColor;

    public Blend blend;

    /// <summary>Whether existing particles move with the object, instead of staying behind.</summary>
    public bool follow;

    /// <summary>How far each particle shines at night.</summary>
    public float light;
}

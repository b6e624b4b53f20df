using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// One thing that happens after a tap, as content writes it. Each object has its own copy, which remembers how far it has come in its
/// lists.
/// </summary>
public sealed partial class ActionData
{
    public ActionType type;
    public TargetType targetType;

    /// <summary>What is shown, moved, destroyed or copied.</summary>
    [Written("thing")] public SceneObject? objectReference;
    [Written("things")] public SceneObject?[] objectReferences = [];

    /// <summary>Where effects and copies appear.</summary>
    [Written("place")] public SceneObject? transformReference;
    [Written("sprite")] public Sprite? spriteReference;
    [Written("animator")] public Animator? animatorReference;
    [Written("effect")] public ParticleEffect? effectReference;
    [Written("effects")] public ParticleEffect?[] effectReferences = [];
    [Written("sound")] public Sound? soundReference;
    [Written("sounds")] public Sound?[] soundReferences = [];

    public SetPositionMode setPositionMode;
    [Written("image")] public Texture2dString texture2dStringValue = new();
    [Written("images")] public Texture2dString[] texture2dStringValues = [];
    public Color colorValue;
    public Color[] colorValues = [];
    public Vector3 vector3Value;
    public Vector3[] vector3Values = [];
    public Vector2 vector2Value;
    public Vector2[] vector2Values = [];
    [Written("state")] public string stringValue = "";
    [Written("states")] public string[] stringValues = [];

    /// <summary>A coordinate, a height or a distance.</summary>
    [Written("by")] public float floatValue;

    /// <summary>How long it takes.</summary>
    [Written("seconds")] public float floatValue2;
    public float[] floatValues = [];

    /// <summary>The value to set, or: visit the list in random order.</summary>
    public bool boolValue;

    /// <summary>Shuffle the list anew after every round.</summary>
    public bool boolValue2;

    /// <summary>Every other time undoes the last one, or: a list begins anew without a rest.</summary>
    [Written("toggles")] public bool boolValue3;

    public float bounceFactor = 0.25f;
    public float bounceSpeed = 1;
    public float maxBounceTime = 0.25f;
    public List<Callback> actionEvent = [];

    /// <summary>Seconds from the tap until it happens.</summary>
    public float delay;

    internal ListRound Round { get; } = new();

    /// <summary>What was there before it happened for the first time.</summary>
    internal object? Before { get; set; }

    /// <summary>Goes the other way next time.</summary>
    internal bool Invert { get; set; }
}

using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>An action that follows a tap, as written in content. Each object has a copy, which remembers its position in lists.</summary>
public sealed partial class ActionData
{
    public ActionType type;
    public TargetType targetType;

    /// <summary>The object that is shown, moved, destroyed or copied.</summary>
    [Alias("thing")] public SceneObject? objectReference;
    [Alias("things")] public SceneObject?[] objectReferences = [];

    /// <summary>Where effects and copies appear.</summary>
    [Alias("place")] public SceneObject? transformReference;
    [Alias("sprite")] public Sprite? spriteReference;
    [Alias("animator")] public Animator? animatorReference;
    [Alias("effect")] public ParticleEffect? effectReference;
    [Alias("effects")] public ParticleEffect?[] effectReferences = [];
    [Alias("sound")] public Sound? soundReference;
    [Alias("sounds")] public Sound?[] soundReferences = [];

    public SetPositionMode setPositionMode;
    [Alias("image")] public Texture2dString texture2dStringValue = new();
    [Alias("images")] public Texture2dString[] texture2dStringValues = [];
    public Color colorValue;
    public Color[] colorValues = [];
    public Vector3 vector3Value;
    public Vector3[] vector3Values = [];
    public Vector2 vector2Value;
    public Vector2[] vector2Values = [];
    [Alias("state")] public string stringValue = "";
    [Alias("states")] public string[] stringValues = [];

    /// <summary>A coordinate, a height or a distance.</summary>
    [Alias("by")] public float floatValue;

    /// <summary>The duration of a move.</summary>
    [Alias("seconds")] public float floatValue2;
    public float[] floatValues = [];

    /// <summary>The value to set, or whether a list is in random order, an effect or sound loops, or a move may leave the area.</summary>
    public bool boolValue;

    /// <summary>Whether a list in random order is shuffled again after each round.</summary>
    public bool boolValue2;

    /// <summary>Whether every second tap undoes the action. A list then starts again without an empty step at its end.</summary>
    [Alias("toggles")] public bool boolValue3;

    public float bounceFactor = 0.25f;
    public float bounceSpeed = 1;
    public float maxBounceTime = 0.25f;
    public List<Callback> actionEvent = [];

    /// <summary>Seconds from the tap until it happens.</summary>
    public float delay;

    internal ListCursor Cursor { get; } = new();

    /// <summary>The original value, from before the action first ran.</summary>
    internal object? OriginalValue { get; set; }

    /// <summary>Whether it goes the other way next time.</summary>
    internal bool Invert { get; set; }
}

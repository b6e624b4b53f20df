using System.Numerics;

namespace Marigold.Engine;

/// <summary>The lower-case keys that set properties of an object, instead of naming a child.</summary>
internal sealed class ObjectKeys(SceneObject target)
{
    private static readonly RecordType type = RecordType.Of(typeof(ObjectKeys));

    /// <summary>The template that the object is copied from.</summary>
    public string Use { get; set; } = "";

    /// <summary>In a scene, the object that wakes before all others.</summary>
    public string First { get; set; } = "";
    public string Tag { get => target.Tag; set => target.Tag = value; }
    [Id("Layer")] public int Layer { get => target.Layer; set => target.Layer = value; }
    public bool Active { get => target.IsActiveSelf; set => target.SetActive(value); }

    public Vector3 At { get; set; }
    public float Turn { get => target.LocalTurn; set => target.LocalTurn = value; }

    public Vector2 Scale
    {
        get => Vector2.Abs(target.LocalScale);
        set => target.LocalScale = value * (Flip ? new Vector2(-1, 1) : Vector2.One);
    }

    public bool Flip
    {
        get => target.LocalScale.X < 0;
        set => target.LocalScale = new(MathF.Abs(target.LocalScale.X) * (value ? -1 : 1), target.LocalScale.Y);
    }

    public Picture? Picture { get; set; }
    public int Order { get; set; }

    public static RecordMember? Find(string key) => type.Find(key);
}

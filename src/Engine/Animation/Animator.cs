using System.Numerics;

namespace Marigold.Engine;

/// <summary>
/// Plays a motion on the objects below its own. The game mostly sets parameters, and the motion decides which states they lead to.
/// Names that the motion doesn't know are ignored.
/// </summary>
public sealed class Animator : SwitchableComponent
{
    /// <summary>How far from the animator its parts can be drawn. If the view is farther away, they aren't moved.</summary>
    private const float MaxDrawingDistance = 500;

    private float[] parameters = [];
    private LayerPlayer[] layers = [];
    private Puppet? puppet;
    private double clock; // a float would make the animations tremble after two days
    private float clockSpeed;

    [Main, Required] public Motion motion = null!;

    /// <summary>Whether it continues where it was after its object was hidden, instead of starting again.</summary>
    public bool keepsStateWhenHidden;

    /// <summary>The name of the state that the first layer plays.</summary>
    public string CurrentState => IsReady() ? layers[0].State.Name : "";

    public void SetBool(string name, bool value) => SetFloat(name, value ? 1 : 0);

    public bool GetBool(string name) => GetFloat(name) != 0;

    public void SetFloat(string name, float value)
    {
        if (IsReady() && motion.FindParameter(name) is >= 0 and var index)
        {
            parameters[index] = value;
        }
    }

    public float GetFloat(string name) =>
        IsReady() && motion.FindParameter(name) is >= 0 and var index ? parameters[index] : 0;

    /// <summary>Jumps to the start of a state, on the first layer that has one of this name.</summary>
    public void Play(string state)
    {
        if (!IsReady())
        {
            return;
        }
        foreach (var layer in layers)
        {
            if (layer.Play(state))
            {
                Show();
                return;
            }
        }
    }

    /// <summary>Jumps to the states that the parameters ask for, without blending.</summary>
    public void SkipBlending()
    {
        if (IsReady())
        {
            Array.ForEach(layers, static layer => layer.SkipBlending());
            Show();
        }
    }

    protected internal override void OnEnable()
    {
        if (!IsReady())
        {
            return;
        }
        if (puppet is null)
        {
            puppet = new(motion, Object);

            // Keeps characters from breathing in step.
            clock = Stage.Random.Range(0f, 60f);
            clockSpeed = Stage.Random.Range(0.92f, 1.08f);
        }
        Show();
    }

    protected internal override void OnUpdate()
    {
        clock += FrameClock.FrameTime * clockSpeed;
        foreach (var layer in layers)
        {
            layer.Advance(FrameClock.FrameTime);
        }
        if (IsInView())
        {
            Show();
        }
    }

    protected internal override void OnDisable()
    {
        if (Object.IsActive || keepsStateWhenHidden)
        {
            return;
        }
        Array.Clear(parameters);
        foreach (var layer in layers)
        {
            layer.Restart();
        }
    }

    protected internal override void OnDestroy() => puppet?.Detach();

    private bool IsReady()
    {
        if (layers.Length == 0 && motion is not null)
        {
            parameters = new float[motion.Parameters.Count];
            layers = [.. motion.Layers.Select(layer => new LayerPlayer(layer, parameters))];
        }
        return layers.Length > 0;
    }

    private bool IsInView()
    {
        var at = Object.ToWorld.Translation - Stage.ToWorld(Vector2.Zero);
        return Math.Abs(at.X) < Camera.ViewSize.X / 2 + MaxDrawingDistance && Math.Abs(at.Y) < Camera.ViewSize.Y / 2 + MaxDrawingDistance;
    }

    private void Show()
    {
        if (puppet is null || !IsEnabled)
        {
            return;
        }
        puppet.Clear();
        foreach (var layer in layers)
        {
            layer.Show(puppet, clock);
        }
        puppet.Show();
    }
}

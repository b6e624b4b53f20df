using System.Numerics;

namespace Marigold.Engine;

/// <summary>
/// Moves what hangs below its object as its motion says. The game mostly sets parameters, and the motion decides what comes of them;
/// names that the motion doesn't know do nothing.
/// </summary>
public sealed class Animator : SwitchableComponent
{
    /// <summary>Nothing that an animator moves is drawn farther than this from it.</summary>
    private const float Reach = 500;

    private float[] parameters = [];
    private LayerPlayer[] layers = [];
    private Puppet? puppet;
    private float clock;
    private float tempo;

    [Main, Required] public Motion motion = null!;

    /// <summary>After its object was hidden it continues where it was instead of starting again.</summary>
    public bool keepsStateWhenHidden;

    /// <summary>The state of the first layer.</summary>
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

    /// <summary>Jumps to the beginning of a state, on the first layer that has one of this name.</summary>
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

    /// <summary>Jumps to what the parameters ask for.</summary>
    public void Settle()
    {
        if (IsReady())
        {
            Array.ForEach(layers, static layer => layer.Settle());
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

            // So that no two of them breathe in step.
            clock = Stage.Random.Range(0f, 60f);
            tempo = Stage.Random.Range(0.92f, 1.08f);
        }
        Show();
    }

    protected internal override void OnUpdate()
    {
        clock += FrameClock.FrameTime * tempo;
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

    protected internal override void OnDestroy() => puppet?.LetGo();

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
        return Math.Abs(at.X) < Camera.ViewSize.X / 2 + Reach && Math.Abs(at.Y) < Camera.ViewSize.Y / 2 + Reach;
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

namespace Marigold.Engine;

/// <summary>Plays one layer of a motion for one animator, and blends from state to state.</summary>
internal sealed class LayerPlayer
{
    private readonly MotionLayer layer;
    private readonly float[] parameters;

    /// <summary>The current values, and those at the moment when the state began.</summary>
    private readonly float[] values;
    private readonly float[] startValues;

    /// <summary>The state that the parameters last asked for. The layer only reacts when they ask for another one.</summary>
    private MotionState requested;
    private float time;
    private float blend;
    private float blendLeft;

    /// <summary>How much this layer replaces the earlier ones, from 0 to 1: now, and at the moment when the state began.</summary>
    private float alone;
    private float startAlone;

    public LayerPlayer(MotionLayer layer, float[] parameters)
    {
        this.layer = layer;
        this.parameters = parameters;
        values = new float[layer.Slots.Length];
        startValues = new float[layer.Slots.Length];
        State = requested = layer.States[0];
    }

    public MotionState State { get; private set; }

    public void Restart()
    {
        State = requested = layer.States[0];
        time = 0;
        blendLeft = 0;
    }

    /// <summary>Jumps to a state. Returns false if the layer has none of that name.</summary>
    public bool Play(string name)
    {
        if (layer.Find(name) is not { } state)
        {
            return false;
        }
        requested = layer.FindRequestedState(parameters);
        Enter(state, state.Blend ?? 0);
        return true;
    }

    public void SkipBlending()
    {
        requested = layer.FindRequestedState(parameters);
        Enter(requested, 0);
    }

    public void Advance(float seconds)
    {
        time += seconds * Speed();
        blendLeft -= seconds;
        var now = layer.FindRequestedState(parameters);
        if (now != requested)
        {
            requested = now;
            BlendTo(layer.FindTransition(State, parameters) ?? requested);
        }
        else if (time >= State.Length)
        {
            End();
        }
    }

    /// <summary>Adds the layer's current values and swaps to the puppet.</summary>
    public void Show(Puppet puppet, double clock)
    {
        bool isEndless = State.Loops || State.Length == float.PositiveInfinity;
        var moment = new MotionTime(Math.Min(time, State.Length), isEndless ? clock : time, State.Length);
        Array.Clear(values);
        foreach (var (slot, movement) in State.Tracks)
        {
            values[slot] += movement.At(moment);
        }
        alone = State.IsAlone ? 1 : 0;
        if (blendLeft > 0)
        {
            float progress = Ease.Gentle.At(1 - blendLeft / blend);
            for (int i = 0; i < values.Length; i++)
            {
                values[i] = startValues[i] + (values[i] - startValues[i]) * progress;
            }
            alone = startAlone + (alone - startAlone) * progress;
        }
        puppet.Add(layer.Slots, values, 1 - alone);
        foreach (var swap in State.Swaps)
        {
            if (swap.IsOn(moment))
            {
                puppet.Apply(swap);
            }
        }
    }

    /// <summary>The speed of the state, from its speed parameter if that is set.</summary>
    private float Speed() => State.Speed < 0 || parameters[State.Speed] == 0 ? 1 : parameters[State.Speed];

    private void End()
    {
        if (State.Loops)
        {
            time %= State.Length;
        }
        else if (State.Then != MotionState.Stay)
        {
            BlendTo(State.Then is { } next ? layer.Find(next)! : layer.FindTransition(State, parameters) ?? requested);
        }
    }

    private void BlendTo(MotionState next)
    {
        if (next != State)
        {
            Enter(next, next.Blend ?? MotionState.DefaultBlend);
        }
    }

    private void Enter(MotionState next, float seconds)
    {
        for (int i = 0; i < values.Length; i++)
        {
            // Drops full turns, so that a somersault isn't turned back.
            startValues[i] = Puppet.IsTurn(layer.Slots[i]) ? MathF.IEEERemainder(values[i], 360) : values[i];
        }
        startAlone = alone;
        State = next;
        time = 0;
        blend = blendLeft = seconds;
    }
}

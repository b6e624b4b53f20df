namespace Marigold.Engine;

/// <summary>A group of states, one of which plays at a time. The first is the state of rest.</summary>
internal sealed class MotionLayer
{
    private readonly MotionState[] states;

    public MotionLayer(MotionState[] states)
    {
        this.states = states;
        Slots = [.. states.SelectMany(state => state.Tracks).Select(track => track.Slot).Distinct()];
        foreach (var state in states)
        {
            state.Tracks = [.. state.Tracks.Select(track => track with { Slot = Array.IndexOf(Slots, track.Slot) })];
        }
    }

    public MotionState[] States => states;

    /// <summary>Which of the puppet's values its states move. The tracks' slots are places in this list.</summary>
    public int[] Slots { get; }

    public MotionState? Find(string name) => Array.Find(states, state => state.Name == name);

    /// <summary>The state that the parameters ask for: the first whose conditions hold, else the rest.</summary>
    public MotionState Due(float[] parameters)
    {
        foreach (var state in states)
        {
            if (state.Conditions.Length > 0 && state.After is null && state.Holds(parameters))
            {
                return state;
            }
        }
        return states[0];
    }

    /// <summary>What comes between a state and the next one, such as landing after hanging in the air.</summary>
    public MotionState? Between(MotionState left, float[] parameters)
    {
        foreach (var state in states)
        {
            if (state.After == left.Name && state.Holds(parameters))
            {
                return state;
            }
        }
        return null;
    }
}

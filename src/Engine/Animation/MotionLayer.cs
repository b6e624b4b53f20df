namespace Marigold.Engine;

/// <summary>A group of states, one of which plays at a time. The first one is the default state.</summary>
internal sealed class MotionLayer
{
    public MotionLayer(MotionState[] states)
    {
        States = states;
        Slots = [.. states.SelectMany(state => state.Tracks).Select(track => track.Slot).Distinct()];
        foreach (var state in states)
        {
            state.Tracks = [.. state.Tracks.Select(track => track with { Slot = Array.IndexOf(Slots, track.Slot) })];
        }
    }

    public MotionState[] States { get; }

    /// <summary>The slots of the puppet's values that this layer animates. The slots of its tracks are indexes into this array.</summary>
    public int[] Slots { get; }

    public MotionState? Find(string name) => Array.Find(States, state => state.Name == name);

    /// <summary>Returns the state that the parameters ask for: the first one whose conditions hold, or else the default state.</summary>
    public MotionState FindRequestedState(float[] parameters)
    {
        foreach (var state in States)
        {
            if (state.Conditions.Length > 0 && state.After is null && state.Holds(parameters))
            {
                return state;
            }
        }
        return States[0];
    }

    /// <summary>Returns the state to play between the one that ends and the next, if any, such as landing after being carried.</summary>
    public MotionState? FindTransition(MotionState left, float[] parameters)
    {
        foreach (var state in States)
        {
            if (state.After == left.Name && state.Holds(parameters))
            {
                return state;
            }
        }
        return null;
    }
}

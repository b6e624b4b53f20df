using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Goes through a list, one entry at a time, in written or random order.</summary>
internal sealed class ListCursor
{
    private int[]? order;
    private int next;

    /// <summary>The next index. After the last one comes an empty step, for which this is null, unless the action toggles.</summary>
    public int? NextOrNull(ActionData action, int count, Dice dice)
    {
        Begin(action, count, dice);
        if (next < order!.Length)
        {
            return order[next++];
        }
        EndRound(action, dice);
        if (!action.boolValue3)
        {
            return null;
        }
        next = 1;
        return order[0];
    }

    /// <summary>The next index, without an empty step after the last one.</summary>
    public int Next(ActionData action, int count, Dice dice)
    {
        Begin(action, count, dice);
        int entry = order![next++];
        if (next >= order.Length)
        {
            EndRound(action, dice);
        }
        return entry;
    }

    private void Begin(ActionData action, int count, Dice dice)
    {
        if (order is null)
        {
            order = [.. Enumerable.Range(0, count)];
            if (action.boolValue)
            {
                dice.Shuffle<int>(order);
            }
        }
    }

    private void EndRound(ActionData action, Dice dice)
    {
        next = 0;
        if (action.boolValue && action.boolValue2)
        {
            dice.Shuffle<int>(order);
        }
    }
}

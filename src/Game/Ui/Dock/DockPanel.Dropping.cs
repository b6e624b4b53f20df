using Marigold.Engine;

namespace Marigold.Game;

// What a finger lets go over the dock is put away. If another tab is open, it first flies to its own. What may not come in is lifted back
// to where a finger finds it.
public sealed partial class DockPanel
{
    private const float FlightTime = 0.5f;

    /// <summary>So far before the tab it flies.</summary>
    private const float Before = 10;

    private readonly List<DraggableObject> flying = [];

    internal bool IsOver(Finger finger) => detector.IsInRange(new(finger.WorldPosition, 0));

    /// <summary>Lets somebody fly to the button of her tab.</summary>
    internal void FlyToTab(DraggableObject thing, DockRow row, float seconds, Action landed)
    {
        var tab = row.Button.Position;
        tab.Z -= Before;
        thing.Position = thing.Position with { Z = tab.Z };
        flying.Add(thing);
        Stage.Tweens.Move(thing.Object, tab, seconds, thing.Object.Id).Then(() =>
        {
            flying.Remove(thing);
            if (thing.Exists())
            {
                landed();
            }
        });
    }

    /// <summary>By night the room is dark, but not the dock, nor what is held over it.</summary>
    private static void LightUp(DraggableObject thing, bool isOver)
    {
        if (isOver)
        {
            thing.EnableFocusZPosition(Drawing.InterfaceDepth - Before);
        }
        else
        {
            thing.DisableFocusZPosition();
        }
    }

    private void TakeIn(DraggableObject thing)
    {
        if (thing.DraggableMode != DraggableMode.Normal)
        {
            return; // it is in the dock, or somebody else has taken it
        }
        var row = RowOf(thing);
        if (!IsMeant(thing) || (!thing.AllowCollect && !World.IsAuthentication(thing)))
        {
            thing.Lift(true);
        }
        else if (row.Tab == CurrentTab)
        {
            Add(thing, playAnimate: true);
        }
        else
        {
            thing.LockMode();
            thing.Enter(ObjectState.Collect, playAnimate: true);
            thing.Object.SetParent(Object); // out of the room, where it may be night
            FlyToTab(thing, row, FlightTime, () =>
            {
                SwitchTab(row.Tab);
                Add(thing, playAnimate: true);
            });
        }
    }

    /// <summary>Who is put down in front of the room has her feet over the dock, but neither her middle nor the finger.</summary>
    private bool IsMeant(DraggableObject thing) =>
        detector.IsInRange(thing.Position) || (thing.LastFinger is { } finger && IsOver(finger));

    /// <summary>Before anybody moves to another area, all have to be somewhere.</summary>
    private void LandAll()
    {
        foreach (var thing in flying.ToArray())
        {
            Stage.Tweens.Kill(thing.Object.Id, complete: true);
        }
        flying.Clear();
        foreach (var row in Rows)
        {
            row.SettleAll();
        }
    }
}

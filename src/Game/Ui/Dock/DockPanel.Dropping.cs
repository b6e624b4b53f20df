using Marigold.Engine;

namespace Marigold.Game;

// Stores objects that are dropped on the dock, in the tab of their kind. What can't be stored is lifted back into the area.
public sealed partial class DockPanel
{
    private const float FlightTime = 0.5f;

    /// <summary>The depth by which an object flies in front of the tab's button.</summary>
    private const float DepthInFront = 10;

    internal bool IsOver(Finger finger) => detector.IsInRange(new(finger.WorldPosition, 0));

    /// <summary>Moves an object to the button of its tab.</summary>
    internal void FlyToTab(DraggableObject thing, DockRow row, float seconds, Action landed)
    {
        var tab = row.Button.Position;
        tab.Z -= DepthInFront;
        thing.Position = thing.Position with { Z = tab.Z };
        Stage.Tweens.Move(thing.Object, tab, seconds, thing.Object.Id).Then(landed);
    }

    /// <summary>Keeps an object bright while it is held over the dock: unlike the area, the dock isn't dark at night.</summary>
    private static void KeepBright(DraggableObject thing, bool isOver)
    {
        if (isOver)
        {
            thing.EnableFocusZPosition(Drawing.InterfaceDepth - DepthInFront);
        }
        else
        {
            thing.DisableFocusZPosition();
        }
    }

    /// <summary>Stores an object that was dropped on the dock. All others go on to what is behind it, or return to the area.</summary>
    private void TakeIn(DraggableObject thing)
    {
        if (!IsMeantForDock(thing) || (!thing.AllowCollect && !World.IsAuthentication(thing)))
        {
            return;
        }
        thing.StopMovingAside(); // a plant drops what is flicked away from it
        var row = RowOf(thing);
        if (row.Tab == CurrentTab)
        {
            Add(thing, playAnimate: true);
        }
        else
        {
            thing.LockMode();
            thing.Enter(ObjectState.Collect, playAnimate: true);
            thing.Object.SetParent(Object); // out of the area, which may be dark at night
            FlyToTab(thing, row, FlightTime, () =>
            {
                SwitchTab(row.Tab);
                Add(thing, playAnimate: true);
            });
        }
    }

    /// <summary>Whether an object was meant for the dock, instead of standing at the front of the area with its feet over it.</summary>
    private bool IsMeantForDock(DraggableObject thing) =>
        detector.IsInRange(thing.Position) || (thing.LastFinger is { } finger && IsOver(finger));
}

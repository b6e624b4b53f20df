using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

// Shows how to take objects out of the dock and put them back: first the button that opens the dock, then the tab, then the object.
public abstract partial class QuestManager
{
    /// <summary>Seconds between two animations that draw attention to the button.</summary>
    private const float AttentionInterval = 1.5f;

    /// <summary>Distance to the tabs of the dock at which an object can be reached.</summary>
    private const float TabDistance = 40;

    private float untilNudge;

    /// <summary>Seconds until the dock has fully opened.</summary>
    private float untilOpened;

    protected static DockPanel Dock => Play.dockPanel!;

    /// <summary>Shows how to open the dock.</summary>
    /// <returns>Whether it is open.</returns>
    protected bool OpenDock()
    {
        if (Play.UiMode == UiMode.Menu)
        {
            untilOpened -= FrameClock.StepTime;
            if (untilOpened > 0)
            {
                Hand.Hide();
            }
            return untilOpened <= 0;
        }
        untilOpened = LookPause;
        var button = Play.openMenuButton!;
        Hand.TapButton(button, QuestPointer.FromLeft);
        untilNudge -= FrameClock.StepTime;
        if (untilNudge <= 0)
        {
            untilNudge = AttentionInterval;
            (button as UiButton)?.TriggerAnimate();
        }
        return false;
    }

    /// <summary>Shows how to open the dock at the tab of an object.</summary>
    /// <returns>Whether the object is in view.</returns>
    protected bool OpenDockAt(DraggableObject thing)
    {
        if (Play.UiMode == UiMode.Menu && Dock.TabButtonFor(thing) is { } tab)
        {
            untilOpened = 0;
            Hand.TapButton(tab, QuestPointer.FromLeft);
            return false;
        }
        if (!OpenDock())
        {
            return false;
        }
        if (MathF.Abs(thing.Position.X - Stage.Camera!.Position.X) > Camera.ViewSize.X / 2)
        {
            Dock.SetAllDockScrollSection(0); // it was scrolled out of view
        }
        return true;
    }

    /// <summary>Shows how to take a tool out of the dock, and where to use it.</summary>
    /// <returns>Whether the hand is on its way to the goal.</returns>
    protected bool ShowTool(DraggableObject tool, Vector3 goal, float interval, string? endAnimation = null)
    {
        if (Dock.IsInParent(tool.Object))
        {
            return OpenDockAt(tool) && Hand.Carry(tool, goal, QuestPointer.FromLeft, interval, endAnimation);
        }
        if (Play.UiMode == UiMode.Menu)
        {
            Play.SwitchUiMode(UiMode.Normal, playAnimate: true);
        }
        KeepInReach(tool);
        return Hand.Carry(tool, goal, QuestPointer.FromLeft, interval, endAnimation);
    }

    /// <summary>Shows how to put an object into the dock.</summary>
    protected void ShowStoring(DraggableObject thing)
    {
        if (OpenDock())
        {
            KeepInReach(thing);
            KeepBesideTabs(thing);
            Hand.Carry(thing, new(Stage.Camera!.Position.AsVector2() - new Vector2(0, Camera.ViewSize.Y / 3), 0), QuestPointer.FromLeft);
        }
    }

    /// <summary>Puts an object into the dock, wherever it is.</summary>
    protected static void PutIntoDock(DraggableObject thing, int index)
    {
        thing.ResetTouch();
        Dock.Remove(thing, playAnimate: false);
        Dock.AddAtIndex(thing, index, cacheMode: false, playAnimate: false);
    }

    /// <summary>Moves an object that is covered by the tabs of the open dock to the right of them.</summary>
    protected static void KeepBesideTabs(DraggableObject thing)
    {
        var at = thing.Position;
        if (thing.IsTouching || thing.DraggableMode != DraggableMode.Normal || !IsCovered())
        {
            return;
        }
        float end = thing.Stage.Camera!.Position.X + Camera.ViewSize.X / 2 - TabDistance;
        while (IsCovered() && at.X < end)
        {
            at.X += TabDistance;
        }
        if (at.X < end)
        {
            thing.MoveAside(at with { X = at.X + TabDistance }, DraggableMode.Lock, isFocused: false);
        }

        bool IsCovered() => TouchFinder.FrontMost(thing.Stage, at.AsVector2())?.Object.IsBelow(Dock.Object) == true;
    }
}

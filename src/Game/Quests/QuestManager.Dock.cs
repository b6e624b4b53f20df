using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

// Many things of a quest wait in the dock. The hand shows the button that opens it, then the tab, and then the thing.
public abstract partial class QuestManager
{
    /// <summary>The button calls for attention so often.</summary>
    private const float CallTime = 1.5f;

    /// <summary>This far from the tabs of the dock a finger finds everybody.</summary>
    private const float Gap = 40;

    /// <summary>Whoever lets go of a tool too early finds the dock still open: it takes the tool back only after a moment.</summary>
    private const float FallTime = 0.3f;

    private float untilCall;
    private float untilClosed;

    /// <summary>The dock comes up only after a moment.</summary>
    private float opening;

    protected static DockPanel Dock => Play.dockPanel!;

    /// <summary>Shows how to open the dock.</summary>
    /// <returns>Whether it is open.</returns>
    protected bool OpenDock()
    {
        if (Play.UiMode == UiMode.Menu)
        {
            opening -= FrameClock.StepTime;
            if (opening > 0)
            {
                Hand.Hide();
            }
            return opening <= 0;
        }
        opening = Look;
        var button = Play.openMenuButton!;
        Hand.TapButton(button, QuestPointer.FromLeft);
        untilCall -= FrameClock.StepTime;
        if (untilCall <= 0)
        {
            untilCall = CallTime;
            (button as UiButton)?.TriggerAnimate();
        }
        return false;
    }

    /// <summary>The same, and how to find something in the dock.</summary>
    /// <returns>Whether it is in sight.</returns>
    protected bool OpenDockAt(DraggableObject thing)
    {
        if (!OpenDock())
        {
            return false;
        }
        if (Dock.ButtonTo(thing) is { } tab)
        {
            Hand.TapButton(tab, QuestPointer.FromLeft);
            return false;
        }
        if (MathF.Abs(thing.Position.X - Stage.Camera!.Position.X) > Camera.ViewSize.X / 2)
        {
            Dock.SetAllDockScrollSection(0); // it was scrolled out of the picture
        }
        return true;
    }

    /// <summary>Shows how a tool gets out of the dock, and where it helps.</summary>
    /// <returns>Whether the hand is on its way there.</returns>
    protected bool ShowTool(DraggableObject tool, Vector3 goal, float every, string? thenDo = null)
    {
        if (Dock.IsInParent(tool.Object))
        {
            return OpenDockAt(tool) && Hand.Carry(tool, goal, QuestPointer.FromLeft, every, thenDo);
        }
        if (Play.UiMode == UiMode.Menu)
        {
            untilClosed = tool.IsTouching ? FallTime : untilClosed - FrameClock.StepTime;
            if (untilClosed <= 0)
            {
                Play.SwitchUiMode(UiMode.Normal, playAnimate: true);
            }
        }
        KeepInReach(tool);
        return Hand.Carry(tool, goal, QuestPointer.FromLeft, every, thenDo);
    }

    /// <summary>Shows how something is put away.</summary>
    protected void ShowStoring(DraggableObject thing)
    {
        if (OpenDock())
        {
            KeepInReach(thing);
            KeepBesideTabs(thing);
            Hand.Carry(thing, new(Stage.Camera!.Position.AsVector2() - new Vector2(0, Camera.ViewSize.Y / 3), 0), QuestPointer.FromLeft);
        }
    }

    /// <summary>The tabs of the open dock cover a part of the floor. Whoever lies behind them comes out to their right.</summary>
    private static void KeepBesideTabs(DraggableObject thing)
    {
        var at = thing.Position;
        if (thing.IsTouching || thing.DraggableMode != DraggableMode.Normal || !IsCovered())
        {
            return;
        }
        float end = thing.Stage.Camera!.Position.X + Camera.ViewSize.X / 2 - Gap;
        while (IsCovered() && at.X < end)
        {
            at.X += Gap;
        }
        if (at.X < end)
        {
            thing.MoveAside(at with { X = at.X + Gap }, DraggableMode.Lock, isFocused: false);
        }

        bool IsCovered() => Fingertip.FrontMost(thing.Stage, at.AsVector2())?.Object.IsBelow(Dock.Object) == true;
    }

    /// <summary>Puts somebody to the front of the dock, from wherever he is.</summary>
    protected static void PutIntoDock(DraggableObject thing, int index)
    {
        thing.ResetTouch();
        Dock.Remove(thing, playAnimate: false);
        Dock.AddAtIndex(thing, index, cacheMode: false, playAnimate: false);
    }
}

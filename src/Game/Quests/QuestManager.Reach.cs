using Marigold.Engine;

namespace Marigold.Game;

// Keeps the objects for a step within reach, and leads the player through the dialogs that a step has opened.
public abstract partial class QuestManager
{
    /// <summary>An object that is closer to the edge of the screen than this counts as out of reach.</summary>
    private const float EdgeMargin = 20;

    /// <summary>Keeps an object within reach: takes it from its holder, and moves it into view.</summary>
    /// <param name="mayStay">Whether the holder may keep the object while it is in view.</param>
    protected static void KeepInReach(DraggableObject thing, Predicate<IHolder>? mayStay = null)
    {
        if (thing.IsTouching)
        {
            return;
        }
        float middle = thing.Stage.Camera!.Position.X;
        float half = Camera.ViewSize.X / 2;
        bool isSeen = MathF.Abs(thing.Position.X - middle) < half - EdgeMargin;
        if (thing.Holder is { } holder && !(isSeen && mayStay?.Invoke(holder) == true))
        {
            thing.ReleaseParent();
        }
        if (thing.DraggableMode == DraggableMode.Normal)
        {
            float minX = middle - half + thing.GetLeftExtents(false);
            float maxX = middle + half - thing.GetRightExtents(false);
            if (thing.Position.X < minX || thing.Position.X > maxX)
            {
                thing.Position = thing.Position with { X = Math.Clamp(thing.Position.X, minX, Math.Max(minX, maxX)) };
            }
        }
    }

    /// <summary>Lets the player carry an object again that the quest has kept in place.</summary>
    protected static void MakeMovable(DraggableObject thing) =>
        thing.SwitchMode(Dock.IsInParent(thing.Object) ? DraggableMode.Collect : thing.IsHasParent ? DraggableMode.Child : DraggableMode.Normal);

    /// <summary>Brings an object back that was put into the dock or taken to another area.</summary>
    protected void BringHere(DraggableObject thing)
    {
        if (!thing.IsTouching && thing.Object.IsActiveSelf && !thing.Object.IsBelow(QuestArea.Object))
        {
            PutIntoDock(thing, 0);
            Dock.Remove(thing, playAnimate: false);
            thing.ReturnToArea();
        }
    }

    /// <summary>Shows how to close the dialog of a discovery, and the book if it was opened from there.</summary>
    /// <param name="intoBook">Whether to show the discovery in the book first.</param>
    protected IEnumerator<Wait> LeadThroughDialogs(bool intoBook)
    {
        float pause = 0;
        while (true)
        {
            if (Play.discoveriesDialog is { IsDisplaying: true } found)
            {
                pause = LookPause;
                Hand.TapButton(intoBook ? found.ViewUiItem : found.CloseUiItem!, intoBook ? QuestPointer.FromAbove : QuestPointer.FromLeft);
            }
            else if (GameManager.GetPopup(PopupType.Book) is { IsActivate: true, CloseUiItem: { } close })
            {
                pause -= FrameClock.StepTime;
                if (pause > 0)
                {
                    Hand.ShowIdle();
                }
                else
                {
                    Hand.TapButton(close, QuestPointer.FromLeft);
                }
            }
            else
            {
                break;
            }
            yield return Wait.Step;
        }
        Hand.Hide();
        yield return Wait.Seconds(LookPause);
    }
}

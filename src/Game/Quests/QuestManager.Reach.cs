using Marigold.Engine;

namespace Marigold.Game;

// What a child needs for a step stays where it finds it, and what the step has opened is closed again with its help.
public abstract partial class QuestManager
{
    /// <summary>Whoever has a part in a quest stands farther back.</summary>
    private const float Foreground = -280;

    /// <summary>Nobody gets hold of what lies so near to the edge of the picture.</summary>
    private const float Rim = 20;

    /// <summary>Nobody keeps it or hides it, and it doesn't leave the picture.</summary>
    /// <param name="mayStay">Whether it may stay with who holds it, as long as it is seen there.</param>
    protected static void KeepInReach(DraggableObject thing, Predicate<IHolder>? mayStay = null)
    {
        if (thing.IsTouching)
        {
            return;
        }
        float middle = thing.Stage.Camera!.Position.X;
        float half = Camera.ViewSize.X / 2;
        bool isSeen = MathF.Abs(thing.Position.X - middle) < half - Rim;
        if (thing.Holder is { } holder && !(isSeen && mayStay?.Invoke(holder) == true))
        {
            thing.ReleaseParent();
        }
        if (thing.DraggableMode == DraggableMode.Normal)
        {
            float least = middle - half + thing.GetLeftExtents(false);
            float most = middle + half - thing.GetRightExtents(false);
            if (thing.Position.X < least || thing.Position.X > most)
            {
                thing.Position = thing.Position with { X = Math.Clamp(thing.Position.X, least, Math.Max(least, most)) };
            }
            if (thing.Holder is null && thing.GetBasePosition().Y > Foreground + 1)
            {
                thing.Drop(Foreground, ignoreField: true, playAnimate: true); // it may lie behind somebody whom nobody can move
            }
        }
    }

    /// <summary>Whatever was put into the dock or taken to another room comes back, through the dock.</summary>
    protected void BringHere(DraggableObject thing)
    {
        if (!thing.IsTouching && thing.Object.IsActiveSelf && !thing.Object.IsBelow(QuestArea.Object))
        {
            PutIntoDock(thing, 0);
            Dock.Remove(thing, playAnimate: false);
            thing.ReturnToArea();
        }
    }

    /// <summary>A find has opened a dialog, and that may lead into the book: points at the way on until all is closed.</summary>
    /// <param name="intoBook">Shows the find in the book first.</param>
    protected IEnumerator<Wait> LeadThroughWindows(bool intoBook)
    {
        float pause = 0;
        while (true)
        {
            if (Play.discoveriesDialog is { IsDisplaying: true } found)
            {
                pause = Look;
                bool hasView = intoBook && found.ViewUiItem.Object.IsActive;
                Hand.TapButton(hasView ? found.ViewUiItem : found.CloseUiItem!, hasView ? QuestPointer.FromAbove : QuestPointer.FromLeft);
            }
            else if (GameManager.GetPopup(PopupType.Book) is { IsActivate: true, CloseUiItem: { } close })
            {
                pause -= FrameClock.StepTime;
                if (pause > 0)
                {
                    Hand.BeIdle();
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
        yield return Wait.Seconds(Look);
    }
}

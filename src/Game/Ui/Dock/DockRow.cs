using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A tab of the dock and its row of boxes. Only boxes in view are active, so that a long row costs no extra time.</summary>
internal sealed class DockRow(
    DockPanel dock, CatalogueKind kind, TouchItem button, SceneObject openButton, SceneObject rowObject, ScrollArea area, DockPanel_Box template)
{
    private const float GlideTime = 0.5f;

    /// <summary>How far a row that fits on the screen can be scrolled.</summary>
    private const float ScrollSlack = 100;
    private const float MinWindow = 50;

    /// <summary>How far out of view boxes are already active.</summary>
    private const float Margin = 250;

    private readonly List<DockPanel_Box> boxes = [];

    public CatalogueKind Kind => kind;
    public DockPanel.DockTab Tab => (DockPanel.DockTab)(kind + 1);
    public TouchItem Button => button;

    /// <summary>From left to right.</summary>
    public IReadOnlyList<DockPanel_Box> Boxes => boxes;

    private Stage Stage => dock.Stage;

    /// <summary>Number of gifts, which always stay at the start of the row.</summary>
    private int GiftBoxes => boxes.Count(static box => box.BoxMode == BoxMode.UnboxingGift);

    public void SetOpen(bool isOpen)
    {
        openButton.SetActive(isOpen);
        rowObject.SetActive(isOpen);
    }

    public DockPanel_Box? BoxOf(DraggableObject thing) => boxes.Find(box => box.Collected == thing);

    /// <summary>The index that matches a position over the row.</summary>
    public int IndexAt(float x)
    {
        int index = boxes.Count;
        while (index > 0 && x < boxes[index - 1].Position.X)
        {
            index--;
        }
        return index;
    }

    /// <summary>Inserts an empty box, which still has to be laid out.</summary>
    public DockPanel_Box Insert(int index, bool cacheMode)
    {
        var box = Stage.CopyInactive(template.Object, area.content).Get<DockPanel_Box>()!;
        box.Object.SetActive(true);
        box.InitBox(dock, this, cacheMode);
        boxes.Insert(Math.Clamp(index, GiftBoxes, boxes.Count), box);
        return box;
    }

    /// <summary>Lays out the row after a box was added; the other boxes move aside.</summary>
    public void MakeRoomFor(DockPanel_Box box, bool playAnimate)
    {
        FitWindow(keepsView: true);
        int index = boxes.IndexOf(box);
        OffsetBoxes(i => Math.Sign(index - i));
        MoveToSlots(playAnimate);
        if (playAnimate && area.ContentLength > Camera.ViewSize.X)
        {
            BringIntoView(box);
        }
    }

    /// <summary>Deletes a box and closes the gap.</summary>
    public void Delete(DockPanel_Box box, bool playAnimate)
    {
        int index = boxes.IndexOf(box);
        boxes.RemoveAt(index);
        box.Clear();
        box.Object.Destroy();
        FitWindow(keepsView: true);
        OffsetBoxes(i => i < index ? -1 : 1);
        MoveToSlots(playAnimate);
    }

    /// <summary>Lays out the row for the first time, and scrolls to its start.</summary>
    public void Begin()
    {
        FitWindow(keepsView: false);
        area.SetSilently(0);
        area.Scrolled.Add(_ => ActivateBoxesInView());
        MoveToSlots(playAnimate: false);
    }

    /// <summary>Lays out the row again after boxes have changed their width.</summary>
    public void Refit()
    {
        FitWindow(keepsView: false);
        MoveToSlots(playAnimate: true);
    }

    public void SetSection(float section)
    {
        area.SetSilently(section);
        ActivateBoxesInView();
    }

    /// <summary>Stops scrolling, because the finger has taken an object out of the row.</summary>
    public void StopScrolling() => area.Release();

    /// <summary>Updates all boxes after something may have been unlocked.</summary>
    public void RefreshBoxes()
    {
        float before = boxes.Sum(static box => box.BoxSize.X);
        boxes.ForEach(static box => box.RefreshBoxMode());
        if (boxes.Sum(static box => box.BoxSize.X) != before)
        {
            Refit();
        }
    }

    /// <summary>Moves the boxes to their slots, one after the other without gaps.</summary>
    private void MoveToSlots(bool playAnimate)
    {
        float edge = 0;
        for (int i = 0; i < boxes.Count; i++)
        {
            var box = boxes[i];
            box.SetIndex(i);
            box.SlotX = edge + box.BoxSize.X / 2;
            edge += box.BoxSize.X;
            Stage.Tweens.Kill(box.Object.Id);
            if (playAnimate && box.Object.IsActive)
            {
                Stage.Tweens.MoveLocalX(box.Object, box.SlotX, GlideTime, box.Object.Id);
            }
            else
            {
                box.LocalPosition = new(box.SlotX, 0, 0);
            }
        }
        ActivateBoxesInView();
    }

    /// <summary>Puts the boxes half their width to the side of their slots, from where they slide into them.</summary>
    private void OffsetBoxes(Func<int, int> side)
    {
        float edge = 0;
        for (int i = 0; i < boxes.Count; i++)
        {
            float width = boxes[i].BoxSize.X;
            boxes[i].LocalPosition = new(edge + width / 2 + width / 2 * side(i), 0, 0);
            edge += width;
        }
    }

    /// <param name="keepsView">Whether the same part of the row stays in view.</param>
    private void FitWindow(bool keepsView)
    {
        float before = area.ContentLength - area.VisibleLength;
        float length = boxes.Sum(static box => box.BoxSize.X);
        area.ContentLength = length;
        area.VisibleLength = length > Camera.ViewSize.X ? Camera.ViewSize.X : MathF.Max(length - ScrollSlack, MinWindow);
        area.LocalPosition = area.LocalPosition with { X = -area.VisibleLength / 2 };
        float hidden = area.ContentLength - area.VisibleLength;
        if (keepsView && hidden > 0)
        {
            area.SetSilently(area.Value + (1 - before / hidden) * 0.5f);
        }
    }

    /// <summary>Scrolls the row so that all of a box is visible.</summary>
    private void BringIntoView(DockPanel_Box box)
    {
        float hidden = area.ContentLength - area.VisibleLength;
        float half = box.BoxSize.X / 2;
        float shown = Math.Clamp(area.Value * hidden, box.SlotX + half - area.VisibleLength, box.SlotX - half);
        SetSection(shown / hidden);
    }

    private void ActivateBoxesInView()
    {
        float middle = area.VisibleLength / 2 - area.content.LocalPosition.X;
        float reach = Camera.ViewSize.X / 2 + Margin;
        foreach (var box in boxes)
        {
            box.Object.SetActive(MathF.Abs(box.SlotX - middle) < reach || box.IsTouched);
        }
    }
}

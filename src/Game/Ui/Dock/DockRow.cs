using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// A tab of the dock and its row of boxes, which stand side by side and make room for each other. Only the boxes in view are active: a
/// long row costs no more than a short one.
/// </summary>
internal sealed class DockRow
{
    private const float GlideTime = 0.5f;

    /// <summary>A row that fits the screen can still be moved so far to and fro, if none of it leaves the screen.</summary>
    private const float Play = 100;
    private const float LeastWindow = 50;

    /// <summary>So far out of view a box is there already.</summary>
    private const float Margin = 250;

    private readonly DockPanel dock;
    private readonly SceneObject openLook;
    private readonly SceneObject shown;
    private readonly ScrollArea area;
    private readonly DockPanel_Box template;
    private readonly List<DockPanel_Box> boxes = [];

    public DockRow(DockPanel dock, CatalogueKind kind, TouchItem button, SceneObject openLook, SceneObject shown, ScrollArea area, DockPanel_Box template)
    {
        (this.dock, Kind, Button, this.openLook, this.shown, this.area, this.template) = (dock, kind, button, openLook, shown, area, template);
        area.Scrolled.Add(_ => ShowThoseInView());
    }

    public CatalogueKind Kind { get; }
    public DockPanel.DockTab Tab => (DockPanel.DockTab)(Kind + 1);
    public TouchItem Button { get; }

    /// <summary>From left to right.</summary>
    public IReadOnlyList<DockPanel_Box> Boxes => boxes;

    /// <summary>Presents stand at the front, and nobody comes before them.</summary>
    private int GiftBoxes => boxes.Count(static box => box.BoxMode == BoxMode.UnboxingGift);

    public void SetOpen(bool isOpen)
    {
        openLook.SetActive(isOpen);
        shown.SetActive(isOpen);
    }

    public DockPanel_Box? BoxOf(DraggableObject thing) => boxes.Find(box => box.Collected == thing);

    /// <summary>The place in the row that matches where something is over it.</summary>
    public int PlaceAt(float x)
    {
        int place = boxes.Count;
        while (place > 0 && x < boxes[place - 1].Position.X)
        {
            place--;
        }
        return place;
    }

    /// <summary>An empty box, which still has to find its place on the screen.</summary>
    public DockPanel_Box Insert(int index, bool cacheMode)
    {
        var box = Stage.CopyAsleep(template.Object, area.content).Get<DockPanel_Box>()!;
        box.Object.SetActive(true);
        box.InitBox(dock, this, cacheMode);
        boxes.Insert(Math.Clamp(index, GiftBoxes, boxes.Count), box);
        return box;
    }

    /// <summary>The others make room for a box that has come.</summary>
    public void MakeRoomFor(DockPanel_Box box, bool playAnimate)
    {
        FitWindow(keepsView: true);
        int index = boxes.IndexOf(box);
        PutBoxes(i => Math.Sign(index - i));
        Sort(playAnimate);
        if (playAnimate && area.ContentLength > Camera.ViewSize.X)
        {
            BringIntoView(box);
        }
    }

    /// <summary>Deletes a box, and the others close up.</summary>
    public void Delete(DockPanel_Box box, bool playAnimate)
    {
        int index = boxes.IndexOf(box);
        boxes.RemoveAt(index);
        box.Clear();
        box.Object.Destroy();
        FitWindow(keepsView: true);
        PutBoxes(i => i < index ? -1 : 1);
        Sort(playAnimate);
    }

    /// <summary>Lays the row out for the first time, and shows its beginning.</summary>
    public void Begin()
    {
        FitWindow(keepsView: false);
        area.SetSilently(0);
        Sort(playAnimate: false);
    }

    /// <summary>Lays the row out again after boxes have changed their width.</summary>
    public void Refit()
    {
        FitWindow(keepsView: false);
        Sort(playAnimate: true);
    }

    public void SetSection(float section)
    {
        area.SetSilently(section);
        ShowThoseInView();
    }

    /// <summary>The finger that scrolled the row goes on with somebody whom it has taken out.</summary>
    public void LetGoOfFinger() => area.Release();

    /// <summary>Whoever is still on the way into a box is there at once.</summary>
    public void SettleAll() => boxes.ForEach(static box => box.OrganizeCollected(playAnimate: false));

    /// <summary>Something may have been won or bought.</summary>
    public void RefreshBoxes()
    {
        float before = boxes.Sum(static box => box.BoxSize.X);
        boxes.ForEach(static box => box.RefreshBoxMode());
        if (boxes.Sum(static box => box.BoxSize.X) != before)
        {
            Refit();
        }
    }

    private Stage Stage => dock.Stage;

    /// <summary>Every box goes to its slot: one after the other, without gaps.</summary>
    private void Sort(bool playAnimate)
    {
        float edge = 0;
        for (int i = 0; i < boxes.Count; i++)
        {
            var box = boxes[i];
            box.SetIndex(i);
            box.Slot = edge + box.BoxSize.X / 2;
            edge += box.BoxSize.X;
            Stage.Tweens.Kill(box.Object.Id);
            if (playAnimate && box.Object.IsActive)
            {
                Stage.Tweens.MoveLocalX(box.Object, box.Slot, GlideTime, box.Object.Id);
            }
            else
            {
                box.LocalPosition = new(box.Slot, 0, 0);
            }
        }
        ShowThoseInView();
    }

    /// <summary>Puts the boxes half their width beside their slots, from where they glide there.</summary>
    private void PutBoxes(Func<int, int> side)
    {
        float edge = 0;
        for (int i = 0; i < boxes.Count; i++)
        {
            float width = boxes[i].BoxSize.X;
            boxes[i].LocalPosition = new(edge + width / 2 + width / 2 * side(i), 0, 0);
            edge += width;
        }
    }

    /// <param name="keepsView">The same part of the row stays in view.</param>
    private void FitWindow(bool keepsView)
    {
        float before = area.ContentLength - area.VisibleLength;
        float length = boxes.Sum(static box => box.BoxSize.X);
        area.ContentLength = length;
        float room = Camera.ViewSize.X - length;
        area.VisibleLength = room < 0 ? Camera.ViewSize.X : MathF.Max(length - MathF.Min(Play, room), LeastWindow);
        area.LocalPosition = area.LocalPosition with { X = -area.VisibleLength / 2 };
        float hidden = area.ContentLength - area.VisibleLength;
        if (keepsView && hidden > 0)
        {
            area.SetSilently(area.Value + (1 - before / hidden) * 0.5f);
        }
    }

    /// <summary>At an end of the row, one who has come would be cut off.</summary>
    private void BringIntoView(DockPanel_Box box)
    {
        float hidden = area.ContentLength - area.VisibleLength;
        float half = box.BoxSize.X / 2;
        float shown = Math.Clamp(area.Value * hidden, box.Slot + half - area.VisibleLength, box.Slot - half);
        SetSection(shown / hidden);
    }

    private void ShowThoseInView()
    {
        float middle = area.VisibleLength / 2 - area.content.LocalPosition.X;
        float reach = Camera.ViewSize.X / 2 + Margin;
        foreach (var box in boxes)
        {
            box.Object.SetActive(MathF.Abs(box.Slot - middle) < reach || box.IsTouched);
        }
    }
}

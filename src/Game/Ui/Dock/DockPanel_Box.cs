using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A box in a row of the dock. It shows a live character or item, scaled to fit.</summary>
public partial class DockPanel_Box : UiObject
{
    private const float Height = 100;
    private const float MoveTime = 0.5f;
    private const float FlightTime = 1;

    /// <summary>Extra width for an object that is wider than the smallest box.</summary>
    private const float Padding = 20;

    /// <summary>Distance between the backgrounds of two boxes.</summary>
    private const float NicheGap = 8;

    /// <summary>Parent of the object in the box.</summary>
    [Required] public SceneObject collectPoint = null!;

    /// <summary>Draws the object in front of everything else in the box while it is touched.</summary>
    [Required] public SortingGroup collectPointSortingGroup = null!;

    /// <summary>The background, as wide as the box.</summary>
    [Required] public Frame niche = null!;

    /// <summary>The touch area around the object. Pressing it takes the object, too.</summary>
    [Required] public TouchItem nicheUiItem = null!;

    /// <summary>The maximum size of the object and, below, its maximum scale.</summary>
    public Vector2 room = new(300, 160);
    public float maxScale = 1;
    public int minWidth = 170;

    private DockPanel dockPanel = null!;
    private DockRow row = null!;
    private int boxIndex;

    /// <summary>The object in the box; null only while it is being put in or taken out.</summary>
    public DraggableObject? Collected { get; private set; }

    /// <summary>Whether the object belongs to another area, and returns there when that area is shown.</summary>
    public bool CacheMode { get; private set; }

    public Vector2 BoxSize { get; private set; }

    /// <summary>The position of the box's centre in the row.</summary>
    internal float SlotX { get; set; }

    internal bool IsTouched => Collected is { IsTouching: true };

    /// <summary>The width that the object needs, but at least the minimum.</summary>
    private float OwnWidth =>
        Collected is null ? minWidth : MathF.Max(minWidth, Collected.GetSize(ObjectState.Collect).X * collectPoint.LocalScale.X + Padding);

    internal void InitBox(DockPanel dock, DockRow row, bool cacheMode)
    {
        (dockPanel, this.row, CacheMode) = (dock, row, cacheMode);
        boxIndex = -1;
        SetBoxMode(BoxMode.Normal);
    }

    internal void SetIndex(int index)
    {
        if (index != boxIndex)
        {
            boxIndex = index;
            Object.Name = $"Box{index}";
        }
    }

    /// <summary>Moves an object from the area into the box, with everything that it carries.</summary>
    internal void Add(DraggableObject thing, bool playAnimate)
    {
        Stage.Tweens.Kill(thing.Object.Id);
        thing.ReleaseParent();
        World.RemoveFromAllArea(thing);
        Collected = thing;
        thing.CollectMode();
        thing.Enter(ObjectState.Collect, playAnimate);
        thing.CollectChildObject(true, playAnimate);
        thing.objectEvents.OnTouchStart.Add(OnHeldTouchStart);
        thing.objectEvents.OnTouchEnd.Add(OnHeldTouchEnd);
        thing.OnRemove.Add(OnHeldRemove);
        FitIntoBox(thing);
        OrganizeCollected(playAnimate);
        RefreshBoxMode();
    }

    /// <summary>Moves the object into the current area or, while areas are being switched, into the cache of hidden areas.</summary>
    internal void Release(bool playAnimate)
    {
        if (Collected is not { } thing)
        {
            return;
        }
        Detach(thing);
        Stage.Tweens.Kill(thing.Object.Id);
        if (CacheMode && World.IsUpdatingCache)
        {
            thing.Object.SetParent(World.GetCacheObjectParent());
        }
        else if (World.CurrentArea is { } area)
        {
            thing.Object.SetParent(area.DraggableObjectParent);
            area.AddChild(thing);
        }
        thing.NormalMode();
        thing.Enter(ObjectState.Idle, playAnimate);
    }

    /// <summary>Releases the object and stops all movements.</summary>
    internal void Clear()
    {
        if (Collected is { } thing)
        {
            Detach(thing);
        }
        KillTweens();
        StopRoutines();
    }

    /// <summary>Moves the object to its place in the box, or to the tab's button if the box isn't visible.</summary>
    internal void OrganizeCollected(bool playAnimate)
    {
        if (Collected is not { } thing)
        {
            return;
        }
        Stage.Tweens.Kill(thing.Object.Id);
        if (!playAnimate)
        {
            PutInPlace(thing);
        }
        else if (Object.IsActive)
        {
            // One step later, as the object may still be leaving a character's hand.
            Stage.Tweens.Delay(FrameClock.StepTime, thing.Object.Id, () => GlideIntoPlace(thing));
        }
        else
        {
            row.SetSection(0);
            dockPanel.FlyToTab(thing, row, FlightTime, () => PutInPlace(thing));
        }
    }

    protected override void OnObjectAwake()
    {
        WhileEnabled(uiItem.Clicked, HandleClick);
        WhileEnabled(nicheUiItem.Pressed, TakeFromNiche);
    }

    private void GlideIntoPlace(DraggableObject thing)
    {
        thing.Object.SetParent(collectPoint);
        thing.LocalPosition = thing.LocalPosition with { Z = 0 };
        thing.RefreshRotation(true);
        thing.RefreshScale(true);
        Stage.Tweens.MoveLocal(thing.Object, Vector3.Zero, MoveTime, thing.Object.Id).Then(() => PutInPlace(thing));
    }

    private void PutInPlace(DraggableObject thing)
    {
        thing.Object.SetParent(collectPoint);
        thing.LocalPosition = Vector3.Zero;
        thing.RefreshRotation(false);
        thing.RefreshScale(false);
    }

    /// <summary>Scales the object to fit. Large and small objects stand on the same line.</summary>
    private void FitIntoBox(DraggableObject thing)
    {
        var size = thing.GetSize(ObjectState.Collect);
        float scale = MathF.Min(maxScale, MathF.Min(room.X / size.X, room.Y / size.Y));
        collectPoint.LocalScale = new(scale);
        collectPoint.LocalPosition = new(0, (size.Y * scale - room.Y) / 2, collectPoint.LocalPosition.Z);
    }

    private void SetWidth(float width)
    {
        BoxSize = new(width, Height);
        niche.size.X = width - NicheGap;
        (uiItem.area as BoxCollider)?.Size = niche.size;
        (nicheUiItem.area as BoxCollider)?.Size = niche.size;
    }

    private void Detach(DraggableObject thing)
    {
        thing.objectEvents.OnTouchStart.Remove(OnHeldTouchStart);
        thing.objectEvents.OnTouchEnd.Remove(OnHeldTouchEnd);
        thing.OnRemove.Remove(OnHeldRemove);
        Collected = null;
        DisableFocusSortingLayer();
    }

    private void OnHeldRemove(DraggableObject thing) => dockPanel.Remove(thing, playAnimate: true);
}

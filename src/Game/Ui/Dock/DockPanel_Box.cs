using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>One place in a row of the dock. It shows whom or what it holds alive, as large as there is room.</summary>
public partial class DockPanel_Box : UiObject
{
    private const float Height = 100;
    private const float MoveTime = 0.5f;
    private const float FlightTime = 1;

    /// <summary>So far from each other those stand who are wider than a box.</summary>
    private const float Gap = 20;

    /// <summary>So far apart the niches are.</summary>
    private const float Between = 8;

    /// <summary>The one who is held hangs here.</summary>
    [Required] public SceneObject collectPoint = null!;

    /// <summary>Draws her over all else in the box while a finger is on her.</summary>
    [Required] public SortingGroup collectPointSortingGroup = null!;

    /// <summary>The back wall, as wide as the box.</summary>
    [Required] public Frame niche = null!;

    /// <summary>A finger that comes down beside her takes her, too.</summary>
    [Required] public TouchItem nicheUiItem = null!;

    /// <summary>How wide and high she may be, and up to so many times as large as in the room.</summary>
    public Vector2 room = new(300, 160);
    public float magnifies = 1;
    public int minWidth = 170;

    private DockPanel dockPanel = null!;
    private DockRow row = null!;
    private int boxIndex;

    /// <summary>Whom or what it holds; only an empty box has nobody.</summary>
    public DraggableObject? Collected { get; private set; }

    /// <summary>She waits in her own area, to which she returns when that is shown.</summary>
    public bool CacheMode { get; private set; }

    public Vector2 BoxSize { get; private set; }

    /// <summary>Where in the row its middle belongs.</summary>
    internal float Slot { get; set; }

    internal bool IsTouched => Collected is { IsTouching: true };

    /// <summary>As wide as whoever stands in it, but never narrower than the others.</summary>
    private float OwnWidth =>
        Collected is null ? minWidth : MathF.Max(minWidth, Collected.GetSize(ObjectState.Collect).X * collectPoint.LocalScale.X + Gap);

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

    /// <summary>Takes somebody out of the room, with all that belongs to her.</summary>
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
        MakeRoomFor(thing);
        OrganizeCollected(playAnimate);
        RefreshBoxMode();
    }

    /// <summary>Lets her go: into the area that is shown, or to where those of the others wait.</summary>
    internal void Release(bool playAnimate)
    {
        if (Collected is not { } thing)
        {
            return;
        }
        Forget(thing);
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

    /// <summary>Ends all that it was about to do.</summary>
    internal void Clear()
    {
        if (Collected is { } thing)
        {
            Forget(thing);
        }
        KillTweens();
        StopRoutines();
    }

    /// <summary>Puts her into her place: she glides there, or flies into the tab when another one is open.</summary>
    internal void OrganizeCollected(bool playAnimate)
    {
        if (Collected is not { } thing)
        {
            return;
        }
        Stage.Tweens.Kill(thing.Object.Id);
        if (!playAnimate)
        {
            Settle(thing);
        }
        else if (Object.IsActive)
        {
            // A step later: until then she may still be on her way out of somebody's hand.
            Stage.Tweens.Delay(FrameClock.StepTime, thing.Object.Id, () => GlideHome(thing));
        }
        else
        {
            row.SetSection(0);
            dockPanel.FlyToTab(thing, row, FlightTime, () => Settle(thing));
        }
    }

    private void GlideHome(DraggableObject thing)
    {
        thing.Object.SetParent(collectPoint);
        thing.LocalPosition = thing.LocalPosition with { Z = 0 };
        thing.RefreshRotation(true);
        thing.RefreshScale(true);
        Stage.Tweens.MoveLocal(thing.Object, Vector3.Zero, MoveTime, thing.Object.Id).Then(() => Settle(thing));
    }

    private void Settle(DraggableObject thing)
    {
        thing.Object.SetParent(collectPoint);
        thing.LocalPosition = Vector3.Zero;
        thing.RefreshRotation(false);
        thing.RefreshScale(false);
    }

    /// <summary>All stand on the same line, the small ones too.</summary>
    private void MakeRoomFor(DraggableObject thing)
    {
        var size = thing.GetSize(ObjectState.Collect);
        float scale = MathF.Min(magnifies, MathF.Min(room.X / size.X, room.Y / size.Y));
        collectPoint.LocalScale = new(scale);
        collectPoint.LocalPosition = new(0, (size.Y * scale - room.Y) / 2, collectPoint.LocalPosition.Z);
    }

    private void SetWidth(float width)
    {
        BoxSize = new(width, Height);
        niche.size.X = width - Between;
        (uiItem.area as BoxCollider)?.Size = niche.size;
        (nicheUiItem.area as BoxCollider)?.Size = niche.size;
    }

    private void Forget(DraggableObject thing)
    {
        thing.objectEvents.OnTouchStart.Remove(OnHeldTouchStart);
        thing.objectEvents.OnTouchEnd.Remove(OnHeldTouchEnd);
        thing.OnRemove.Remove(OnHeldRemove);
        Collected = null;
        DisableFocusSortingLayer();
    }

    private void OnHeldRemove(DraggableObject thing) => dockPanel.Remove(thing, playAnimate: true);
}

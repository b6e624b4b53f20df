using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

// Being held. An object has at most one holder, and comes and goes the same way whether that is a spot, a hand or a hook.
public abstract partial class DraggableObject
{
    internal const float SettleTime = 0.5f;

    /// <summary>The sorting order on the way to its place: above everything that is already there.</summary>
    private const int Topmost = 100;

    /// <summary>The movement to its place. A tap restarts it without stopping the movements that the tap itself has started.</summary>
    private Tween? glide;
    private HeldPlace goal;
    private Vector2 lag;

    /// <summary>The senses of the characters who watch it being carried.</summary>
    internal List<Senses> Onlookers { get; } = [];

    /// <summary>Raised with the distance when it starts moving to its place in the holder.</summary>
    public Event<float> Settling { get; } = new();

    /// <summary>Raised when it has moved to its place in the holder, but not when it was placed there at once.</summary>
    public Event<DraggableObject> Settled { get; } = new();

    /// <summary>Whether it is still moving to its place in the holder.</summary>
    internal bool IsSettling => glide is { IsRunning: true };

    /// <summary>How far the drawing lags behind: it moves at a steady speed, while the object reaches its place much sooner.</summary>
    internal Vector2 Lag => IsSettling ? lag : default;

    public IHolder? Holder { get; private set; }
    public bool IsHasParent => Holder is not null;

    /// <summary>Leaves its holder.</summary>
    public void ReleaseParent() => Holder?.LetGo(this, true);

    /// <summary>Moves to a new holder, which then places it.</summary>
    internal void AttachTo(IHolder holder, ObjectState state, bool playAnimate)
    {
        Stage.Tweens.Kill(Object.Id);
        ReleaseParent();
        Holder = holder;
        ChildMode();
        Enter(state, playAnimate);
        DisableFocusZPosition();
        GetAreaParent()?.Memo(this);
    }

    /// <summary>Makes it loose in its area again, where it is now.</summary>
    internal void Detach(bool playAnimate)
    {
        Holder = null;
        if (IsDestroyed)
        {
            return;
        }
        Stage.Tweens.Kill(Object.Id);
        MoveToArea();
        FlipKeepingTurn(InvertScaleOnDrag ? Object.LocalScale.X : 1);
        NormalMode();
        Enter(ObjectState.Idle, playAnimate);
        GetAreaParent()?.Memo(this);
    }

    /// <summary>Moves it to the parent of all loose objects, so that it is drawn among them.</summary>
    internal void MoveToArea()
    {
        SetSortingOrder(0);
        Object.SetParent(GetAreaParent()?.DraggableObjectParent);
        if (Stage.Tweens.IsRunning(RotationTween))
        {
            SetRotation(GetStateRotation(false), playAnimate: true); // the other way round outside a mirrored bed
        }
    }

    /// <summary>Its position relative to that parent, even if it is still on the way there. Null if it belongs to another one.</summary>
    internal Vector3? PositionIn(SceneObject parent) =>
        IsSettling ? LastPlaceIn(parent)
        : Object.Parent == parent ? LocalPosition
        : null;

    /// <summary>The place that it had last, also after a finger has lifted it. Null if it was relative to another parent.</summary>
    internal Vector3? LastPlaceIn(SceneObject parent) => goal.Parent == parent ? goal.At : null;

    /// <summary>Forgets that place, because the object is put down anew.</summary>
    internal void ForgetPlace() => goal = default;

    /// <summary>Makes its current position the last place that it had relative to that parent.</summary>
    internal void KeepPlaceIn(SceneObject parent) => goal = new(parent, parent.ToLocalPoint(Position));

    /// <summary>Moves to its place in the holder, animated or at once.</summary>
    internal void Settle(HeldPlace place, bool playAnimate, Action<DraggableObject, bool> settled)
    {
        glide?.Kill();
        goal = place;
        if (!playAnimate)
        {
            Arrive(place);
            settled(this, false);
            return;
        }
        var parent = place.Parent;
        if (place.MaskOffset == 0)
        {
            Object.SetParent(parent);
            SetSortingOrder(place.SortsByDepth ? 0 : Topmost);
            RefreshScale(true); // the new parent may be scaled: a baby's hats are smaller
        }
        else
        {
            MoveToArea();
        }
        Face(place);
        RefreshRotation(true); // in a mirrored bed it lies the other way round
        float depth = place.MaskOffset == 0 ? parent.ToWorldPoint(place.At).Z : parent.Position.Z + place.MaskOffset;
        Position = Position with { Z = depth };
        Settling.Raise(Vector2.Distance(Position.AsVector2(), parent.ToWorldPoint(place.At.AsVector2())));
        var start = Position.AsVector2();
        lag = default;
        glide = Stage.Tweens.Value(0, 1, SettleTime, Object.Id, progress =>
        {
            var target = parent.ToWorldPoint(place.At.AsVector2()); // the holder may be moving
            Position = new(Vector2.Lerp(Position.AsVector2(), target, progress), depth);
            lag = Vector2.Lerp(start, target, progress) - Position.AsVector2();
        }).Then(() =>
        {
            Arrive(place);
            Settled.Raise(this);
            settled(this, true);
        });
    }

    protected override void OnDestroy()
    {
        Holder?.LetGo(this, false);
        base.OnDestroy();
    }

    private void Arrive(HeldPlace place)
    {
        Object.SetParent(place.Parent);
        LocalPosition = place.At;
        Face(place);
        RefreshRotation(false);
        RefreshScale(false);
        SetSortingOrder(0);
    }

    /// <summary>Makes it face the way its place does.</summary>
    private void Face(HeldPlace place)
    {
        bool isMirrored = place.Parent.Scale.X < 0;
        if (isMirrored || place.FacesLikeParent)
        {
            FlipKeepingTurn(isMirrored && Object.Parent != place.Parent ? -1 : 1);
        }
    }

    /// <summary>Flips it, but keeps its rotation, which then changes gradually.</summary>
    private void FlipKeepingTurn(float direction)
    {
        float turn = Object.LocalTurn;
        Flip(direction, false);
        Object.LocalTurn = turn;
    }
}

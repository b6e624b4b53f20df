using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

// Removal of an object that is eaten, hatched or thrown away. It disappears at once, and can be brought back a moment later.
public abstract partial class DraggableObject
{
    /// <summary>The scale at which a new object starts to grow.</summary>
    internal const float SpawnScale = 0.001f;

    /// <summary>Seconds from the removal of an object until it can be brought back.</summary>
    private const float RecycleDelay = 1;

    /// <summary>Raised when the object is being removed.</summary>
    public Event<DraggableObject> OnRemove { get; } = new();

    /// <summary>Raised a moment after the removal. A handler can bring the object back; without any handlers it is gone for good.</summary>
    public Event<DraggableObject> OnRecycle { get; private set; } = new();

    public bool IsRemoving { get; private set; }

    /// <summary>Whether the object is busy, so that nothing else can be done with it.</summary>
    public virtual bool IsDoingSomething => IsRemoving;

    /// <summary>Removes the object, together with the items in its spots.</summary>
    public void Remove()
    {
        if (IsRemoving)
        {
            return;
        }
        IsRemoving = true;
        ReleaseChildObjects();
        OnObjectRemove();
        OnRemove.Raise(this);
        World.Deauthentication(this);
        Holder?.LetGo(this, false);
        DisableFocusZPosition();
        CancelActions();
        KillTweens();
        StopDoingSomething();
        LockMode();
        Object.SetActive(false);
        Stage.Tweens.Delay(RecycleDelay, DelayedCall, FinishRemove);
    }

    /// <summary>Ensures that the object isn't brought back after its removal.</summary>
    public void ClearOnRecycle() => OnRecycle = new();

    /// <summary>Brings a removed object back, growing from nothing.</summary>
    internal void Reappear(SceneObject? parent, Vector3 position)
    {
        Object.SetParent(parent);
        Position = position;
        Object.LocalScale = new(SpawnScale);
        Object.SetActive(true);
        NormalMode();
        Enter(ObjectState.Idle, playAnimate: true);
    }

    /// <summary>
    /// Replaces the object with a copy of the template, in the same spot or hand. If the copy doesn't fit into what carried the object, it
    /// is put down next to that.
    /// </summary>
    protected T ReplaceWith<T>(T template, bool playAnimate) where T : DraggableObject
    {
        var (holder, carrier, foot) = (Holder, GetDragObjectParent(), GetBasePosition());
        Remove();
        var made = Stage.SpawnFromPool(template, GetAreaParent()?.DraggableObjectParent, Position, 0);
        made.AppearAt(foot);
        made.goal = goal; // the object may still have been on the way there
        holder?.Take(made, false);
        if (!made.IsHasParent && carrier != this)
        {
            made.StopMovingAside();
            carrier.PutAway(made, playAnimate: true);
        }
        if (playAnimate)
        {
            made.TriggerAnimate();
        }
        return made;
    }

    /// <summary>Called when the object is being removed, while it is still in its place.</summary>
    protected virtual void OnObjectRemove()
    {
    }

    /// <summary>Ends what the object was busy with, as its timers have been stopped.</summary>
    protected virtual void StopDoingSomething()
    {
    }

    /// <summary>Resets an object that will be brought back.</summary>
    protected virtual void OnObjectRecycle()
    {
    }

    private void FinishRemove()
    {
        IsRemoving = false;
        if (OnRecycle.HasHandlers)
        {
            OnObjectRecycle();
            OnRecycle.Raise(this);
        }
        else
        {
            this.ReturnToPool();
        }
    }
}

using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

// How it leaves the world, being eaten, hatched or thrown away: at once for the eye and for whoever holds it. A moment later it is free
// to come back.
public abstract partial class DraggableObject
{
    /// <summary>So small whatever comes out of nothing begins.</summary>
    internal const float Seed = 0.001f;

    private const float RestTime = 1;

    /// <summary>It is being taken out of the world.</summary>
    public Event<DraggableObject> OnRemove { get; } = new();

    /// <summary>It is out of sight. Whoever hears this may bring it back; if nobody does, it is gone for good.</summary>
    public Event<DraggableObject> OnRecycle { get; private set; } = new();

    public bool IsRemoving { get; private set; }

    /// <summary>It is busy, and nothing else can be done with it.</summary>
    public virtual bool IsDoingSomething => IsRemoving;

    /// <summary>Takes it out of the world, with all that it holds.</summary>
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
        Stage.Tweens.Delay(RestTime, DelayedCall, FinishRemove);
    }

    /// <summary>It is used up for good, and comes back nowhere.</summary>
    public void ClearOnRecycle() => OnRecycle = new();

    /// <summary>It was used up, and grows anew in this room.</summary>
    internal void GrowAgain(SceneObject? room, Vector3 place)
    {
        Object.SetParent(room);
        Position = place;
        Object.LocalScale = new(Seed);
        Object.SetActive(true);
        NormalMode();
        Enter(ObjectState.Idle, playAnimate: true);
    }

    /// <summary>Something else comes in its place: in the same spot or hand, or under the finger that carries it.</summary>
    protected T GiveWayTo<T>(T template, bool playAnimate) where T : DraggableObject
    {
        var (holder, finger, foot) = (Holder, UiItem.Finger, GetBasePosition());
        Remove();
        var made = Stage.SpawnFromPool(template, GetAreaParent()?.DraggableObjectParent, Position, 0);
        made.Flip(Object.LocalScale.X, false);
        made.AppearAt(foot);
        holder?.Take(made, false);
        if (finger is not null)
        {
            made.UiItem.TakeOver(finger);
        }
        if (playAnimate)
        {
            made.TriggerAnimate();
        }
        return made;
    }

    /// <summary>It is about to leave, and still where it was.</summary>
    protected virtual void OnObjectRemove()
    {
    }

    /// <summary>Ends what it was busy with: its timers have stopped.</summary>
    protected virtual void StopDoingSomething()
    {
    }

    /// <summary>It will be brought back, and is to be as it was at first.</summary>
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

using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Base of everything that stands in an area. It is notified when the screen, the area or the interface mode changes.</summary>
public abstract class AreaObject : PlayObject
{
    /// <summary>Seconds between the appearance of something new and its announcement.</summary>
    protected const float AnnouncementDelay = 2;

    protected override int ObjectLayer => GameLayers.Environment;

    protected override SceneObject? EffectParent => GetAreaParent()?.EffectParent;

    /// <summary>Whether the object is in an area. Those in the dock aren't: what they create would fall into the current area.</summary>
    internal bool IsInArea => Object.GetInParents<Area>() is not null;

    /// <summary>The area that contains the object, or else the current one.</summary>
    public Area? GetAreaParent() => World.GetAreaParent(Object);

    /// <summary>Spawns a copy with its feet at this point, and announces it if it is new to the player.</summary>
    public T Spawn<T>(T template, Vector3 foot, bool playAnimate) where T : DraggableObject
    {
        var made = Stage.SpawnFromPool(template, GetAreaParent()?.DraggableObjectParent, foot, 0);
        made.AppearAt(foot);
        if (playAnimate)
        {
            made.Object.LocalScale = new(DraggableObject.SpawnScale);
            made.Enter(ObjectState.Idle, playAnimate);
        }
        Discoveries.Announce(made, AnnouncementDelay);
        return made;
    }

    /// <summary>Puts an object down on the floor in front of this one.</summary>
    public virtual void PutDown(DraggableObject thing, bool playAnimate = true) => thing.Drop(Floor.Front, playAnimate);

    /// <summary>Puts down an object that has to make room for another.</summary>
    public virtual void PutAway(DraggableObject thing, bool playAnimate) => PutDown(thing, playAnimate);

    /// <summary>While this is enabled, calls the handler with every object that a finger drops over the detector.</summary>
    /// <param name="enteredWithoutFinger">Called with objects that get there without a finger.</param>
    protected void WhenDroppedOn(
        Detector detector, Action<DraggableObject> handler, Action<DraggableObject>? enteredWithoutFinger = null) =>
        WhenDroppedOn(detector, DropRank.Furniture, handler, enteredWithoutFinger);

    private protected void WhenDroppedOn(
        Detector detector, DropRank rank, Action<DraggableObject> handler, Action<DraggableObject>? enteredWithoutFinger)
    {
        var watch = new DropWatch(detector, handler) { Rank = rank, EnteredWithoutFinger = enteredWithoutFinger };
        WhileEnabled(watch.Begin, watch.End);
    }

    /// <summary>Calls the handler with the ability of every tool that touches the detector.</summary>
    /// <param name="handler">Returns whether the tool has an effect.</param>
    protected void WhenTouchedByTool(Detector detector, Func<AbilityType, bool> handler) =>
        WhileEnabled(detector.OnDetectorTriggerEnter, collider => AbilityPoint.Use(collider, handler));

    protected virtual void OnSwitchScreen()
    {
    }

    protected virtual void OnSwitchArea()
    {
    }

    protected virtual void OnSwitchUiMode()
    {
    }

    protected override void OnAwake()
    {
        WhileListening(GameEvent.SwitchScreen, OnSwitchScreen);
        WhileListening(GameEvent.SwitchArea, OnSwitchArea);
        WhileListening(GameEvent.SwitchUiMode, OnSwitchUiMode);
        base.OnAwake();
    }
}

using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Everything that stands in an area. It hears when the screen, the area or the interface changes.</summary>
public abstract class AreaObject : PlayObject
{
    /// <summary>One looks at somebody new for so long before he is announced.</summary>
    protected const float MeetingTime = 2;

    protected override int HomeLayer => GameLayers.Environment;

    protected override SceneObject? EffectHome => GetAreaParent()?.EffectParent;

    /// <summary>The area in which it is.</summary>
    public Area? GetAreaParent() => World.GetAreaParent(Object);

    /// <summary>Somebody comes out of thin air, growing, his feet at this place. Who is new is announced.</summary>
    public T BringOut<T>(T template, Vector3 foot, bool playAnimate) where T : DraggableObject
    {
        var made = Stage.SpawnFromPool(template, GetAreaParent()?.DraggableObjectParent, foot, 0);
        made.AppearAt(foot);
        if (playAnimate)
        {
            made.Object.LocalScale = new(DraggableObject.Seed);
            made.Enter(ObjectState.Idle, playAnimate);
        }
        Discoveries.Announce(made, MeetingTime);
        return made;
    }

    /// <summary>Puts something down on the floor before it.</summary>
    public virtual void PutDown(DraggableObject thing, bool playAnimate = true) => thing.Drop(Floor.Front, playAnimate);

    /// <summary>Puts down what has to make room for something else.</summary>
    public virtual void PutAway(DraggableObject thing, bool playAnimate) => PutDown(thing, playAnimate);

    /// <summary>Calls the handler with everything that a finger lets go over the detector, as long as this is enabled.</summary>
    /// <param name="strayed">Hears of what comes there by itself.</param>
    protected void WhenDroppedOn(Detector detector, Action<DraggableObject> dropped, Action<DraggableObject>? strayed = null) =>
        WhenDroppedOn(detector, Taker.Place, dropped, strayed);

    private protected void WhenDroppedOn(Detector detector, Taker rank, Action<DraggableObject> dropped, Action<DraggableObject>? strayed = null)
    {
        var watch = new DropWatch(detector, dropped) { Rank = rank, Strayed = strayed };
        WhileEnabled(watch.Begin, watch.End);
    }

    /// <summary>Calls the handler with what every tool does that is held against the detector. It tells whether that was of use.</summary>
    protected void WhenTreated(Detector detector, Func<AbilityType, bool> treated) =>
        WhileEnabled(detector.OnDetectorTriggerEnter, met => AbilityPoint.Use(met, treated));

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

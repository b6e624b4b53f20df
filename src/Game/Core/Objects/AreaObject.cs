using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Everything that stands in an area. It hears when the screen, the area or the interface changes.</summary>
public abstract class AreaObject : PlayObject
{
    protected override int HomeLayer => GameLayers.Environment;

    protected override SceneObject? EffectHome => GetAreaParent()?.EffectParent;

    /// <summary>The area in which it is.</summary>
    public Area? GetAreaParent() => World.GetAreaParent(Object);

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

using Marigold.Engine;

namespace Marigold.Game;

public enum PluginMode
{
    DraggableObject,
    FixedObject,
}

/// <summary>Plays a list of actions from content when its object is tapped.</summary>
public sealed class ObjectPlugin_OnClick : Component
{
    public PluginMode pluginMode;
    public DraggableObject? draggableObject;
    public FixedObject? fixedObject;
    public TouchItem? uiItem;

    /// <summary>Whether it listens to its own touch item rather than to the draggable object's clicks.</summary>
    public bool usePluginUiItem;
    [Main] public List<ActionData> actions = [];

    /// <summary>Seconds after a tap in which further taps do nothing. Short, because children like to drum on things.</summary>
    public float clickCooldown = 0.15f;

    private ActionPlayer? player;
    private bool isClickCooldown;

    [Operation]
    public void PlayActions()
    {
        if (isClickCooldown || player is null)
        {
            return;
        }
        player.Play(actions);
        isClickCooldown = true;
        Invoke(EndClickCooldown, clickCooldown);
    }

    protected override void OnAwake()
    {
        // These are components of the same object, unless content names others.
        draggableObject ??= Object.Get<DraggableObject>();
        fixedObject ??= Object.Get<FixedObject>();
        uiItem ??= Object.Get<TouchItem>();
        if (pluginMode == PluginMode.DraggableObject && draggableObject is not null)
        {
            player = new(draggableObject, Object);
        }
        else if (fixedObject is not null && uiItem is not null)
        {
            player = new(fixedObject, Object);
        }
        else
        {
            Log.Error($"\"{Object.Name}\" can't respond to taps: it is neither furniture nor an item. Add \"Furniture: {{}}\".");
            return;
        }
        if (draggableObject is not null && !usePluginUiItem)
        {
            WhileEnabled(draggableObject.objectEvents.OnClick, tapped =>
            {
                if (tapped.PlaysTapActions)
                {
                    PlayActions();
                }
            });
        }
        else
        {
            WhileEnabled(uiItem!.Clicked, PlayActions);
        }
    }

    private void EndClickCooldown() => isClickCooldown = false;
}

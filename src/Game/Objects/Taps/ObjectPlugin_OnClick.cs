using Marigold.Engine;

namespace Marigold.Game;

public enum PluginMode
{
    DraggableObject,
    FixedObject,
}

/// <summary>Lets a thing answer a tap with a list of actions that content writes.</summary>
public sealed class ObjectPlugin_OnClick : Component
{
    public PluginMode pluginMode;
    public DraggableObject? draggableObject;
    public FixedObject? fixedObject;
    public TouchItem? uiItem;

    /// <summary>Listens to its own touch item in place of the draggable object's clicks.</summary>
    public bool usePluginUiItem;
    [Main] public List<ActionData> actions = [];

    /// <summary>For so many seconds after a tap the next one does nothing: a child may drum on whatever answers.</summary>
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
        // What it serves stands on the same object, unless content says otherwise.
        draggableObject ??= Object.Get<DraggableObject>();
        fixedObject ??= Object.Get<FixedObject>();
        uiItem ??= Object.Get<TouchItem>();
        if (pluginMode == PluginMode.DraggableObject && draggableObject is not null)
        {
            player = new(new DraggableActionHost(draggableObject, Object));
        }
        else if (fixedObject is not null && uiItem is not null)
        {
            player = new(new FixedActionHost(fixedObject, Object));
        }
        else
        {
            Log.Error($"\"{Object.Name}\" can't answer a tap: it is neither furniture nor a thing to carry.");
            return;
        }
        if (draggableObject is not null && !usePluginUiItem)
        {
            WhileEnabled(draggableObject.objectEvents.OnClick, tapped =>
            {
                if (tapped.IsPlayful)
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

namespace Marigold.Engine;

/// <summary>A switch that a tap turns on or off. It shows a different object for each state.</summary>
public sealed class Toggle : Component
{
    [OwnPart] public TouchItem uiItem = null!;
    public SceneObject? onLook;
    public SceneObject? offLook;

    /// <summary>Raised with the new state when a tap has changed it.</summary>
    public Event<bool> Switched { get; } = new();

    /// <summary>Setting it doesn't raise <see cref="Switched"/>.</summary>
    public bool IsOn
    {
        get;
        set
        {
            field = value;
            Show();
        }
    }

    protected internal override void OnAwake()
    {
        WhileEnabled(uiItem.Clicked, Switch);
        Show();
    }

    private void Switch()
    {
        IsOn = !IsOn;
        Switched.Raise(IsOn);
    }

    private void Show()
    {
        onLook?.SetActive(IsOn);
        offLook?.SetActive(!IsOn);
    }
}

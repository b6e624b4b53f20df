namespace Marigold.Engine;

/// <summary>A switch that a tap turns on or off. It shows a different object for each state.</summary>
public sealed class Toggle : Component
{
    private bool isOn;

    [OwnPart] public TouchItem uiItem = null!;
    public SceneObject? onLook;
    public SceneObject? offLook;

    /// <summary>Raised with the new state when a tap has changed it.</summary>
    public Event<bool> Switched { get; } = new();

    /// <summary>Setting it doesn't raise <see cref="Switched"/>.</summary>
    public bool IsOn
    {
        get => isOn;
        set
        {
            isOn = value;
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
        IsOn = !isOn;
        Switched.Raise(isOn);
    }

    private void Show()
    {
        onLook?.SetActive(isOn);
        offLook?.SetActive(!isOn);
    }
}

namespace Marigold.Engine;

/// <summary>A switch that a tap turns over: of its two looks one is shown.</summary>
public sealed class Toggle : Component
{
    private bool isOn;

    [OwnPart] public TouchItem uiItem = null!;
    public SceneObject? onLook;
    public SceneObject? offLook;

    /// <summary>A tap turned it over.</summary>
    public Event<bool> Switched { get; } = new();

    /// <summary>Setting it by code tells nobody.</summary>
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

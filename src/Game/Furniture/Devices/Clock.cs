using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Shows the real time, with hands or as text.</summary>
public sealed class Clock : Furniture
{
    private const float DegreesPerHour = 30;
    private const float DegreesPerMinute = 6;

    public ClockType clockType;
    public SceneObject? hourHand;
    public SceneObject? minuteHand;
    public Text? timeText;

    public enum ClockType
    {
        Analog,
        Digital,
    }

    /// <summary>Checks the time every second, because the game stands still while its window is minimized.</summary>
    protected override void OnObjectEnable()
    {
        UpdateTime();
        InvokeRepeating(UpdateTime, 1, 1);
    }

    protected override void OnObjectDisable() => CancelInvoke(UpdateTime);

    private void UpdateTime()
    {
        var now = GameData.Clock.Now;
        if (clockType == ClockType.Digital)
        {
            timeText?.text = $"{now.Hour}:{now.Minute:00}";
            return;
        }
        var today = now.TimeOfDay;
        hourHand?.LocalTurn = -DegreesPerHour * (float)today.TotalHours;
        minuteHand?.LocalTurn = -DegreesPerMinute * (float)today.TotalMinutes;
    }
}

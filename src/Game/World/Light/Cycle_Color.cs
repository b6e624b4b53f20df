/*
 * Tints its sprites by World.IsNight, at once when enabled and by a delayed fade when the time of
 * day switches.
 */
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Gives sprites one tint by day and another by night.</summary>
public sealed class Cycle_Color : CycleFollower
{
    public List<Sprite?> targetSprites = [];
    public Color dayColor = Color.White;
    public float dayDelay;
    public Color nightColor = Color.White;
    public float nightDelay;

    /// <summary>
    /// The tint last applied, from which a fade starts, so that one cut short by another switch
    /// doesn't jump.
    /// </summary>
    private Color currentColor = Color.White;

    protected override void RefreshTimeCycle(bool playAnimate)
    {
        var color = World.IsNight ? nightColor : dayColor;
        if (playAnimate)
        {
            // The delay is that of the time now beginning: nightDelay holds back the fade to
            // nightColor.
            Stage.Tweens.Color(() => currentColor, SetColor, color, World.DayNightTransitionTime, CycleTween)
                .After(World.IsNight ? nightDelay : dayDelay);
        }
        else
        {
            SetColor(color);
        }
    }

    private void SetColor(Color color)
    {
        currentColor = color;
        foreach (var sprite in targetSprites)
        {
            sprite?.color = color;
        }
    }
}

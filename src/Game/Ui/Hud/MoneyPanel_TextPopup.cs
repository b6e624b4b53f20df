/*
 * InitTextPopup sets colour and text, then moves the object up for its whole lifetime and returns
 * it to the pool.
 */
using System.Globalization;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A rising number that shows how much was earned.</summary>
public sealed class MoneyPanel_TextPopup : UiObject
{
    [Required] public Text moneyText = null!;
    public float lifeDuration = 1;

    /// <summary>How far it rises.</summary>
    public float range = 100;
    /// <summary>
    /// Indexed by the currency's number, so each currency in use needs an entry.
    /// </summary>
    [KeyedBy(typeof(Currency))] public List<Color> colors = [];

    public void InitTextPopup(Currency currency, int value)
    {
        moneyText.color = colors[(int)currency];
        moneyText.text = "+" + value.ToString(CultureInfo.InvariantCulture);
        // A pooled object may still have tweens from its last use.
        Stage.Tweens.Kill(Object.Id);
        Stage.Tweens.MoveLocalY(Object, LocalPosition.Y + range, lifeDuration, Object.Id);
        Stage.Tweens.Delay(lifeDuration, Object.Id, this.ReturnToPool);
    }
}

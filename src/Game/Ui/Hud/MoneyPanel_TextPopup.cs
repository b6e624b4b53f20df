using System.Globalization;
using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A rising number that shows how much was earned.</summary>
public sealed class MoneyPanel_TextPopup : UiObject
{
    private const float SamePlaceDistance = 60;

    [Required] public Text moneyText = null!;
    public float lifeDuration = 1;

    /// <summary>How far it rises.</summary>
    public float range = 100;
    [KeyedBy(typeof(Currency))] public List<Color> colors = [];

    private Currency currency;
    private int sum;
    private Vector3 start;

    public void InitTextPopup(Currency currency, int value)
    {
        (this.currency, sum, start) = (currency, 0, Position);
        moneyText.color = colors[(int)currency];
        Add(value);
    }

    /// <summary>Adds an amount that was earned in the same place. Returns false if the amount needs a number of its own.</summary>
    public bool TryAdd(Currency currency, int value, Vector3 from)
    {
        bool isSame = Object.IsActive && currency == this.currency && Vector3.DistanceSquared(from, start) < SamePlaceDistance * SamePlaceDistance;
        if (isSame)
        {
            Position = start + new Vector3(0, range * 0.5f, 0);
            Add(value);
        }
        return isSame;
    }

    private void Add(int value)
    {
        sum += value;
        moneyText.text = "+" + sum.ToString(CultureInfo.InvariantCulture);
        Stage.Tweens.Kill(Object.Id);
        Stage.Tweens.MoveLocalY(Object, LocalPosition.Y + range, lifeDuration, Object.Id);
        Stage.Tweens.Delay(lifeDuration, Object.Id, this.ReturnToPool);
    }
}

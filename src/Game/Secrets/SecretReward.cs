using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Money that is paid out in several small amounts, once a day.</summary>
public sealed class SecretReward
{
    private const float Interval = 0.2f;

    /// <summary>The tag of the payments. They continue even if the place where the money was found is gone.</summary>
    private static readonly Tag PayingOut = "secret-reward";

    public Currency currencyType;
    public (int Min, int Max) value = (1, 10);
    public int times = 1;

    /// <summary>The key under which the time of the next payout is saved.</summary>
    public TimeKey timeKey;

    public bool IsAvailable => GameData.IsTimeReached(timeKey);

    /// <param name="surprise">Called for each amount.</param>
    public void PayOut(Stage stage, Vector3 from, Action surprise)
    {
        GameData.Times[(int)timeKey] = GameData.Clock.NextDay;
        for (int i = 1; i <= times; i++)
        {
            stage.Tweens.Delay(i * Interval, PayingOut, () =>
            {
                surprise();
                MoneyPanel.GiveMoney(currencyType, stage.Random.Range(value.Min, value.Max + 1), from);
            });
        }
    }
}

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

    private bool isPayingOut;

    public bool IsAvailable => !isPayingOut && GameData.IsTimeReached(timeKey);

    /// <param name="surprise">Called for each amount.</param>
    public void PayOut(Stage stage, Vector3 from, Action surprise)
    {
        isPayingOut = true; // the book must be empty if the player reopens it meanwhile
        for (int i = 1; i <= times; i++)
        {
            bool isLast = i == times;
            stage.Tweens.Delay(i * Interval, PayingOut, () =>
            {
                surprise();
                if (isLast)
                {
                    GameData.Times[(int)timeKey] = GameData.Clock.NextDay; // only now, so that a player who quit earlier finds it again
                    isPayingOut = false;
                }
                MoneyPanel.GiveMoney(currencyType, stage.Random.Range(value.Min, value.Max + 1), from);
            });
        }
    }
}

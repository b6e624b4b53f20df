using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Money that is paid out in several small amounts, once a day.</summary>
public sealed class SecretReward
{
    private const float Interval = 0.2f;

    /// <summary>The tag of the amounts still to be shown, even if the place where the money was found is gone.</summary>
    private static readonly Tag PayingOut = "secret-reward";

    public Currency currencyType;
    public (int Min, int Max) value = (1, 10);
    public int times = 1;

    /// <summary>The key under which the time of the next payout is saved.</summary>
    public TimeKey timeKey;

    public bool IsAvailable => GameData.IsTimeReached(timeKey);

    /// <summary>Gives the player the money at once, as the game may be closed before the last amount is shown.</summary>
    /// <param name="surprise">Called when an amount is shown.</param>
    public void PayOut(Stage stage, Vector3 from, Action surprise)
    {
        GameData.Times[(int)timeKey] = GameData.Clock.NextDay;
        for (int i = 1; i <= times; i++)
        {
            int amount = stage.Random.Range(value.Min, value.Max + 1);
            GameData.Player.AddMoney(currencyType, amount);
            stage.Tweens.Delay(i * Interval, PayingOut, () =>
            {
                surprise();
                GameManager.GetPlayScreen()?.MoneyPanelOf(currencyType)?.MagnetizeMoney(amount, from);
            });
        }
    }
}

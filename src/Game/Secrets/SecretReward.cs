using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Money that is found in several small amounts, and again the next day.</summary>
public sealed class SecretReward
{
    private const float Interval = 0.2f;

    /// <summary>Nobody stops it: what was found is the player's, even if the place where it was is gone.</summary>
    private static readonly Tag PayingOut = "secret-reward";

    public Currency currencyType;
    public (int Least, int Most) value = (1, 10);
    public int times = 1;

    /// <summary>Remembers when it is there again.</summary>
    public TimeKey timeKey;

    private bool isPayingOut;

    public bool IsThere => !isPayingOut && GameData.IsTimeReached(timeKey);

    /// <param name="surprise">What else happens with each amount.</param>
    public void PayOut(Stage stage, Vector3 from, Action surprise)
    {
        isPayingOut = true; // who shuts the book and opens it again meanwhile finds nothing
        for (int i = 1; i <= times; i++)
        {
            bool isLast = i == times;
            stage.Tweens.Delay(i * Interval, PayingOut, () =>
            {
                surprise();
                if (isLast)
                {
                    GameData.Times[(int)timeKey] = GameData.Clock.NextDay; // whoever ends the game sooner finds it again
                    isPayingOut = false;
                }
                MoneyPanel.GiveMoney(currencyType, stage.Random.Range(value.Least, value.Most + 1), from);
            });
        }
    }
}

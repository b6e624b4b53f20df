using Marigold.Engine;

namespace Marigold.Game;

/// <summary>How the store answers.</summary>
public enum StoreAnswer
{
    Bought,

    /// <summary>The buyer thought better of it.</summary>
    Refused,

    /// <summary>The payment didn't come through.</summary>
    Failed,

    /// <summary>The store can't be reached. One that is open already refuses to sell.</summary>
    Offline,
}

/// <summary>
/// Stands in for the store of a platform, since nobody sells the game on computers. Nothing is ever paid here: it answers as a setting
/// says, after a while, as a real one would.
/// </summary>
public sealed class StandInStore(Stage stage, Tag answering)
{
    /// <summary>What comes of purchases; tests and tools choose it, too.</summary>
    public static StoreAnswer Answer { get; set; } = IapConfig.Store.Answer;

    /// <summary>Seconds until an answer; with 0 it comes at once.</summary>
    public static float AnswerTime { get; set; } = 1;

    /// <summary>What the buyer has had before, also on other devices: this is what a restore brings back.</summary>
    public static HashSet<string> Account { get; } = [.. IapConfig.Store.Account];

    /// <summary>Of computers only a Mac has a store that brings back on request what was bought before.</summary>
    public static bool CanRestore { get; set; } = OperatingSystem.IsMacOS();

    public IReadOnlyList<StoreProduct> Products { get; private set; } = [];

    /// <summary>Asks for what is for sale.</summary>
    /// <param name="answered">Hears why the store stays closed, or null when it is open.</param>
    public void Open(IEnumerable<IapConfig.ProductConfig> asked, Action<StoreAnswer?> answered) => Later(() =>
    {
        if (Answer == StoreAnswer.Offline)
        {
            answered(Answer);
            return;
        }
        Products = [.. asked.Select(product => new StoreProduct(product.Id, product.Name, IapConfig.Store.Currency, product.Price, IsAvailable: true))];
        answered(null);
    });

    public void Buy(string id, Action<StoreAnswer> answered) => Later(() =>
    {
        if (Answer == StoreAnswer.Bought)
        {
            Account.Add(id);
        }
        answered(Answer);
    });

    /// <param name="deliver">Gets every product that was bought before.</param>
    public void Restore(Action<string> deliver, Action<bool> answered) => Later(() =>
    {
        bool isReached = Answer != StoreAnswer.Offline;
        if (isReached)
        {
            Account.ToList().ForEach(deliver);
        }
        answered(isReached);
    });

    private void Later(Action answer)
    {
        if (AnswerTime > 0)
        {
            stage.Tweens.Delay(AnswerTime, answering, answer);
        }
        else
        {
            answer();
        }
    }
}

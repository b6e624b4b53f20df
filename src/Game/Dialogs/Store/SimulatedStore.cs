using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The store's answer to a request.</summary>
public enum StoreAnswer
{
    Bought,

    /// <summary>The buyer cancelled the purchase.</summary>
    Refused,

    /// <summary>The payment failed.</summary>
    Failed,

    /// <summary>The store can't be reached. If it was already open, purchases fail.</summary>
    Offline,
}

/// <summary>Simulates a platform's store, as the game isn't sold on computers. Nothing is paid, and the answers are configured.</summary>
public sealed class SimulatedStore(Stage stage, Tag answering)
{
    /// <summary>The answer to each request. Tests and tools can change it.</summary>
    public static StoreAnswer Answer { get; set; } = IapConfig.Store.Answer;

    /// <summary>Seconds until the answer; 0 answers immediately.</summary>
    public static float AnswerTime { get; set; } = 1;

    /// <summary>Products that the buyer already owns, also from other devices. A restore delivers them.</summary>
    public static HashSet<string> Account { get; } = [.. IapConfig.Store.Account];

    /// <summary>Whether purchases can be restored. On computers, only the store of macOS offers that.</summary>
    public static bool CanRestore { get; set; } = OperatingSystem.IsMacOS();

    public IReadOnlyList<StoreProduct> Products { get; private set; } = [];

    /// <summary>Opens the store and loads the products.</summary>
    /// <param name="answered">Called with the reason for a failure, or null if the store is open.</param>
    public void Open(IEnumerable<IapConfig.ProductConfig> requested, Action<StoreAnswer?> answered) => Later(() =>
    {
        if (Answer == StoreAnswer.Offline)
        {
            answered(Answer);
            return;
        }
        Products = [.. requested.Select(product => new StoreProduct(product.Id, product.Name, IapConfig.Store.Currency, product.Price, IsAvailable: true))];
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

    /// <param name="deliver">Called for each product that the buyer already owns.</param>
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

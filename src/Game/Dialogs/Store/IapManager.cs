using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The only connection to the store that sells the game for real money. Its results are announced by game events.</summary>
public sealed partial class IapManager : Component
{
    private static IapManager? instance;

    private SimulatedStore store = null!;
    private bool isOpen;
    private bool isBuying;
    private bool isRestoring;

    /// <summary>Whether the store can restore earlier purchases.</summary>
    public static bool CanRestore => SimulatedStore.CanRestore;

    private static IapManager? Live => instance.Exists() ? instance : null;

    private static IapManager? Open => Live is { isOpen: true } shop ? shop : null;

    /// <summary>Opens the store, unless it is open.</summary>
    public static void InitStore()
    {
        if (Live is { isOpen: false } shop)
        {
            shop.store.Open(IapConfig.Products.Where(static product => product.Available), shop.OnInitialized);
        }
    }

    public static bool IsInitStore() => Open is not null;

    /// <summary>Whether a purchase or a restore is in progress.</summary>
    public static bool IsTransacting() => Live is { isBuying: true } or { isRestoring: true };

    public static IReadOnlyList<StoreProduct> GetProducts() => Open?.store.Products ?? [];

    public static StoreProduct? GetProduct(string id) => GetProducts().FirstOrDefault(product => product.Id == id);

    public static void PurchaseProduct(string id)
    {
        if (!IsReady("PurchaseProduct"))
        {
            return;
        }
        if (GetProduct(id) is { IsAvailable: true })
        {
            Open!.isBuying = true;
            Report($"PurchaseProduct > Product Id = {id}");
            Open.store.Buy(id, answer => Live?.OnPurchaseAnswered(id, answer));
        }
        else
        {
            GameManager.TriggerEvent(GameEvent.IapPurchaseProductComplate);
            Report("PurchaseProduct > Product not found or aviailable !!");
        }
    }

    /// <summary>Requests earlier purchases. They are delivered like new ones.</summary>
    public static void RestorePurchases()
    {
        if (!IsReady("RestorePurchases"))
        {
            return;
        }
        if (!CanRestore)
        {
            GameManager.TriggerEvent(GameEvent.IapRestorePurchasesComplate);
            Report($"RestorePurchases > Failure > Reason = Not supported on this platform > Current = {Environment.OSVersion.Platform}");
            return;
        }
        Open!.isRestoring = true;
        Report("RestorePurchases > Started ...");
        Open.store.Restore(ProcessPurchase, success => Live?.OnRestored(success));
    }

    protected override void OnAwake()
    {
        instance = this;
        store = new(Stage, TagOf("_store"));
        InitStore();
    }

    protected override void OnDestroy() => Stage.Tweens.Kill(TagOf("_store"));

    private static bool IsReady(string request)
    {
        if (!IsInitStore())
        {
            Report($"{request} > Store not init !!");
        }
        else if (IsTransacting())
        {
            Report($"{request} > Store is transacting !!");
        }
        return IsInitStore() && !IsTransacting();
    }

    private void OnInitialized(StoreAnswer? failure)
    {
        isOpen = failure is null;
        GameManager.TriggerEvent(isOpen ? GameEvent.IapInitStoreSuccess : GameEvent.IapInitStoreFail);
        Report(isOpen ? "OnInitialized > Initialization > Success !!" : $"OnInitializeFailed > Initialization > Failure > Reason = {failure}");
    }

    private void OnPurchaseAnswered(string id, StoreAnswer answer)
    {
        isBuying = false;
        if (answer == StoreAnswer.Bought)
        {
            ProcessPurchase(id);
        }
        else
        {
            GameManager.TriggerEvent(GameEvent.IapPurchaseProductComplate);
            Report($"OnPurchaseFailed > Failure > Product Id = {id} > Reason = {answer}");
        }
    }

    /// <summary>Delivers a new or restored purchase.</summary>
    private static void ProcessPurchase(string id)
    {
        CompleteProduct(id, raiseUpdate: true);
        GameData.SaveSoon();
        GameManager.TriggerEvent(GameEvent.IapPurchaseProductComplate);
        Report($"ProcessPurchase > Success > Product Id = {id}");
    }

    private void OnRestored(bool success)
    {
        isRestoring = false;
        GameManager.TriggerEvent(GameEvent.IapRestorePurchasesComplate);
        Report($"RestorePurchases > Result = {(success ? "Success" : "Failure")} !!");
    }

    private static void Report(string line) => Log.Info($"IapManager : {line}");
}

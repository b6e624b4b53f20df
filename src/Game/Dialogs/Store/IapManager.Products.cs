namespace Marigold.Game;

// Delivers purchased products.
public sealed partial class IapManager
{
    /// <summary>Delivers the content of a purchased product, once.</summary>
    /// <param name="raiseUpdate">Whether to raise the update events. A bundle raises them once for all its parts.</param>
    public static void CompleteProduct(string productId, bool raiseUpdate)
    {
        int index = IapConfig.FindProductIndex(productId);
        if (index < 0)
        {
            Report($"CompleteProduct > Failure > Product Id = {productId} > Reason = Product not found in iap config.");
            return;
        }
        if (GameData.IapProducts[index].IsPurchased)
        {
            return;
        }
        var product = IapConfig.Products[index];
        if (product.SellType == SellType.Bundle)
        {
            foreach (var part in product.Parts)
            {
                CompleteProduct(part.Id, raiseUpdate: false);
            }
        }
        else
        {
            GameData.Player.UnlockGame |= product.UnlockGame;
            Unlock(product);
            AddGifts(product);
        }
        GameData.IapProducts[index].IsPurchased = true;
        if (raiseUpdate)
        {
            GameManager.TriggerEvent(GameEvent.UpdateIap);
            GameManager.TriggerEvent(GameEvent.UpdateBookNotification);
        }
    }

    /// <summary>Unlocks entries that are locked in the dock.</summary>
    private static void Unlock(IapConfig.ProductConfig product)
    {
        foreach (var target in product.Unlocked.Where(static target => target.Entry!.StartInDock && target.Template is not null))
        {
            target.UnlockRecord!.Unlock();
        }
    }

    /// <summary>Puts the gifts into the dock, where the player unwraps them.</summary>
    private static void AddGifts(IapConfig.ProductConfig product)
    {
        var dock = GameManager.GetPlayScreen()?.dockPanel;
        foreach (var target in product.Gifts)
        {
            target.UnlockRecord!.IsGiftUnlocked = true;
            dock?.AddEntry(target);
        }
        dock?.MemoAllBoxes();
        if (product.Gifts.Any())
        {
            dock?.SetAllDockScrollSection(0);
        }
    }
}

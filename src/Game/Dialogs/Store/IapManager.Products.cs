namespace Marigold.Game;

// What one gets with a product.
public sealed partial class IapManager
{
    /// <summary>Gives the player what belongs to a bought product, once.</summary>
    /// <param name="raiseUpdate">Tells everybody. Parts of a bundle are told with the bundle.</param>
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
            Give(product);
        }
        GameData.IapProducts[index].IsPurchased = true;
        if (raiseUpdate)
        {
            GameManager.TriggerEvent(GameEvent.UpdateIap);
            GameManager.TriggerEvent(GameEvent.UpdateBookNotification);
        }
    }

    /// <summary>Who waits behind a lock in the dock becomes the player's.</summary>
    private static void Unlock(IapConfig.ProductConfig product)
    {
        foreach (var target in product.Unlocked.Where(static target => target.Entry!.StartInDock && target.Template is not null))
        {
            target.Unlock!.Win();
        }
    }

    /// <summary>Who comes as a present is in the dock at once, to be unwrapped.</summary>
    private static void Give(IapConfig.ProductConfig product)
    {
        var dock = GameManager.GetPlayScreen()?.dockPanel;
        foreach (var target in product.Gifts)
        {
            target.Unlock!.IsGiftUnlocked = true;
            dock?.AddEntry(target);
        }
        dock?.MemoAllBoxes();
        if (product.Gifts.Any())
        {
            dock?.SetAllDockScrollSection(0);
        }
    }
}

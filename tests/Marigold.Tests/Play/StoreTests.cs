using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>How the game is bought, and what comes of every answer of the store.</summary>
public sealed class StoreTests : IDisposable
{
    private const string Whole = "com.marigold.palace.fullgame";
    private const string Gifts = "com.marigold.palace.gifts";
    private const string Everything = "com.marigold.palace.everything";

    private readonly Player player;

    public StoreTests()
    {
        Reset();
        player = EmptyRoom.Open();
    }

    private static IapPopup Shop => (IapPopup)GameManager.GetPopup(PopupType.IapShop)!;

    private static GameData.IapProductData Record(string id) => GameData.IapProducts[IapConfig.FindProductIndex(id)];

    public void Dispose() => Reset();

    private static void Reset() =>
        (StandInStore.Answer, StandInStore.AnswerTime, StandInStore.CanRestore) = (IapConfig.Store.Answer, 1, OperatingSystem.IsMacOS());

    private void Open()
    {
        Shop.SetActivate(true);
        player.Wait(1.2);
    }

    private string Row() => string.Join(", ", Shop.storeCatalogPage.GetInChildren<ScrollArea>()!.content.Children
        .Select(box => box.Get<IapPopup_ProductBox>()!).Select(box => box.titleText.text + (box.completeIcon.IsActiveSelf ? " +" : "")));

    /// <summary>Touches the second card and its price, and proves to be a grown-up.</summary>
    private void BuyWholePalace()
    {
        player.Finger.Tap((-20, 0));
        player.Wait(0.4);
        player.Finger.Tap("productPage/buyUiItem");
        Assert.False(IapManager.IsTransacting());
        var gate = GameManager.GetResultPopup(ResultPopupType.ParentalGate)!;
        Assert.True(gate.IsActivate);
        gate.Complete(true);
        gate.SetActivate(false);
        Assert.True(Shop.transactingObject.IsActiveSelf);
        player.Finger.Tap("productPage/buyUiItem");
        Assert.False(gate.IsActivate);
        player.Wait(1.2);
        Assert.False(Shop.transactingObject.IsActiveSelf);
    }

    [Fact]
    public void Only_that_is_bought_for_which_a_grown_up_was_asked()
    {
        Open();
        player.SecondFinger.Press((375, 0)); // on the third card, all the while
        player.Finger.Tap((-20, 0));
        player.Wait(0.4);
        player.Finger.Tap("productPage/buyUiItem");
        player.SecondFinger.Lift();
        player.Wait(0.5);
        GameManager.GetResultPopup(ResultPopupType.ParentalGate)!.Complete(true);
        player.Wait(1.2);
        Assert.Equal([Record(Whole)], GameData.IapProducts.Where(product => product.IsPurchased));
    }

    [Theory]
    [InlineData(StoreAnswer.Bought, true)]
    [InlineData(StoreAnswer.Refused, false)]
    [InlineData(StoreAnswer.Failed, false)]
    [InlineData(StoreAnswer.Offline, false)]
    public void A_grown_up_buys_the_whole_palace(StoreAnswer answer, bool isBought)
    {
        Open();
        Assert.Equal("Everything with a Bow, The Whole Palace, Cartload of Presents, Friends Without Videos", Row());
        StandInStore.Answer = answer;
        BuyWholePalace();
        Assert.Equal((isBought, isBought), (GameData.Player.UnlockGame, Record(Whole).IsPurchased));
        Assert.Equal(!isBought, player.Get<IapPopup_ProductPage>("productPage").buyButton.IsActiveSelf);
        Assert.Contains(isBought ? "payout" : "refuse", player.Heard);
        var waiting = CatalogueTarget.All(CatalogueKind.Human).Where(who => who.Entry!.UnlockMethod == UnlockMethod.UnlockGame);
        Assert.All(waiting, who => Assert.Equal(isBought, who.Unlock!.IsUnlocked));
        if (isBought)
        {
            Assert.Equal("Cartload of Presents, Friends Without Videos, The Whole Palace +", Row());
            Assert.DoesNotContain(GameManager.GetPlayScreen()!.dockPanel!.ChildHumanBoxes, box => box.BoxMode == BoxMode.IapShop);
        }
    }

    [Fact]
    public void A_bundle_gives_all_its_parts_once_and_tells_it_once()
    {
        int told = 0;
        GameManager.StartListening(GameEvent.UpdateIap, () => told++);
        IapManager.CompleteProduct(Gifts, raiseUpdate: true);
        var dock = GameManager.GetPlayScreen()!.dockPanel!;
        Assert.Equal(["Nanna", "Theo"], dock.ChildHumanBoxes.Where(box => box.BoxMode == BoxMode.UnboxingGift).Select(box => box.CollectHuman!.data.name).Order());
        int boxes = dock.ChildHumanBoxes.Count();
        IapManager.CompleteProduct(Everything, raiseUpdate: true);
        IapManager.CompleteProduct(Everything, raiseUpdate: true);
        IapManager.CompleteProduct("com.marigold.palace.moon", raiseUpdate: true);
        Assert.Equal((2, boxes), (told, dock.ChildHumanBoxes.Count()));
        Assert.All(GameData.IapProducts, product => Assert.True(product.IsPurchased));
    }

    [Fact]
    public void Where_the_store_brings_nothing_back_nobody_is_offered_it()
    {
        StandInStore.CanRestore = false;
        Open();
        Assert.False(player.Object("iapShop/restoreUiItem").IsActive);
        int answers = 0;
        GameManager.StartListening(GameEvent.IapRestorePurchasesComplate, () => answers++);
        IapManager.RestorePurchases();
        Assert.Equal((1, false), (answers, IapManager.IsTransacting()));
    }

    [Fact]
    public void What_was_bought_before_comes_back()
    {
        StandInStore.CanRestore = true;
        StandInStore.Account.Clear();
        StandInStore.Account.Add(Gifts);
        Open();
        player.Finger.Tap("iapShop/restoreUiItem");
        Assert.True(IapManager.IsTransacting());
        IapManager.PurchaseProduct(Whole);
        player.Wait(1.2);
        Assert.Equal((true, false, false), (Record(Gifts).IsPurchased, Record(Whole).IsPurchased, IapManager.IsTransacting()));
        StandInStore.Account.Clear();
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_store_that_was_out_of_reach_is_asked_again(float answerTime)
    {
        StandInStore.Answer = StoreAnswer.Offline;
        player.Wait(1.2);
        StandInStore.AnswerTime = answerTime;
        Shop.SetActivate(true);
        Assert.Equal(answerTime > 0, Shop.storeLoadingPage.IsActiveSelf);
        player.Wait(1.2);
        Assert.True(Shop.storeErrorPage.IsActiveSelf);
        StandInStore.Answer = StoreAnswer.Bought;
        player.Finger.Tap("storeErrorPage/again");
        player.Wait(1.2);
        Assert.True(Shop.storeCatalogPage.IsActiveSelf);
    }
}

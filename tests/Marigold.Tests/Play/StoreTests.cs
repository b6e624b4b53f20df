/*
 * Drives the in-game shop with simulated fingers and checks what the store's answers do to product
 * records, player data, the dock and the catalogue of people. A test prepares SimulatedStore,
 * opens the popup, then taps through it or calls IapManager directly, and reads the outcome from
 * the static GameData. The settings of SimulatedStore are static too, so they must be in place
 * before the step that they are meant to affect. The waits matter, because the popup and the store
 * need game time to respond.
 */
using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>Buying products, and every possible answer of the store.</summary>
public class StoreTests
{
    private const string Whole = "com.marigold.palace.fullgame";
    private const string Gifts = "com.marigold.palace.gifts";
    private const string Everything = "com.marigold.palace.everything";

    private readonly Player player = EmptyRoom.Open();

    /// <summary>
    /// Looked up on every use instead of being stored, so the tests work with whatever popup
    /// GameManager holds at that moment.
    /// </summary>
    private static IapPopup Shop => (IapPopup)GameManager.GetPopup(PopupType.IapShop)!;

    /// <summary>
    /// The index goes straight into the list without a check, so the id must belong to a listed
    /// product.
    /// </summary>
    private static GameData.IapProductData Record(string id) => GameData.IapProducts[IapConfig.FindProductIndex(id)];

    private void Open()
    {
        Shop.SetActivate(true);
        // Taps go to fixed places on the screen, so the shop must have loaded its products and
        // come to rest first.
        player.Wait(1.2);
    }

    /// <summary>
    /// Joins the titles in child order and adds " +" where the complete icon shows. One string thus
    /// checks order, number and state of the cards, as in "The Whole Palace +".
    /// </summary>
    private string Row() => string.Join(", ", Shop.storeCatalogPage.GetInChildren<ScrollArea>()!.content.Children
        .Select(box => box.Get<IapPopup_ProductBox>()!).Select(box => box.titleText.text + (box.completeIcon.IsActiveSelf ? " +" : "")));

    /// <summary>Taps the second card and its price, and passes the parental gate.</summary>
    private void BuyWholePalace()
    {
        player.Finger.Tap((-20, 0));
        player.Wait(0.4);
        player.Finger.Tap("productPage/buyUiItem");
        // The tap on the price may only bring up the gate. A transaction that starts before the
        // gate is passed fails here.
        Assert.False(IapManager.IsTransacting());
        var gate = GameManager.GetResultPopup(ResultPopupType.ParentalGate)!;
        Assert.True(gate.IsActivate);
        // The result is handed over directly instead of through the gate's controls, so the gate
        // has to be closed by hand as well.
        gate.Complete(true);
        gate.SetActivate(false);
        Assert.True(Shop.transactingObject.IsActiveSelf);
        // A second tap on the price during the transaction must not bring the gate back.
        player.Finger.Tap("productPage/buyUiItem");
        Assert.False(gate.IsActivate);
        player.Wait(1.2);
        Assert.False(Shop.transactingObject.IsActiveSelf);
    }

    [Fact]
    public void A_double_tap_on_the_shop_button_opens_no_product()
    {
        GameManager.GetPlayScreen()!.SwitchUiMode(UiMode.Menu, playAnimate: false);
        player.Wait(1.2);
        player.Finger.Tap("iapShopButton");
        // Four frames are too few for the shop to come to rest, so the next tap meets it in
        // motion.
        player.Frames(4);
        player.Finger.Tap((464, 297)); // a product passes there while the shop slides in
        Assert.False(player.Object("productPage").IsActive);
    }

    [Fact]
    public void Only_the_product_confirmed_by_a_grown_up_is_bought()
    {
        Open();
        player.SecondFinger.Press((375, 0)); // held on the third card meanwhile
        player.Finger.Tap((-20, 0));
        player.Wait(0.4);
        player.Finger.Tap("productPage/buyUiItem");
        // Lifting ends a touch on the third card while the gate for the second is open. If that
        // changed the chosen product, the confirmation would buy the wrong one.
        player.SecondFinger.Lift();
        player.Wait(0.5);
        GameManager.GetResultPopup(ResultPopupType.ParentalGate)!.Complete(true);
        player.Wait(1.2);
        // Compares the whole list of bought products, so an additional purchase fails the test as
        // well as a wrong one.
        Assert.Equal([Record(Whole)], GameData.IapProducts.Where(product => product.IsPurchased));
    }

    [Theory]
    [InlineData(StoreAnswer.Bought, true)]
    [InlineData(StoreAnswer.Refused, false)]
    [InlineData(StoreAnswer.Failed, false)]
    [InlineData(StoreAnswer.Offline, false)]
    public void A_purchase_unlocks_the_full_game(StoreAnswer answer, bool isBought)
    {
        Open();
        Assert.Equal("Everything with a Bow, The Whole Palace, Cartload of Presents, Friends Without Videos", Row());
        // Set after the shop has loaded. Set earlier, Offline would lead to the error page and
        // there would be no card to tap.
        SimulatedStore.Answer = answer;
        BuyWholePalace();
        Assert.Equal((isBought, isBought), (GameData.Player.UnlockGame, Record(Whole).IsPurchased));
        Assert.Equal(!isBought, player.Get<IapPopup_ProductPage>("productPage").buyButton.IsActiveSelf);
        Assert.Contains(isBought ? "payout" : "refuse", player.PlayedSounds);
        var waiting = CatalogueTarget.All(CatalogueKind.Human).Where(character => character.Entry!.UnlockMethod == UnlockMethod.UnlockGame);
        // People who wait for the full game must be unlocked together with the purchase, and must
        // stay locked after the other three answers.
        Assert.All(waiting, character => Assert.Equal(isBought, character.UnlockRecord!.IsUnlocked));
        if (isBought)
        {
            // The bought product moves to the end with its mark, and the bundle "Everything with a
            // Bow" leaves the row, so four cards become three.
            Assert.Equal("Cartload of Presents, Friends Without Videos, The Whole Palace +", Row());
            Assert.DoesNotContain(GameManager.GetPlayScreen()!.dockPanel!.ChildHumanBoxes, box => box.BoxMode == BoxMode.IapShop);
        }
    }

    [Fact]
    public void A_bundle_gives_its_parts_once_and_raises_one_event()
    {
        int updates = 0;
        GameManager.StartListening(GameEvent.UpdateIap, () => updates++);
        IapManager.CompleteProduct(Gifts, raiseUpdate: true);
        var dock = GameManager.GetPlayScreen()!.dockPanel!;
        // The names are sorted, so the order of the boxes in the dock doesn't matter.
        Assert.Equal(["Nanna", "Theo"], dock.ChildHumanBoxes.Where(box => box.BoxMode == BoxMode.UnboxingGift).Select(box => box.CollectHuman!.data.name).Order());
        int boxes = dock.ChildHumanBoxes.Count();
        IapManager.CompleteProduct(Everything, raiseUpdate: true);
        IapManager.CompleteProduct(Everything, raiseUpdate: true);
        IapManager.CompleteProduct("com.marigold.palace.moon", raiseUpdate: true);
        // Gifts raises one event and the first Everything another; the repeated bundle and the
        // unknown id raise none, which makes 2. The box count is still that after Gifts, so the
        // presents were not handed out twice.
        Assert.Equal((2, boxes), (updates, dock.ChildHumanBoxes.Count()));
        Assert.All(GameData.IapProducts, product => Assert.True(product.IsPurchased));
    }

    [Fact]
    public void Restoring_is_hidden_if_the_store_does_not_support_it()
    {
        SimulatedStore.CanRestore = false;
        Open();
        Assert.False(player.Object("iapShop/restoreUiItem").IsActive);
        int answers = 0;
        GameManager.StartListening(GameEvent.IapRestorePurchasesComplate, () => answers++);
        // Without support the request must still be answered, and within the call itself, as no
        // time passes before the check. Otherwise a listener would wait for ever.
        IapManager.RestorePurchases();
        Assert.Equal((1, false), (answers, IapManager.IsTransacting()));
    }

    [Fact]
    public void Earlier_purchases_can_be_restored()
    {
        SimulatedStore.CanRestore = true;
        SimulatedStore.Account.Add(Gifts);
        Open();
        player.Finger.Tap("iapShop/restoreUiItem");
        Assert.True(IapManager.IsTransacting());
        // Asked for while the restore is still running, this purchase must be ignored. That is why
        // Whole is still not bought at the end.
        IapManager.PurchaseProduct(Whole);
        player.Wait(1.2);
        Assert.Equal((true, false, false), (Record(Gifts).IsPurchased, Record(Whole).IsPurchased, IapManager.IsTransacting()));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void The_shop_can_retry_after_a_connection_error(float answerTime)
    {
        SimulatedStore.Answer = StoreAnswer.Offline;
        player.Wait(1.2);
        SimulatedStore.AnswerTime = answerTime;
        Shop.SetActivate(true);
        // With an answer time of 0 the failure arrives inside SetActivate, so the loading page is
        // already gone. With 1 it is still showing.
        Assert.Equal(answerTime > 0, Shop.storeLoadingPage.IsActiveSelf);
        player.Wait(1.2);
        Assert.True(Shop.storeErrorPage.IsActiveSelf);
        // Changed before the tap, so that the retry sends a request which succeeds.
        SimulatedStore.Answer = StoreAnswer.Bought;
        player.Finger.Tap("storeErrorPage/again");
        player.Wait(1.2);
        Assert.True(Shop.storeCatalogPage.IsActiveSelf);
    }
}

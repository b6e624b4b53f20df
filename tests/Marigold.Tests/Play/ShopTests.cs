/*
 * Opens the shop, secret shop, video and gift dialogs over the play screen's menu and checks what
 * is paid, unlocked, announced and reported. Open shows a dialog the way the dock does and
 * collects its answers: true once a character is won, false when the dialog ends without that. A
 * win is recorded at once, but its answer comes after the discoveries dialog has announced it, so
 * the tests read the balance early and the answers late. Many taps are repeated or made with two
 * fingers, to see that one payment wins one character.
 */
using Marigold.Driver;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>Ways to win characters in the dock: buying, borrowing, videos and presents. Nothing is charged twice.</summary>
public class ShopTests
{
    private readonly Player player = EmptyRoom.Open();
    private readonly List<bool> answers = [];

    /// <summary>
    /// xUnit runs this before each test case, so every one of them starts with the menu open, as it
    /// is when the player comes from the dock.
    /// </summary>
    public ShopTests()
    {
        Screen.SwitchUiMode(UiMode.Menu, playAnimate: false);
        player.Wait(0.1);
    }

    private static PlayScreen Screen => GameManager.GetPlayScreen()!;

    private static int Stars
    {
        get => GameData.Player.Money[(int)Currency.Star];
        set => GameData.Player.Money[(int)Currency.Star] = value;
    }

    /// <summary>Costs 20 stars.</summary>
    private static CatalogueTarget Pip => Target(CatalogueKind.Human, "Pip");

    private static CatalogueTarget Target(CatalogueKind kind, string name) =>
        CatalogueTarget.All(kind).First(target => target.Name == name);

    /// <summary>Opens a dialog as the dock does.</summary>
    private void Open(OfferDialog dialog, CatalogueTarget target)
    {
        // Drops the handlers of an earlier opening; without this, a dialog opened twice in a test
        // would report each answer twice.
        dialog.ClearEvent();
        dialog.OnComplete.Add(answers.Add);
        dialog.Init(target);
        dialog.Show(playAnimate: true);
        // The dialog has to finish opening first, as taps that come too early may be ignored.
        player.Wait(0.4);
    }

    private void TapRepeatedly(string item, int taps = 3)
    {
        for (int i = 0; i < taps; i++)
        {
            player.Finger.Tap(item);
        }
    }

    [Fact]
    public void A_purchase_is_charged_once_announced_and_then_reported()
    {
        Stars = 100;
        Open(Screen.shopDialog!, Pip);
        TapRepeatedly("shopDialog/buyUiItem");
        // These events make open dialogs refresh themselves, which must not bring the buy button
        // back to life while the purchase is being handled.
        GameManager.TriggerEvent(GameEvent.UpdateMoney);
        GameManager.TriggerEvent(GameEvent.UpdateIap);
        TapRepeatedly("shopDialog/buyUiItem", taps: 1);
        TapRepeatedly("shopDialog/closeUiItem", taps: 1);
        // Four taps have cost 20 stars once. The dialog is forced now, so the tap on its close
        // button had no effect.
        Assert.Equal((80, true, true), (Stars, Pip.UnlockRecord!.IsUnlocked, Screen.shopDialog!.IsForced));
        player.Until(() => Screen.discoveriesDialog!.IsDisplaying);
        // The purchase is not reported before the player has seen and closed the announcement.
        Assert.Empty(answers);
        player.Wait(0.5);
        player.Finger.Tap("discoveriesDialog/closeUiItem");
        Assert.True(answers[0]);
        Assert.Equal((80, false, false), (Stars, Screen.shopDialog.IsDisplaying, Screen.shopDialog.IsForced));
        player.Finger.Tap((420, 196)); // a double tap on the close button, with empty ground behind it
        Assert.Equal(UiMode.Menu, Screen.UiMode);
    }

    [Theory]
    [InlineData("Noa")]
    [InlineData("Mei")]
    public void The_room_stays_dark_while_another_offer_replaces_the_current_one(string other)
    {
        Screen.Offer(Pip, BoxMode.Shop, () => { });
        player.Wait(0.5);
        float dark = WallColor();
        Screen.Offer(Target(CatalogueKind.Human, other), BoxMode.Shop, () => { });
        player.Frames(1);
        // Measured one frame after the change, when a shade that faded out and in again would show
        // as a brighter wall.
        Assert.Equal(dark, WallColor(), 0.05f);

        // Reads one colour channel at one point of the wall, beside the dialog.
        float WallColor() => SoftwareRenderer.ColorsAt(player.Picture, [new(600, 100)])[0].Y;
    }

    [Fact]
    public void A_purchase_is_announced_after_the_current_discovery()
    {
        var discoveries = Screen.discoveriesDialog!;
        Stars = 100;
        Open(Screen.shopDialog!, Pip);
        player.Finger.Tap("shopDialog/buyUiItem");
        discoveries.DiscoverySticker(0, 0);
        discoveries.Show(playAnimate: false);
        // Keeps the sticker's text, so that the later check can tell whether the purchase has
        // replaced it too early.
        string sticker = discoveries.discoveryText.text;
        player.Wait(4);
        Assert.Equal(sticker, discoveries.discoveryText.text);
        player.Until(() => discoveries.IsDisplaying && discoveries.discoveryText.text.Contains("Pip"));
    }

    [Fact]
    public void A_purchase_is_refused_until_there_is_enough_money()
    {
        // One star short of the price of 20. The refusal must leave the dialog usable, so that the
        // same button works as soon as the star arrives.
        Stars = 19;
        Open(Screen.shopDialog!, Pip);
        TapRepeatedly("shopDialog/buyUiItem", taps: 2);
        Assert.Equal((19, false), (Stars, Pip.UnlockRecord!.IsUnlocked));
        Assert.Contains("refuse", player.PlayedSounds);
        MoneyPanel.GiveMoney(Currency.Star, 1, default);
        // Lets the dialog take notice of the new balance before the next tap.
        player.Frames(1);
        player.Finger.Tap("shopDialog/buyUiItem");
        Assert.Equal((0, true), (Stars, Pip.UnlockRecord.IsUnlocked));
    }

    [Theory]
    [InlineData(VideoAdResult.Watched, false, true)]
    [InlineData(VideoAdResult.Skipped, false, false)]
    [InlineData(VideoAdResult.None, false, false)]
    [InlineData(VideoAdResult.None, true, true)]
    public void A_video_lends_a_character_and_the_full_game_needs_no_video(VideoAdResult ad, bool isOwner, bool isBorrowed)
    {
        GameManager.VideoAdResult = ad;
        GameData.Player.UnlockGame = isOwner;
        Open(Screen.shopDialog!, Pip);
        // An owner of the full game is offered a free button instead of the video, which is why
        // None still lends the character in the last case.
        player.Finger.Tap(isOwner ? "shopDialog/freeUiItem" : "shopDialog/videoUiItem");
        player.Wait(3.2);
        Assert.Equal((isBorrowed, false), (Pip.UnlockRecord!.IsTemporaryUnlocked, Pip.UnlockRecord.IsUnlocked));
        // After a skipped or missing video the dialog stays open and has reported nothing, so the
        // player can try again.
        Assert.Equal(!isBorrowed, Screen.shopDialog!.IsDisplaying);
        Assert.Equal(isBorrowed ? [true] : [], answers.Take(1));
    }

    [Theory]
    [InlineData("videoUiItem", "buyUiItem", 100, true)]
    [InlineData("buyUiItem", "videoUiItem", 80, false)]
    public void Of_two_buttons_pressed_at_once_only_one_works(string first, string second, int stars, bool isBorrowed)
    {
        Stars = 100;
        Open(Screen.shopDialog!, Pip);
        player.Finger.Press($"shopDialog/{first}");
        player.SecondFinger.Press($"shopDialog/{second}");
        // Both buttons are down before the first is released. The first release wins: a video
        // leaves all 100 stars and lends the character, a purchase leaves 80 and unlocks it for
        // good.
        player.Finger.Lift();
        player.SecondFinger.Lift();
        player.Wait(3.5);
        Assert.Equal((stars, isBorrowed, !isBorrowed), (Stars, Pip.UnlockRecord!.IsTemporaryUnlocked, Pip.UnlockRecord.IsUnlocked));
    }

    [Fact]
    public void Nothing_can_be_bought_while_the_shop_is_closing()
    {
        Stars = 100;
        Open(Screen.shopDialog!, Pip);
        // This finger rests on the buy button before the shop begins to close, so its release
        // falls into the closing, and so does the tap after it.
        player.SecondFinger.Press("shopDialog/buyUiItem");
        player.Finger.Tap("shopDialog/closeUiItem");
        player.SecondFinger.Lift();
        player.Finger.Tap("shopDialog/buyUiItem");
        player.Wait(0.5);
        Assert.Equal((100, false), (Stars, Pip.UnlockRecord!.IsUnlocked));
        // A single false: closing is reported once, and the late presses add nothing.
        Assert.Equal([false], answers);
        Assert.Null(Screen.shopDialog!.displayPoint.Model);
    }

    [Fact]
    public void A_purchase_is_announced_when_the_player_returns_from_the_home_screen()
    {
        Stars = 100;
        Open(Screen.shopDialog!, Pip);
        player.Finger.Tap("shopDialog/buyUiItem");
        // Leaves before the announcement has begun. It has to wait, silently, until the play
        // screen is back, though the 20 stars are already paid.
        GameManager.SwitchScreen(ScreenType.Home, showAds: false);
        player.Wait(3);
        Assert.DoesNotContain("fanfare", player.PlayedSounds);
        GameManager.SwitchScreen(ScreenType.Play, showAds: false);
        player.Until(() => Screen.discoveriesDialog!.IsDisplaying);
        // Nobody taps the announcement here; it closes by itself, and the answer follows.
        player.Until(() => answers.Count > 0, atMost: 6);
        Assert.Equal((80, true, false), (Stars, answers[0], Screen.shopDialog!.IsForced));
    }

    [Fact]
    public void A_purchase_is_announced_when_the_book_has_closed()
    {
        Stars = 100;
        Open(Screen.shopDialog!, Pip);
        player.Finger.Tap("shopDialog/buyUiItem");
        // The open book holds the announcement back for as long as it is shown, and closing it
        // releases the announcement.
        player.Finger.Tap("bookButton");
        player.Wait(3);
        Assert.False(Screen.discoveriesDialog!.IsDisplaying);
        player.Finger.Tap("book/closeUiItem");
        player.Until(() => Screen.discoveriesDialog.IsDisplaying);
    }

    [Fact]
    public void A_secret_character_cannot_be_bought_while_its_info_is_open_and_is_revealed_later()
    {
        GameData.Player.Money[(int)Currency.Diamond] = 50;
        Open(Screen.secretShopDialog!, Target(CatalogueKind.Human, "Zambini"));
        // The buy button is pressed first, and the info dialog opens over it before the finger
        // lifts. Neither this release nor the two taps on the covered button may buy anything.
        player.SecondFinger.Press("secretShopDialog/buyUiItem");
        player.Finger.Tap("secretShopDialog/infoUiItem");
        player.SecondFinger.Lift();
        TapRepeatedly("secretShopDialog/buyUiItem", taps: 2);
        Assert.Equal(50, GameData.Player.Money[(int)Currency.Diamond]);
        player.Wait(0.4);
        var cross = player.Object("infoDialog/closeUiItem").Position;
        player.Finger.Tap(cross);
        player.Frames(3);
        // The second tap must not fall through and close the shop, or the purchase below could not
        // happen.
        player.Finger.Tap(cross); // where the shop's own cross is, too
        player.Wait(0.4);
        TapRepeatedly("secretShopDialog/buyUiItem");
        // Three taps take the price of 12 diamonds once.
        Assert.Equal(38, GameData.Player.Money[(int)Currency.Diamond]);
        // The secret is kept for a while: after one second there is no announcement yet, after two
        // and a half there is.
        player.Wait(1);
        Assert.False(Screen.discoveriesDialog!.IsDisplaying);
        player.Wait(1.5);
        Assert.True(Screen.discoveriesDialog.IsDisplaying);
    }

    [Fact]
    public void Two_videos_unlock_a_character()
    {
        var luna = Target(CatalogueKind.Human, "Luna");
        foreach (int step in new[] { 1, 2 })
        {
            // Resets the time stored for this offer, so that no wait left by the first video
            // stands in the way of the second.
            GameData.Times[(int)GameConfig.VideoUnlock.TimeKey] = default;
            Open(Screen.videoUnlockDialog!, luna);
            TapRepeatedly("videoUnlockDialog/videoUiItem");
            player.Wait(2.5);
            // Three taps count as one video. The first raises the count to 1 and leaves the
            // character locked; the second makes it 2 and unlocks her.
            Assert.Equal((step, step == 2), (luna.UnlockRecord!.TemporaryUnlockCount, luna.UnlockRecord.IsUnlocked));
            Assert.Equal($"{step} / 2", Screen.videoUnlockDialog!.progressCountText.text);
            player.Wait(7);
            Assert.False(Screen.videoUnlockDialog.IsForced);
        }
        // Both rounds report success; any false among the answers is left out of the comparison.
        Assert.Equal([true, true], answers.Where(answer => answer));
    }

    [Fact]
    public void A_double_tap_on_a_locked_character_starts_no_video()
    {
        Screen.Offer(Target(CatalogueKind.Human, "Luna"), BoxMode.ViedoUnlock, static () => { });
        // Shorter than the wait in Open, so this tap arrives as the second half of a double tap
        // would, while the dialog is still new.
        player.Wait(0.3);
        player.Finger.Tap("videoUnlockDialog/videoUiItem");
        Assert.False(GameManager.GetPopup(PopupType.Black)!.IsActivate);
    }

    [Fact]
    public void No_videos_are_offered_for_a_character_that_a_purchase_has_unlocked()
    {
        Open(Screen.videoUnlockDialog!, Target(CatalogueKind.Human, "Luna"));
        // The purchase is completed while the dialog is open, and the update it raises has to
        // close the dialog, since its offer no longer applies.
        IapManager.CompleteProduct("com.marigold.palace.novideos", raiseUpdate: true);
        Assert.False(Screen.videoUnlockDialog!.IsDisplaying);
    }

    [Fact]
    public void A_present_can_be_opened_only_once()
    {
        var theo = Target(CatalogueKind.Human, "Theo");
        Open(Screen.unboxingGiftDialog!, theo);
        TapRepeatedly("giftUiItem");
        // Unlocked at the first tap, before the box has finished opening, so nothing is lost if
        // the game is closed meanwhile.
        Assert.True(theo.UnlockRecord!.IsUnlocked);
        player.Wait(7);
        Assert.True(answers[0]);
        answers.Clear();
        // A character who is already unlocked gets no second present: the dialog answers false
        // straight away and does not appear.
        Open(Screen.unboxingGiftDialog!, theo);
        Assert.Equal([false], answers);
        Assert.False(Screen.unboxingGiftDialog!.IsDisplaying);
    }
}

/*
 * Plays the finding of hidden things with simulated fingers in an otherwise empty room. A test
 * furnishes a spot, drags or holds the magnifying glass over it or taps it, lets game time pass,
 * and then checks the spot, the money or the dialog that announces the find. xUnit makes a new
 * instance for each case, so each begins with a newly opened room. The game's data, areas and
 * dialogs are reached through static classes, which is why On can change the day for the room that
 * is already open. On has to come before furnishing, or be followed by Reopen, for a spot to start
 * under the new day.
 */
using System.Numerics;
using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>Stickers, coins, and what the magnifying glass finds.</summary>
public class FindTests
{
    /// <summary>
    /// Noon, so that thirteen hours more lead past midnight, to one o'clock on Sunday.
    /// </summary>
    private static readonly DateTime Saturday = new(2026, 1, 3, 12, 0, 0);
    private static readonly DateTime Tuesday = new(2026, 1, 6, 12, 0, 0);

    private readonly Player player = EmptyRoom.Open();

    /// <summary>
    /// Each row holds a template, the day and whether its secret is there. The hearts are missing
    /// on Tuesday but there a day later, on Wednesday; the diamond is missing on Tuesday but there
    /// on Saturday.
    /// </summary>
    public static TheoryData<string, DateTime, bool> Days => new()
    {
        { "SecretStars", Tuesday, true },
        { "SecretHearts", Tuesday, false },
        { "SecretHearts", Tuesday.AddDays(1), true },
        { "SecretDiamond", Tuesday, false },
        { "SecretDiamond", Saturday, true },
    };

    [Fact]
    public void Money_is_found_once_a_day()
    {
        On(Saturday);
        var secret = player.Furnish("SecretStars", 1500, -200).Get<SecretSpot>()!;
        secret.reward.timeKey = TimeKey.SecretReward_Kitchen_01;
        // Has to be read after On, which opens other game data; the gain below is measured against
        // this amount.
        int before = GameData.Player.Money[0];
        player.Put<Item>("MagicMagnifyingGlass_Blue", 1300, -250);
        player.Put<Item>("WateringCan_01", 1200, -250);
        // The counter-check: another item dragged over the same spot must not find it.
        player.Finger.Drag("WateringCan_01", "SecretStars");
        player.Wait(1);
        Assert.True(secret.IsSpawned);

        player.Finger.Drag("MagicMagnifyingGlass_Blue", "SecretStars");
        player.Wait(1);
        Reopen(secret); // the area is left and entered again before the coins arrive
        Assert.False(secret.IsSpawned);
        player.Wait(3);
        // The amount is not fixed, so the test accepts a gain from 3 to 12.
        Assert.InRange(GameData.Player.Money[0] - before, 3, 12);
        Reopen(secret);
        Assert.False(secret.IsSpawned);

        On(Saturday.AddHours(13));
        Reopen(secret);
        Assert.True(secret.IsSpawned);
    }

    [Fact]
    public void The_glass_finds_a_secret_below_it_when_it_is_picked_up()
    {
        var secret = player.Furnish("SecretStars", 1500, -250).Get<SecretSpot>()!;
        // The glass lies almost on the secret, 10 to its right and 50 below. A second later the
        // secret is still there, so lying close isn't enough; Hold without any movement then has
        // to find it.
        player.Put<Item>("MagicMagnifyingGlass_Blue", 1510, -300);
        player.Wait(1);
        Assert.True(secret.IsSpawned);
        player.Finger.Hold("MagicMagnifyingGlass_Blue");
        player.Until(() => !secret.IsSpawned, atMost: 1);
    }

    [Theory]
    [MemberData(nameof(Days))]
    public void Secrets_appear_on_certain_days(string template, DateTime day, bool isThere)
    {
        // The day is set first because the spot is checked right after furnishing, with no frame
        // in between that could correct it.
        On(day);
        Assert.Equal(isThere, player.Furnish(template, 1500, -200).Get<SecretSpot>()!.IsSpawned);
    }

    [Fact]
    public void A_found_animal_appears_and_is_announced()
    {
        var secret = player.Furnish("SecretAnimal", 1500, -220).Get<SecretSpot>()!;
        // The spot gets its animal and its target by hand. The target is the area's parent for
        // draggable objects, and both the spot and the new mole must end up there.
        secret.animalData = AnimalData.Find("General/Mole_01")!;
        secret.targetParent = World.CurrentArea!.DraggableObjectParent;
        player.Put<Item>("MagicMagnifyingGlass_Blue", 1300, -250);
        player.Finger.Drag("MagicMagnifyingGlass_Blue", "SecretAnimal");
        player.Wait(3.5);
        Assert.Equal(secret.targetParent, secret.Object.Parent);
        // Single also fails if two animals appeared, so this checks that the find made exactly
        // one.
        var mole = secret.targetParent.Children.Select(thing => thing.Get<Animal>()).OfType<Animal>().Single();
        Assert.True(World.IsAuthentication(mole));
        Assert.Equal(1500, mole.Position.X, 1f);
        player.Until(() => GameManager.GetPlayScreen()!.discoveriesDialog!.IsDisplaying);
    }

    /// <summary>Otherwise a key that fell into the cauldron would be gone for good.</summary>
    [Fact]
    public void A_found_item_can_be_found_again_after_it_was_used_up()
    {
        var secret = player.Furnish("SecretThing", 1500, -220).Get<SecretSpot>()!;
        secret.itemData = GameTemplates.All.Find<Item>("OldChestKey")!.data.ToItemData();
        player.Put<Item>("MagicMagnifyingGlass_Blue", 1300, -250);
        player.Finger.Drag("MagicMagnifyingGlass_Blue", "SecretThing");
        player.Wait(3.5);
        // While the key exists, the reopened spot stays empty. Only after Remove has taken the key
        // away does the next reopening bring the secret back.
        Reopen(secret);
        Assert.False(secret.IsSpawned);
        player.Get<Item>("OldChestKey").Remove();
        Reopen(secret);
        Assert.True(secret.IsSpawned);
    }

    /// <summary>A summoned guest is discovered as well, but leaves again.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_animal_is_hidden_until_the_player_has_it(bool isGuest)
    {
        var mole = player.Put<Animal>("Mole_01", 960, -250);
        // The mole counts as discovered in both cases, so the record alone can't decide whether
        // the secret is hidden. Only World.Authentication below makes the difference between an
        // owned animal and a guest.
        mole.Target!.Value.Record.IsDiscovered = true;
        if (!isGuest)
        {
            World.Authentication(mole);
        }
        GameManager.SwitchArea(AreaId.Garden, 0.5f, showAds: false);
        player.Wait(1);
        // For a guest the secret must still be there (true), for an owned mole it must be gone
        // (false).
        Assert.Equal(isGuest, player.Get<SecretSpot>("moleSecret").IsSpawned);
    }

    [Fact]
    public void A_sticker_is_found_only_once()
    {
        var sticker = player.Furnish("Sticker", 1500, 0).Get<StickerSpot>()!;
        var hidden = player.Furnish("SecretSticker", 1300, 0).Get<SecretSpot>()!;
        player.Finger.Tap("Sticker");
        Assert.True(sticker.stickerData.Record.IsDiscovered);
        Assert.False(sticker.stickerObject.Object.IsActive);
        player.Until(() => GameManager.GetPlayScreen()!.discoveriesDialog!.IsDisplaying, atMost: 1.2);

        // Both spots are started anew, since a spot that is merely switched off would prove
        // nothing about the saved discovery.
        Reopen(sticker);
        Reopen(hidden); // it has the same sticker
        Assert.False(sticker.uiItem.Object.IsActive || hidden.IsSpawned);
    }

    [Fact]
    public void Two_finds_at_once_are_announced_one_after_the_other()
    {
        player.Furnish("Sticker", 1500, 0);
        // Copies of the template carry the same sticker. The next id makes this a different find
        // with a text of its own, by which the two announcements are told apart below.
        player.Furnish("Sticker", 1300, 0).Get<StickerSpot>()!.stickerData.stickerId++;
        var dialog = GameManager.GetPlayScreen()!.discoveriesDialog!;
        player.Finger.Press(new Vector3(1500, 0, 0));
        player.SecondFinger.Press(new Vector3(1300, 0, 0));
        player.Until(() => dialog.IsDisplaying);
        string first = dialog.discoveryText.text;
        // Four seconds later the first find must still be showing; the second may not push it out,
        // but has to follow within seven more.
        player.Wait(4);
        Assert.Equal((true, first), (dialog.IsDisplaying, dialog.discoveryText.text));
        player.Until(() => dialog.IsDisplaying && dialog.discoveryText.text != first, atMost: 7);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_find_is_announced_after_the_book_or_a_gift_has_closed(bool isBook)
    {
        var dialog = GameManager.GetPlayScreen()!.discoveriesDialog!;
        var book = GameManager.GetPopup(PopupType.Book)!;
        var gift = GameManager.GetPlayScreen()!.surpriseRewardDialog!;
        player.Furnish("Sticker", 1500, 0);
        player.Finger.Tap("Sticker");
        // The book or the gift opens right after the tap, before the announcement has come up.
        if (isBook)
        {
            book.SetActivate(true);
        }
        else
        {
            gift.Show(playAnimate: true);
        }
        // Longer than the 1.2 seconds within which a sticker is announced when nothing is in the
        // way, so a dialog still hidden now is really waiting.
        player.Wait(3);
        Assert.False(dialog.IsDisplaying);
        // Both are closed in either case; for one of them the call meets something that was not
        // opened here.
        book.SetActivate(false);
        gift.Hide(playAnimate: true);
        player.Until(() => dialog.IsDisplaying, atMost: 1);
    }

    [Fact]
    public void Taps_on_or_beside_a_find_leave_its_dialog_open()
    {
        var dialog = GameManager.GetPlayScreen()!.discoveriesDialog!;
        player.Furnish("Sticker", 1500, 0);
        player.Finger.Tap("Sticker");
        player.Until(() => dialog.IsDisplaying);
        player.Wait(1.1);
        player.Finger.Tap(dialog.stickerImage.Position);
        player.Wait(1.1);
        Assert.True(dialog.IsDisplaying);
        player.Finger.Tap((-540, -200));
        Assert.True(dialog.IsDisplaying);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_late_or_second_tap_on_the_close_button_opens_no_menu(bool isClosed)
    {
        var screen = GameManager.GetPlayScreen()!;
        var dialog = screen.discoveriesDialog!;
        player.Furnish("Sticker", 1500, 0);
        player.Finger.Tap("Sticker");
        player.Until(() => dialog.IsDisplaying);
        player.Wait(0.5);
        // Remembered while the dialog is showing, because the later tap goes to this place after
        // the button has gone.
        var x = dialog.CloseUiItem!.Position;
        if (isClosed)
        {
            player.Finger.Tap(x);
        }
        // With isClosed the tap has closed the dialog; otherwise this waits until it closes by
        // itself. The next tap is thus a second one or a late one.
        player.Until(() => !dialog.IsDisplaying);
        player.Wait(0.5);
        player.Finger.Tap(x);
        player.Wait(0.5);
        Assert.Equal(UiMode.Normal, screen.UiMode);
    }

    [Fact]
    public void A_late_tap_on_the_close_button_does_not_close_the_menu()
    {
        var screen = GameManager.GetPlayScreen()!;
        var dialog = screen.discoveriesDialog!;
        // The menu is open beneath the dialog from the start, so the late tap at the end could
        // reach it.
        screen.SwitchUiMode(UiMode.Menu, playAnimate: false);
        dialog.Discover(new(CatalogueKind.Animal, 0));
        dialog.Show(playAnimate: true);
        player.Wait(1);
        var x = dialog.CloseUiItem!.Position;
        player.Until(() => !dialog.IsDisplaying);
        player.Wait(0.3);
        player.Finger.Tap(x);
        Assert.Equal(UiMode.Menu, screen.UiMode);
    }

    [Fact]
    public void A_gift_in_place_of_a_coin_opens_the_surprise_dialog()
    {
        var spot = PutReward(surpriseChance: 100);
        player.Finger.Tap("Coin");
        Assert.True(GameManager.GetPlayScreen()!.surpriseRewardDialog!.IsDisplaying);
        Assert.False(spot.uiItem.Object.IsActive);
    }

    [Fact]
    public void A_collected_coin_appears_again()
    {
        var spot = PutReward(surpriseChance: 0);

        int before = GameData.Player.Money.Sum();
        player.Finger.Tap("Coin");
        // A pair of numbers is a place in the view, so the camera's position is subtracted: with
        // the camera at 1200, the coin at 1500 is tapped at 300. This second tap must not pay
        // again, hence a gain of 1 to 3 for both.
        player.Finger.Tap((1500 - player.Stage.Camera!.Position.X, 0));
        Assert.InRange(GameData.Player.Money.Sum() - before, 1, 3);
        Assert.False(spot.uiItem.Object.IsActive);
        player.Until(() => spot.uiItem.Object.IsActive, atMost: 61);
    }

    /// <summary>Adds a spot for coins and gifts that isn't empty at the start.</summary>
    private RewardSpot PutReward(float surpriseChance)
    {
        // The copy stays inactive until its chances and position are set, since activation starts
        // the spot. With a start chance of 100 it is filled at once; surpriseChance then decides
        // between coin (0) and gift (100).
        var made = player.Stage.CopyInactive(GameTemplates.All.Find("Coin")!, World.CurrentArea!.EnvironmentParent);
        var spot = made.Get<RewardSpot>()!;
        (spot.spawnOnStartChance, spot.surpriseRewardSpawnChance) = (100, surpriseChance);
        made.Position = new(1500, 0, 0);
        made.SetActive(true);
        player.Wait(0.1);
        return spot;
    }

    /// <summary>
    /// Opens the game data with new preferences and the given day as its time. The function beside
    /// it returns zero each time, so it adds nothing to that day. Nothing stored in earlier
    /// preferences is carried over.
    /// </summary>
    private static void On(DateTime day)
    {
        var preferences = new Preferences();
        GameData.Open(preferences, new(day, () => TimeSpan.Zero));
        GameData.Load(readOnly: true);
    }

    /// <summary>
    /// Acts like leaving the area and coming back. The frame after each switch lets the game notice
    /// the inactive state before the component starts again.
    /// </summary>
    private void Reopen(Component component)
    {
        component.Object.SetActive(false);
        player.Frames(1);
        component.Object.SetActive(true);
        player.Frames(1);
    }
}

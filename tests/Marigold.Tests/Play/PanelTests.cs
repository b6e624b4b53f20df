/*
 * Checks the panels, popups and buttons that lie over the room, with an empty room behind them.
 * Several actions, such as resetting the game or rating it, first pass a parental gate with a
 * small sum. Answer solves that sum by reading its texts and tapping the number keys, so the gate
 * has to be open and settled before it is called. Where an action runs some time after the answer,
 * the tests look both before and after that moment.
 */
using System.Numerics;
using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>Panels, buttons and popups.</summary>
public class PanelTests
{
    private readonly Player player = EmptyRoom.Open();

    private static int Stars => GameData.Player.Money[(int)Currency.Star];

    private static Popup Setting => GameManager.GetPopup(PopupType.Setting)!;

    private static ResultPopup Gate => GameManager.GetResultPopup(ResultPopupType.ParentalGate)!;

    private void Open(Popup popup)
    {
        // The wait lets the popup finish opening, so that taps reach its buttons.
        popup.SetActivate(true);
        player.Wait(0.5);
    }

    /// <summary>Reads the question and types the answer, or a wrong one.</summary>
    private void Answer(bool right)
    {
        var gate = (ParentalGatePopup_Quiz)Gate;
        int a = int.Parse(gate.fristText.text);
        int b = int.Parse(gate.thirdText.text);
        // Any sign but "+" is taken as multiplication: 3 and 4 give 7 with "+" and otherwise 12,
        // typed as "one", "two".
        int answer = gate.secondText.text == "+" ? a + b : a * b;
        string[] keys = ["zero", "one", "two", "three", "four", "five", "six", "seven", "eight", "nine"];
        // The wrong answer is 11, or 12 when 11 happens to be right, so it is wrong for any
        // question.
        foreach (char digit in (right ? answer : answer == 11 ? 12 : 11).ToString())
        {
            player.Finger.Tap($"numpad/{keys[digit - '0']}UiItem");
        }
    }

    [Fact]
    public void Hiding_a_half_shown_panel_takes_the_full_time()
    {
        var panel = player.Get<MoneyPanel>("starPanel");
        panel.Show(playAnimate: true);
        player.Wait(0.1);
        // Stands for a size left over from an animation that was cut short; Hide has to set it
        // back to 1 at once.
        panel.Object.LocalScale = new(2);
        panel.Hide(playAnimate: true);
        Assert.False(panel.IsDisplaying);
        Assert.Equal(Vector2.One, panel.Object.LocalScale);
        player.Wait(0.2);
        // After 0.1 s of showing, the panel had little way to go back. It still isn't there after
        // 0.2 s but is after 0.3 s, so the time doesn't shrink with the distance.
        Assert.NotEqual(panel.HidePosition, panel.LocalPosition);
        player.Wait(0.1);
        Assert.Equal(panel.HidePosition, panel.LocalPosition);
    }

    [Fact]
    public void The_panels_of_a_dialog_lie_below_its_valance()
    {
        foreach (var window in player.Object("dialogs").FindAll<UiWindow>())
        {
            // The lower edge of the valance picture in the room's coordinates. Y grows upwards, so
            // the top of a panel (middle plus half its height) must stay below this value.
            float edge = window.valance.Object.Position.Y + window.valance.picture.Bounds.Min.Y;
            var panels = window.Object.Parent!.FindAll<Frame>().Where(frame => frame.Object.Name == "alcove");
            Assert.All(panels, panel => Assert.True(panel.Object.Position.Y + panel.size.Y / 2 < edge, $"{panel.Object.Path} covers it"));
        }
    }

    [Fact]
    public void Switching_sound_off_and_on_restores_the_default_volume()
    {
        GameData.Setting.AudioSoundVolume = 0.4f;
        Open(Setting);
        player.Finger.Tap("setting/sound");
        Assert.Equal(0, GameData.Setting.AudioSoundVolume);
        Assert.Equal(0, player.Stage.Sound.Shots.Volume);
        player.Finger.Tap("setting/sound");
        // The volume comes back as the configured default, not as the 0.4 set before.
        Assert.Equal(GameConfig.Setting.AudioSoundVolume, player.Stage.Sound.Shots.Volume);
    }

    [Fact]
    public void Only_a_grown_up_can_reset_the_game()
    {
        // An amount that the reset has to replace, so the moment of the reset can be seen in the
        // balance.
        GameData.Player.Money[(int)Currency.Star] = 777;
        Open(Setting);
        player.Finger.Tap("setting/again");
        player.Wait(0.5);
        Answer(right: false);
        player.Wait(1.5);
        Assert.True(Gate.IsActivate);
        // The wrong digits must be gone by now, or these would be added to them.
        Answer(right: true);
        player.Wait(0.9);
        Assert.False(Gate.IsActivate);
        // The gate closes first and the reset follows: not yet 0.9 s after the answer, but done
        // 0.5 s later.
        Assert.Equal(777, Stars);
        player.Wait(0.5);
        Assert.Equal(GameConfig.Player.StarterMoney[(int)Currency.Star], Stars);
        Assert.False(Setting.IsActivate);
    }

    [Fact]
    public void The_delete_key_removes_the_last_digit()
    {
        GameManager.AskParent(static () => { });
        player.Wait(0.5);
        player.Finger.Tap("numpad/oneUiItem");
        player.Finger.Tap("numpad/delUiItem");
        var gate = (ParentalGatePopup_Quiz)Gate;
        Assert.Equal("", gate.fifthText.text);
        // Works just when the deleted 1 is really gone, since a digit left in front would spoil
        // the answer.
        Answer(right: true);
        player.Wait(0.2);
        Assert.False(Gate.IsActivate);
    }

    [Fact]
    public void A_closed_gate_never_runs_its_action_later()
    {
        var passed = new List<string>();
        GameManager.AskParent(() => passed.Add("first"));
        player.Wait(0.5);
        Answer(right: true);
        // Closes the gate between the right answer and its action, which must drop "first".
        // "second" is dropped by the close button without an answer, so "third" alone may run.
        Gate.SetActivate(false);
        GameManager.AskParent(() => passed.Add("second"));
        player.Wait(0.5);
        Assert.Empty(passed);
        player.Finger.Tap("parentalGate/closeUiItem");
        Assert.False(Gate.IsActivate);
        GameManager.AskParent(() => passed.Add("third"));
        player.Wait(0.5);
        Answer(right: true);
        player.Wait(0.2);
        Assert.Equal(["third"], passed);
    }

    [Fact]
    public void Passing_the_gate_to_the_store_does_not_also_run_a_pressed_reset()
    {
        string? opened = null;
        var before = Links.Opener;
        // Catches the link instead of opening it. The opener is shared, so the old one is put back
        // before the comparison, where a failure would otherwise leave this one in place.
        Links.Opener = link => opened = link.Scheme;
        GameData.Player.Money[(int)Currency.Star] = 777;
        Open(Setting);
        player.SecondFinger.Press("setting/again");
        player.Finger.Tap("setting/rate");
        // This lift would tap the reset button while the gate already waits for the store. It must
        // neither replace the store action nor run beside it, so 777 stays.
        player.SecondFinger.Lift();
        player.Wait(0.5);
        Answer(right: true);
        player.Wait(2);
        Links.Opener = before;
        Assert.Equal(("market", 777), (opened, Stars));
    }

    [Theory]
    [InlineData("https://example.org/a b\"&c", "https://example.org/a%20b%22&c")]
    [InlineData("http://example.org", "http://example.org/")]
    [InlineData("file:///etc/passwd", null)]
    [InlineData("javascript:alert(1)", null)]
    [InlineData("--help", null)]
    [InlineData("", null)]
    public void Only_web_addresses_are_opened(string address, string? opened)
    {
        string? handed = null;
        var before = Links.Opener;
        Links.Opener = link => handed = link.AbsoluteUri;

        // The opener receives a parsed address, which escapes the space and the quote and adds the
        // "/" to a bare host. For a refused address it isn't called, and handed stays null.
        Links.Open(address);
        Links.Opener = before;
        Assert.Equal(opened, handed);
    }

    [Fact]
    public void Any_star_rating_first_asks_for_a_grown_up()
    {
        var question = GameManager.GetPopup(PopupType.RateUs)!;
        for (int stars = 1; stars <= 5; stars++)
        {
            Open(question);
            player.Finger.Tap($"rateUs/star{stars}");
            Assert.True(Gate.IsActivate);
            // Closes both popups without an answer, so the next star starts from the same state.
            Gate.SetActivate(false);
            question.SetActivate(false);
            player.Wait(0.5);
        }
    }

    [Theory]
    [InlineData(PopupType.Setting, "setting/rate")]
    [InlineData(PopupType.RateUs, "rateUs/star5")]
    public void A_message_says_that_the_game_cannot_be_rated_on_a_computer(PopupType popup, string button)
    {
        var message = GameManager.GetPopup(PopupType.StorePage)!;
        Open(GameManager.GetPopup(popup)!);
        player.Finger.Tap(button);
        player.Wait(0.5);
        Answer(right: true);
        // The message doesn't come with the answer itself but within the following second.
        Assert.False(message.IsActivate);
        player.Wait(1);
        Assert.True(message.IsActivate);
    }

    [Fact]
    public void A_second_tap_on_a_gated_button_types_nothing_into_the_gate()
    {
        GameManager.AskParent(static () => { });
        // Comes right after the gate was asked for, before it has settled. The same spot types a 0
        // once it has, which proves that the place is right.
        player.Finger.Tap((214, -200)); // where the 0 key will appear
        player.Wait(0.5);
        var gate = (ParentalGatePopup_Quiz)Gate;
        Assert.Equal(("", ""), (gate.fifthText.text, gate.sixthText.text));
        player.Finger.Tap((214, -200));
        Assert.Equal("0", gate.fifthText.text);
    }

    [Fact]
    public void Repeated_taps_open_the_menu_once_and_a_tap_on_the_room_closes_it()
    {
        for (int i = 0; i < 4; i++)
        {
            // Both buttons share this place, so taps that reached the second one would close the
            // menu again.
            player.Finger.Tap((576, 300)); // the button that opens the menu, and then the one that closes it
        }
        player.Wait(2);
        var play = GameManager.GetPlayScreen()!;
        Assert.Equal(UiMode.Menu, play.UiMode);
        player.Finger.Tap((0, 100));
        Assert.Equal(UiMode.Normal, play.UiMode);
    }
}

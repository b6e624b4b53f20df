/*
 * Types years into one age gate, which is closed and opened again for each answer, and checks
 * which of them it lets pass.
 */
using Marigold.Driver;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>The gate that asks for the year of birth.</summary>
public class AgeGateTests
{
    private static readonly string[] Keys = ["zero", "one", "two", "three", "four", "five", "six", "seven", "eight", "nine"];

    private readonly Player player = EmptyRoom.Open();

    [Fact]
    public void Only_an_adults_birth_year_passes()
    {
        var home = player.Object("popups");
        var gate = player.Stage.Copy(GameTemplates.All.Find("AgeGate")!, home, home.Position, 0).Get<ParentalGatePopup_Age>()!;
        int year = GameData.Clock.Now.Year;
        int adult = year - GameConfig.Player.MinAgeForVerify;
        // The limits are tried on both sides: if it is 2030, then 1930 passes and 1929 does not.
        // 123 is typed as 0123.
        foreach (var (answer, passes) in new[] { (adult, true), (adult + 1, false), (year - 100, true), (year - 101, false), (123, false) })
        {
            bool? result = null;
            gate.SetActivate(false);
            gate.OnComplete.Add(value => result = value);
            gate.SetActivate(true);
            player.Wait(0.4);
            foreach (char digit in answer.ToString("0000"))
            {
                // The gate must not answer before the fourth digit.
                Assert.Null(result);
                player.Finger.Tap($"AgeGate/{Keys[digit - '0']}UiItem");
            }
            player.Wait(0.2);
            // A refused year brings no answer at all, so the result stays null and the gate stays
            // open.
            Assert.Equal(passes ? true : null, result);
            Assert.Equal(!passes, gate.IsActivate);
        }
    }
}

/*
 * Accepts a year of birth if the resulting age lies between the configured minimum and OldestAge,
 * both included.
 */
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Asks for the year of birth.</summary>
public sealed class ParentalGatePopup_Age : ParentalGatePopup
{
    private const int OldestAge = 100;

    [Required] public Text fristText = null!;
    [Required] public Text secondText = null!;
    [Required] public Text thirdText = null!;
    [Required] public Text fourthText = null!;

    protected override IReadOnlyList<Text> Digits => field ??= [fristText, secondText, thirdText, fourthText];

    protected override bool IsRight(int answer)
    {
        // Ignores birthdays: in 2030, the answer 2000 gives 30 on any day of the year.
        int age = GameData.Clock.Now.Year - answer;
        return age >= GameConfig.Player.MinAgeForVerify && age <= OldestAge;
    }
}

/*
 * Creates a new question whenever the popup is enabled and compares the answer with the stored
 * result. After a wrong answer only the last two fields are cleared, so the same question stays.
 */
using System.Globalization;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Asks for the sum or product of two random digits.</summary>
public sealed class ParentalGatePopup_Quiz : ParentalGatePopup
{
    [Required] public Text fristText = null!;
    [Required] public Text secondText = null!;
    [Required] public Text thirdText = null!;
    [Required] public Text fourthText = null!;
    [Required] public Text fifthText = null!;
    [Required] public Text sixthText = null!;

    private int expectedAnswer;

    protected override IReadOnlyList<Text> Digits => field ??= [fifthText, sixthText];

    protected override bool IsRight(int answer) => answer == expectedAnswer;

    protected override void OnObjectEnable()
    {
        CreateQuestion();
        base.OnObjectEnable();
    }

    /// <summary>Creates a question whose answer has two digits.</summary>
    private void CreateQuestion()
    {
        var dice = Stage.Random;
        bool isSum = dice.Happens(50);
        int a = isSum ? dice.Range(2, 10) : dice.Range(5, 10);
        // For a sum, b starts at 10 - a: with a = 3 it is at least 7, which gives 10. The smallest
        // product is 5 x 2 = 10. A result below 10 would need a leading zero, as the check waits
        // for two digits.
        int b = isSum ? dice.Range(10 - a, 10) : dice.Range(2, 6);
        expectedAnswer = isSum ? a + b : a * b;
        fristText.text = a.ToString(CultureInfo.InvariantCulture);
        secondText.text = isSum ? "+" : "x";
        thirdText.text = b.ToString(CultureInfo.InvariantCulture);
        fourthText.text = "=";
    }
}

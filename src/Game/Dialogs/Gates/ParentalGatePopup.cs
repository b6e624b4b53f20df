/*
 * Takes an answer from the numpad and checks it, while derived classes supply the text fields and
 * the test. OnTextChange shows the digits and calls Verify as soon as all fields are filled, so
 * there is no confirm button. Verify locks the numpad and schedules Pass, which reports success
 * and closes the popup, or Fail, which shakes the textbox and later clears the input. The result
 * and the retry share one tag, so closing the popup cancels whichever is pending.
 */
using System.Globalization;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Asks a question that only adults can answer. The answer has a few digits.</summary>
public abstract class ParentalGatePopup : ResultPopup
{
    private const float ResultDelay = 0.1f;
    private const float ShakeTime = 0.75f;
    /// <summary>
    /// Longer than ShakeTime, so the textbox is at rest again before the input is cleared.
    /// </summary>
    private const float RetryDelay = 1;

    [Required] public Numpad numpad = null!;

    /// <summary>Holds the digits of the answer.</summary>
    [Required] public SceneObject textbox = null!;
    [Required] public Text warningText = null!;
    public Sound? verifySuccessShotSound;
    public Sound? verifyFailShotSound;

    private Tag Shaking => TagOf("_animate-textbox");

    /// <summary>The text fields for the digits of the answer.</summary>
    protected abstract IReadOnlyList<Text> Digits { get; }

    public void Warn(string warning) => warningText.text = warning;

    protected abstract bool IsRight(int answer);

    protected override void OnObjectAwake() => WhileEnabled(numpad.OnTextChange, OnTextChange);

    protected override void OnObjectEnable() => ResetInput();

    /// <summary>Cancels a pending result, so that it doesn't count for the next question.</summary>
    protected override void OnObjectDisable() => Stage.Tweens.Kill(DelayedCall);

    private void ResetInput()
    {
        ShowDigits("");
        numpad.ResetValue();
        // Undoes the lock from Verify. This also matters on enabling, as closing the popup may
        // have cancelled the retry that would have unlocked it.
        numpad.Unlock();
    }

    private void OnTextChange(string text)
    {
        ShowDigits(text);
        if (text.Length == Digits.Count)
        {
            Verify(int.Parse(text, CultureInfo.InvariantCulture));
        }
    }

    private void ShowDigits(string text)
    {
        for (int i = 0; i < Digits.Count; i++)
        {
            Digits[i].text = i < text.Length ? text[i].ToString() : "";
        }
    }

    private void Verify(int answer)
    {
        bool isRight = IsRight(answer);
        numpad.Lock();
        PlayShotSound(isRight ? verifySuccessShotSound : verifyFailShotSound);
        Stage.Tweens.Delay(ResultDelay, DelayedCall, isRight ? Pass : Fail);
    }

    private void Pass()
    {
        Complete(true);
        SetActivate(false);
    }

    private void Fail()
    {
        Stage.Tweens.Kill(Shaking, complete: true);
        Stage.Tweens.Punch(textbox, new(25, 0), ShakeTime, Shaking, swings: 6);
        Stage.Tweens.Delay(RetryDelay, DelayedCall, ResetInput);
    }
}

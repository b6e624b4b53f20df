/*
 * PressDigit and DeleteDigit build a new text and pass it to Enter, which stores it and raises
 * OnNumberChange, then OnTextChange. The text is the real state, and the number is parsed from it
 * on demand. Leading zeros therefore use up length without changing the value: 0, 0, 7 gives the
 * text 007 and the number 7.
 */
using System.Globalization;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A keypad with ten digits and a delete key, for entering a short number.</summary>
public sealed class Numpad : UiObject
{
    [Required] public TouchItem oneUiItem = null!;
    [Required] public TouchItem twoUiItem = null!;
    [Required] public TouchItem threeUiItem = null!;
    [Required] public TouchItem fourUiItem = null!;
    [Required] public TouchItem fiveUiItem = null!;
    [Required] public TouchItem sixUiItem = null!;
    [Required] public TouchItem sevenUiItem = null!;
    [Required] public TouchItem eightUiItem = null!;
    [Required] public TouchItem nineUiItem = null!;
    [Required] public TouchItem zeroUiItem = null!;
    [Required] public TouchItem delUiItem = null!;
    /// <summary>
    /// Should stay at 9 or below: ten digits can exceed the range of int, and int.Parse would
    /// throw.
    /// </summary>
    public int maxNumLenght = 4;

    private string enteredText = "";

    public Event<int> OnNumberChange { get; } = new();

    public Event<string> OnTextChange { get; } = new();

    public bool IsLocked { get; private set; }

    /// <summary>In the order of their digits.</summary>
    private TouchItem[] Keys => field ??=
        [zeroUiItem, oneUiItem, twoUiItem, threeUiItem, fourUiItem, fiveUiItem, sixUiItem, sevenUiItem, eightUiItem, nineUiItem];

    /// <summary>
    /// Empty text counts as 0, because int.Parse would throw on it.
    /// </summary>
    public int GetCurrentNumber() => enteredText.Length == 0 ? 0 : int.Parse(enteredText, CultureInfo.InvariantCulture);

    /// <summary>Clears the number without raising events.</summary>
    public void ResetValue() => enteredText = "";

    public void Lock() => SetLocked(true);

    public void Unlock() => SetLocked(false);

    protected override void OnObjectAwake()
    {
        for (int i = 0; i < Keys.Length; i++)
        {
            // A copy for each pass; the handlers would otherwise share i, which is 10 after the
            // loop.
            int digit = i;
            WhileEnabled(Keys[i].Clicked, () => PressDigit(digit));
        }
        WhileEnabled(delUiItem.Clicked, DeleteDigit);
    }

    private void PressDigit(int digit)
    {
        if (enteredText.Length < maxNumLenght)
        {
            Enter(enteredText + (char)('0' + digit));
        }
    }

    private void DeleteDigit()
    {
        // Deleting from an empty text raises no events.
        if (enteredText.Length > 0)
        {
            Enter(enteredText[..^1]);
        }
    }

    private void Enter(string text)
    {
        // Keeps the text unchanged while locked, whichever way a key press arrives. ResetValue
        // still works then.
        if (IsLocked)
        {
            return;
        }
        enteredText = text;
        OnNumberChange.Raise(GetCurrentNumber());
        // Read after the number's listeners have run, so if one of them calls ResetValue, the
        // empty text is raised here.
        OnTextChange.Raise(enteredText);
    }

    private void SetLocked(bool isLocked)
    {
        IsLocked = isLocked;
        delUiItem.Enabled = !isLocked;
        foreach (var key in Keys)
        {
            key.Enabled = !isLocked;
        }
    }
}

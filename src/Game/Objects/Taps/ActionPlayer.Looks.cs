/*
 * Changes how things look: whether objects are shown, and the colour, picture or animation they
 * have. The Set and Play actions apply one value, and with boolValue3 go back when that value is
 * already in place. The Switch actions step through a list with NextIndexOrNull, where null stands
 * for the step that shows no entry: the original colour or picture, the idle state, or nothing
 * switched on. Originals are kept in the action by GetOriginalValue, which therefore has to be
 * called before the first change.
 */
using Marigold.Engine;

namespace Marigold.Game;

// Actions that show and hide objects, and that change colours, pictures and animations.
public sealed partial class ActionPlayer
{
    private static void SetActivateObject(ActionData action)
    {
        var shown = action.objectReference!;
        shown.SetActive(action.boolValue3 ? !shown.IsActiveSelf : action.boolValue);
    }

    private void SwitchActivateObject(ActionData action)
    {
        // Hiding the whole list first leaves at most the chosen entry shown, whatever was visible
        // before.
        foreach (var listed in action.objectReferences)
        {
            listed?.SetActive(false);
        }
        if (NextIndexOrNull(action, action.objectReferences.Length) is { } entry)
        {
            action.objectReferences[entry]?.SetActive(true);
        }
    }

    private static void SetSpriteColor(ActionData action)
    {
        var sprite = action.spriteReference!;
        // Must come before the assignment, or the new colour would be remembered as the original.
        // With toggling, a red sprite and a blue colorValue, the first run stores red and sets
        // blue; the second finds blue and restores red.
        var original = GetOriginalValue(action, sprite.color);
        sprite.color = action.boolValue3 && sprite.color.IsNear(action.colorValue) ? original : action.colorValue;
    }

    private void SwitchSpriteColor(ActionData action)
    {
        var original = GetOriginalValue(action, action.spriteReference!.color);
        var colors = action.colorValues;
        action.spriteReference.color = NextIndexOrNull(action, colors.Length) is { } entry ? colors[entry] : original;
    }

    private void SetSpriteImage(ActionData action)
    {
        var sprite = action.spriteReference!;
        string original = GetOriginalValue(action, sprite.PictureName);
        string wanted = action.texture2dStringValue.Name;
        // The wanted picture counts as shown if looking up its name among the siblings gives back
        // the current picture. A sprite without a picture gets the wanted one.
        ShowPicture(sprite, action.boolValue3 && sprite.picture is { } now && now == now.FindSibling(wanted) ? original : wanted);
    }

    private void SwitchSpriteImage(ActionData action)
    {
        string original = GetOriginalValue(action, action.spriteReference!.PictureName);
        var images = action.texture2dStringValues;
        ShowPicture(action.spriteReference, NextIndexOrNull(action, images.Length) is { } entry ? images[entry].Name : original);
    }

    private void ShowPicture(Sprite sprite, string name)
    {
        // An item's main sprite is changed through the item, so that its default image changes
        // too; other sprites only change what they show.
        if (owner is Item item && item.sprite == sprite)
        {
            item.SetDefaultImage(name);
        }
        else
        {
            sprite.ShowPicture(name);
        }
    }

    private static void SetAnimatorBool(ActionData action)
    {
        var animator = action.animatorReference!;
        animator.SetBool(action.stringValue, action.boolValue3 ? !animator.GetBool(action.stringValue) : action.boolValue);
    }

    private void SwitchAnimatorBool(ActionData action)
    {
        // Clears every listed parameter first, so at most one of them is true afterwards.
        foreach (string listed in action.stringValues)
        {
            action.animatorReference!.SetBool(listed, false);
        }
        if (NextIndexOrNull(action, action.stringValues.Length) is { } entry)
        {
            action.animatorReference!.SetBool(action.stringValues[entry], true);
        }
    }

    private static void PlayAnimation(ActionData action)
    {
        var animator = action.animatorReference!;
        // Toggling goes by the current state: if the animator has left the state by itself since
        // the last run, this plays it again instead of going idle.
        animator.Play(action.boolValue3 && animator.CurrentState == action.stringValue ? "idle" : action.stringValue);
    }

    private void SwitchAnimation(ActionData action)
    {
        string[] states = action.stringValues;
        action.animatorReference!.Play(NextIndexOrNull(action, states.Length) is { } entry ? states[entry] : "idle");
    }

    /// <summary>Returns the original value, from before the action first ran.</summary>
    private static T GetOriginalValue<T>(ActionData action, T now) where T : notnull
    {
        // Only the first run stores a value; later ones ignore the one passed in. An action has a
        // single slot for it, so it must ask for the same type each time, or the cast throws.
        action.OriginalValue ??= now;
        return (T)action.OriginalValue;
    }
}

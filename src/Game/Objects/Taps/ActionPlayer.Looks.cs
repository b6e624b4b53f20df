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
        foreach (var listed in action.objectReferences)
        {
            listed?.SetActive(false);
        }
        if (Step(action, action.objectReferences.Length) is { } entry)
        {
            action.objectReferences[entry]?.SetActive(true);
        }
    }

    private static void SetSpriteColor(ActionData action)
    {
        var sprite = action.spriteReference!;
        var before = Remember(action, sprite.color);
        sprite.color = action.boolValue3 && sprite.color.IsNear(action.colorValue) ? before : action.colorValue;
    }

    private void SwitchSpriteColor(ActionData action)
    {
        var before = Remember(action, action.spriteReference!.color);
        action.spriteReference.color = Step(action, action.colorValues.Length) is { } entry ? action.colorValues[entry] : before;
    }

    private static void SetSpriteImage(ActionData action)
    {
        var sprite = action.spriteReference!;
        string before = Remember(action, sprite.PictureName);
        string wanted = action.texture2dStringValue.Name;
        sprite.ShowPicture(action.boolValue3 && sprite.picture is { } now && now == now.Beside(wanted) ? before : wanted);
    }

    private void SwitchSpriteImage(ActionData action)
    {
        string before = Remember(action, action.spriteReference!.PictureName);
        var images = action.texture2dStringValues;
        action.spriteReference.ShowPicture(Step(action, images.Length) is { } entry ? images[entry].Name : before);
    }

    private static void SetAnimatorBool(ActionData action)
    {
        var animator = action.animatorReference!;
        animator.SetBool(action.stringValue, action.boolValue3 ? !animator.GetBool(action.stringValue) : action.boolValue);
    }

    private void SwitchAnimatorBool(ActionData action)
    {
        foreach (string listed in action.stringValues)
        {
            action.animatorReference!.SetBool(listed, false);
        }
        if (Step(action, action.stringValues.Length) is { } entry)
        {
            action.animatorReference!.SetBool(action.stringValues[entry], true);
        }
    }

    private static void PlayAnimation(ActionData action)
    {
        var animator = action.animatorReference!;
        animator.Play(action.boolValue3 && animator.CurrentState == action.stringValue ? "idle" : action.stringValue);
    }

    private void SwitchAnimation(ActionData action) =>
        action.animatorReference!.Play(Step(action, action.stringValues.Length) is { } entry ? action.stringValues[entry] : "idle");

    /// <summary>Returns the original value, from before the action first ran.</summary>
    private static T Remember<T>(ActionData action, T now) where T : notnull
    {
        action.Before ??= now;
        return (T)action.Before;
    }
}

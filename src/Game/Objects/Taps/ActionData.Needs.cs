/*
 * Checks whether an action has what its type requires. Missing maps the type to the members that
 * it can't do without, and FindProblems turns the result into readable messages. Only when nothing
 * is missing does FindProblems compare picture, state and parameter names with those that the
 * sprite or animator knows, which is why its branches can use the references without a null check.
 * The Need helpers pass on the name of the field they were given, and DescribeMissing looks that
 * name up by reflection.
 */
using System.Reflection;
using System.Runtime.CompilerServices;
using Marigold.Engine;

namespace Marigold.Game;

// The members that each type of action requires.
public sealed partial class ActionData : IChecked
{
    /// <summary>The first required member that is missing, or null. With one missing, the action does nothing.</summary>
    internal string? Missing => type switch
    {
        ActionType.SetActivateObject => Need(objectReference),
        ActionType.SwitchActivateObject => Need(objectReferences),
        ActionType.SetSpriteColor or ActionType.SetSpriteImage => Need(spriteReference),
        ActionType.SwitchSpriteColor => Need(spriteReference) ?? Need(colorValues),
        ActionType.SwitchSpriteImage => Need(spriteReference) ?? Need(texture2dStringValues),
        ActionType.SetPosition or ActionType.DestroyObject => NeedOther(objectReference),
        ActionType.SwitchPosition => NeedOther(objectReference) ?? NeedPlaces(),
        ActionType.SetAnimatorBool or ActionType.PlayAnimation => Need(animatorReference),
        ActionType.SwitchAnimatorBool or ActionType.SwitchAnimation => Need(animatorReference) ?? Need(stringValues),
        ActionType.PlayShotEffect => NeedOther(transformReference) ?? Need(effectReference),
        ActionType.PlayMultiShotEffect => NeedOther(transformReference) ?? Need(effectReferences),
        ActionType.PlayEffect or ActionType.StopEffect => Need(effectReference),
        ActionType.SwitchEffect => Need(effectReferences),
        ActionType.PlayShotSound or ActionType.PlaySound => soundReference is null ? nameof(soundReference) : null,
        ActionType.PlayMultiShotSound or ActionType.SwitchSound => Need(soundReferences),
        ActionType.CreateObject => Need(objectReference) ?? Need(transformReference),
        ActionType.CreateMultiObject => Need(objectReferences) ?? Need(transformReference),
        ActionType.None => nameof(type),
        _ => null,
    };

    /// <summary>
    /// Reports one missing member at a time, since Missing stops at the first: a SwitchAnimation
    /// with neither animator nor states names only the animator.
    /// </summary>
    public IEnumerable<string> FindProblems() => Missing is { } missing ? [DescribeMissing(missing)] : type switch
    {
        ActionType.SetSpriteImage => FindMissingImages(spriteReference!, [texture2dStringValue]),
        ActionType.SwitchSpriteImage => FindMissingImages(spriteReference!, texture2dStringValues),
        ActionType.PlayAnimation => FindUnknownNames(animatorReference!.motion, [stringValue], animatorReference.motion.States),
        ActionType.SwitchAnimation => FindUnknownNames(animatorReference!.motion, stringValues, animatorReference.motion.States),
        ActionType.SetAnimatorBool => FindUnknownNames(animatorReference!.motion, [stringValue], animatorReference.motion.Parameters),
        ActionType.SwitchAnimatorBool => FindUnknownNames(animatorReference!.motion, stringValues, animatorReference.motion.Parameters),
        _ => [],
    };

    /// <summary>
    /// Except also drops duplicates: the names walk, walk and run, checked against a motion that
    /// knows only run, give a single message about walk.
    /// </summary>
    internal static IEnumerable<string> FindUnknownNames(Motion motion, string[] names, IEnumerable<string> known) =>
        names.Except(known).Select(name => $"the motion {motion.Name} has no \"{name}\", only {string.Join(", ", known)}.");

    /// <summary>Reports images that the sprite can't show. It would disappear instead.</summary>
    internal static IEnumerable<string> FindMissingImages(Sprite sprite, IEnumerable<Texture2dString?> images) => images
        .Where(image => image is not null && image.Name != Texture2dString.Blank
            && sprite.picture is { } shown && shown.FindSibling(image.Name) is null)
        .Select(image => $"\"{sprite.PictureName}\" has no picture \"{image!.Name}\".");

    /// <summary>
    /// The member must be the exact name of a public field, or GetField finds nothing. The alias is
    /// preferred, so a SetPosition without objectReference gives: SetPosition lacks "thing".
    /// </summary>
    private string DescribeMissing(string member)
    {
        string name = typeof(ActionData).GetField(member)!.GetCustomAttribute<AliasAttribute>()?.Name ?? member;
        return $"{(type == ActionType.None ? nameof(ActionData) : $"{type}")} lacks \"{name}\".";
    }

    /// <summary>
    /// CallerArgumentExpression fills in the name from the text of the argument, so callers must
    /// pass a bare field; a longer expression would give a name that DescribeMissing can't look up.
    /// </summary>
    private static string? Need(Instance? part, [CallerArgumentExpression(nameof(part))] string name = "") => part.Exists() ? null : name;

    /// <summary>
    /// Only the length counts, so a list of nulls passes; SwitchEffect and SwitchSound, for
    /// example, treat a null entry as a silent step.
    /// </summary>
    private static string? Need(Array list, [CallerArgumentExpression(nameof(list))] string name = "") => list.Length > 0 ? null : name;

    /// <summary>Requires a part only if the action doesn't apply to the object itself.</summary>
    private string? NeedOther(Instance? part, [CallerArgumentExpression(nameof(part))] string name = "") =>
        targetType == TargetType.Self ? null : Need(part, name);

    /// <summary>
    /// Picks the list by the same rule as CountPositions, so that SwitchPosition has at least one
    /// position to step through. X, Y and Z share floatValues.
    /// </summary>
    private string? NeedPlaces() => setPositionMode switch
    {
        SetPositionMode.XYZ => Need(vector3Values),
        SetPositionMode.XY => Need(vector2Values),
        _ => Need(floatValues),
    };
}

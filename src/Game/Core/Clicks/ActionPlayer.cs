/*
 * Turns a list of action data into delayed calls on one host. Play looks each action up by type in
 * a static table, asks that kind's condition at once, and hands its effect to the stage's tweens
 * to run when the delay ends. The conditions guard what the effects rely on, such as an existing
 * reference or a list that isn't empty, so the two halves of a table row must be changed together.
 * Kinds that go through a list find their place in it by the action's own Round, not by anything
 * kept in the player.
 */
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// Makes the actions of a thing happen: each after its own delay, counted from the tap. What may not happen at the moment of the tap is
/// left out this time.
/// </summary>
public sealed partial class ActionPlayer(ActionHost host)
{
    private readonly ActionHost host = host;

    /// <param name="IsPossible">Asked at the tap.</param>
    /// <param name="Run">Done when the delay is over.</param>
    private sealed record Kind(Func<ActionPlayer, ActionData, bool> IsPossible, Action<ActionPlayer, ActionData> Run);

    /// <summary>
    /// One table serves all players, so its delegates get the player as an argument instead of
    /// capturing one; those that need only the action discard it. A type without a row is skipped
    /// by Play without an error. StopSound and ActionEvent have no condition, while Bounce, Move
    /// and Flip depend on the host alone.
    /// </summary>
    private static readonly Dictionary<ActionType, Kind> Kinds = new()
    {
        [ActionType.SetActivateObject] = new((_, a) => a.objectReference.Exists(), (_, a) => SetActivateObject(a)),
        [ActionType.SwitchActivateObject] = new((_, a) => a.objectReferences.Length > 0, (p, a) => p.SwitchActivateObject(a)),
        [ActionType.SetSpriteColor] = new((_, a) => a.spriteReference.Exists(), (_, a) => SetSpriteColor(a)),
        [ActionType.SwitchSpriteColor] = new((_, a) => a.spriteReference.Exists() && a.colorValues.Length > 0, (p, a) => p.SwitchSpriteColor(a)),
        [ActionType.SetSpriteImage] = new((_, a) => a.spriteReference.Exists(), (_, a) => SetSpriteImage(a)),
        [ActionType.SwitchSpriteImage] = new(
            (_, a) => a.spriteReference.Exists() && a.texture2dStringValues.Length > 0,
            (p, a) => p.SwitchSpriteImage(a)),
        [ActionType.SetPosition] = new((p, a) => p.CanPlace(a), (p, a) => p.SetPosition(a)),
        [ActionType.SwitchPosition] = new((p, a) => p.CanPlace(a) && PlacesOf(a) > 0, (p, a) => p.SwitchPosition(a)),
        [ActionType.SetAnimatorBool] = new((_, a) => a.animatorReference.Exists(), (_, a) => SetAnimatorBool(a)),
        [ActionType.SwitchAnimatorBool] = new((_, a) => HasStates(a), (p, a) => p.SwitchAnimatorBool(a)),
        [ActionType.PlayAnimation] = new((_, a) => a.animatorReference.Exists(), (_, a) => PlayAnimation(a)),
        [ActionType.SwitchAnimation] = new((_, a) => HasStates(a), (p, a) => p.SwitchAnimation(a)),
        [ActionType.PlayShotEffect] = new((_, a) => HasPlace(a) && a.effectReference.Exists(), (p, a) => p.PlayShotEffect(a, a.effectReference)),
        [ActionType.PlayMultiShotEffect] = new(
            (_, a) => HasPlace(a) && a.effectReferences.Length > 0,
            (p, a) => p.PlayShotEffect(a, p.Rotate(a, a.effectReferences))),
        [ActionType.PlayEffect] = new((_, a) => a.effectReference.Exists(), (_, a) => PlayEffect(a)),
        [ActionType.StopEffect] = new((_, a) => a.effectReference.Exists(), (_, a) => a.effectReference?.Stop()),
        [ActionType.SwitchEffect] = new((_, a) => a.effectReferences.Length > 0, (p, a) => p.SwitchEffect(a)),
        [ActionType.PlayShotSound] = new((_, a) => a.soundReference is not null, (_, a) => GameManager.PlayShotSound(a.soundReference)),
        [ActionType.PlayMultiShotSound] = new(
            (_, a) => a.soundReferences.Length > 0,
            (p, a) => GameManager.PlayShotSound(p.Rotate(a, a.soundReferences))),
        [ActionType.PlaySound] = new((_, a) => a.soundReference is not null, (p, a) => p.PlaySound(a)),
        [ActionType.StopSound] = new((_, _) => true, (p, _) => p.host.AudioSource.Stop()),
        [ActionType.SwitchSound] = new((_, a) => a.soundReferences.Length > 0, (p, a) => p.SwitchSound(a)),
        [ActionType.CreateObject] = new(
            (_, a) => a.objectReference.Exists() && a.transformReference.Exists(),
            (p, a) => p.Create(a, a.objectReference)),
        [ActionType.CreateMultiObject] = new(
            (_, a) => a.objectReferences.Length > 0 && a.transformReference.Exists(),
            (p, a) => p.Create(a, p.Rotate(a, a.objectReferences))),
        [ActionType.DestroyObject] = new((p, a) => p.host.CanDestroy && HasObject(a), (p, a) => p.Destroy(a)),
        [ActionType.Bounce] = new((p, _) => p.host.CanMove, (p, a) => p.Bounce(a)),
        [ActionType.Move] = new((p, _) => p.host.CanMove, (p, a) => p.Move(a)),
        [ActionType.Flip] = new((p, _) => p.host.CanMove, (p, a) => p.Flip(a)),
        [ActionType.ActionEvent] = new((_, _) => true, (_, a) => a.actionEvent.ForEach(callback => callback.Invoke())),
    };

    /// <summary>
    /// Delays run side by side and don't add up: with delays of 0.5 and 0.2, the second action
    /// happens first, 0.2 after the tap.
    /// </summary>
    public void Play(List<ActionData> actions)
    {
        foreach (var action in actions)
        {
            // The condition is evaluated here, before the delay, and isn't asked again when the
            // action runs.
            if (Kinds.TryGetValue(action.type, out var kind) && kind.IsPossible(this, action))
            {
                // All pending actions of a host share its object's id as their tag, so killing
                // that tag drops them together.
                host.Stage.Tweens.Delay(action.delay, host.Object.Id, () => kind.Run(this, action));
            }
        }
    }

    /// <summary>
    /// With Self as the target the host's own object is meant, so an empty reference doesn't
    /// matter.
    /// </summary>
    private static bool HasObject(ActionData action) => action.targetType == TargetType.Self || action.objectReference.Exists();

    /// <summary>
    /// The same rule for effects that need a spot: only a target other than Self needs a transform.
    /// </summary>
    private static bool HasPlace(ActionData action) => action.targetType == TargetType.Self || action.transformReference.Exists();

    /// <summary>
    /// Switching needs at least one name to choose from, besides the animator itself.
    /// </summary>
    private static bool HasStates(ActionData action) => action.animatorReference.Exists() && action.stringValues.Length > 0;

    /// <summary>
    /// The reference is read for Custom only, and is taken to be set; HasObject tests that at the
    /// tap for DestroyObject.
    /// </summary>
    private SceneObject ObjectOf(ActionData action) => action.targetType == TargetType.Custom ? action.objectReference! : host.Object;

    /// <summary>The next entry of a list that is gone through; none at its rest.</summary>
    private int? Step(ActionData action, int count) => action.Round.Step(action, count, host.Stage.Random);

    /// <summary>
    /// Needs a list with at least one entry, which the conditions in the table ensure. Unlike Step
    /// it has no rest: an entry comes back each time.
    /// </summary>
    private T Rotate<T>(ActionData action, T[] list) => list[action.Round.Rotate(action, list.Length, host.Stage.Random)];
}

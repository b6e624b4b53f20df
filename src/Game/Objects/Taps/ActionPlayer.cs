using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// Plays the actions of an object, each after its own delay from the tap. An action is skipped if it isn't possible at the tap or when it
/// is due. All others go on, even if something takes the object meanwhile.
/// </summary>
/// <param name="part">What the actions move: the object itself, or the part of it that was tapped.</param>
public sealed partial class ActionPlayer(SoundingObject owner, SceneObject part)
{
    /// <summary>The owner, if it can be picked up. What it is doing then limits its actions; furniture can always move.</summary>
    private readonly DraggableObject? draggable = owner as DraggableObject;

    public void Play(List<ActionData> actions)
    {
        foreach (var action in actions)
        {
            if (IsPossible(action))
            {
                owner.Stage.Tweens.Delay(action.delay, owner.Acting, () => Run(action));
            }
        }
    }

    private bool IsPossible(ActionData action) => action.Missing is null && action.type switch
    {
        ActionType.SetPosition or ActionType.SwitchPosition or ActionType.Bounce or ActionType.Move or ActionType.Flip =>
            draggable is null or { IsEnableMovementCommand: true },
        ActionType.DestroyObject => draggable is null or { IsEnableDestroyCommand: true },
        _ => true,
    };

    private void Run(ActionData action)
    {
        if (!IsPossible(action))
        {
            return; // something may have taken the object since the tap
        }
        switch (action.type)
        {
            case ActionType.SetActivateObject: SetActivateObject(action); break;
            case ActionType.SwitchActivateObject: SwitchActivateObject(action); break;
            case ActionType.SetSpriteColor: SetSpriteColor(action); break;
            case ActionType.SwitchSpriteColor: SwitchSpriteColor(action); break;
            case ActionType.SetSpriteImage: SetSpriteImage(action); break;
            case ActionType.SwitchSpriteImage: SwitchSpriteImage(action); break;
            case ActionType.SetPosition: SetPosition(action); break;
            case ActionType.SwitchPosition: SwitchPosition(action); break;
            case ActionType.SetAnimatorBool: SetAnimatorBool(action); break;
            case ActionType.SwitchAnimatorBool: SwitchAnimatorBool(action); break;
            case ActionType.PlayAnimation: PlayAnimation(action); break;
            case ActionType.SwitchAnimation: SwitchAnimation(action); break;
            case ActionType.PlayShotEffect: PlayShotEffect(action, action.effectReference); break;
            case ActionType.PlayMultiShotEffect: PlayShotEffect(action, NextEntry(action, action.effectReferences)); break;
            case ActionType.PlayEffect: PlayEffect(action); break;
            case ActionType.StopEffect: owner.StopEffect(action.effectReference, clear: false); break;
            case ActionType.SwitchEffect: SwitchEffect(action); break;
            case ActionType.PlayShotSound: GameManager.PlayShotSound(action.soundReference); break;
            case ActionType.PlayMultiShotSound: GameManager.PlayShotSound(NextEntry(action, action.soundReferences)); break;
            case ActionType.PlaySound: PlaySound(action); break;
            case ActionType.StopSound: owner.AudioSource.Stop(); break;
            case ActionType.SwitchSound: SwitchSound(action); break;
            case ActionType.CreateObject: Create(action, action.objectReference); break;
            case ActionType.CreateMultiObject: Create(action, NextEntry(action, action.objectReferences)); break;
            case ActionType.DestroyObject: Destroy(action); break;
            case ActionType.Bounce: Bounce(action); break;
            case ActionType.Move: Move(action); break;
            case ActionType.Flip: Flip(action); break;
            case ActionType.ActionEvent: action.actionEvent.ForEach(callback => callback.Invoke()); break;
        }
    }

    private SceneObject ObjectOf(ActionData action) => action.targetType == TargetType.Custom ? action.objectReference! : part;

    /// <summary>The next index of a list, or null for the empty step at its end.</summary>
    private int? NextIndexOrNull(ActionData action, int count) => action.Cursor.NextOrNull(action, count, owner.Stage.Random);

    /// <summary>The next entry of a list that has no empty step at its end.</summary>
    private T NextEntry<T>(ActionData action, T[] list) => list[action.Cursor.Next(action, list.Length, owner.Stage.Random)];
}

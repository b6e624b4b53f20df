/*
 * Carries out the actions that play effects and sounds, and that create or destroy objects. The
 * switching actions first stop what is running and then ask NextIndexOrNull for the entry to
 * start, where null means that nothing follows. References marked as present with an exclamation
 * mark rely on ActionData.Missing having found nothing.
 */
using Marigold.Engine;

namespace Marigold.Game;

// Actions that play effects and sounds, and that create and destroy objects.
public sealed partial class ActionPlayer
{
    private void PlayShotEffect(ActionData action, ParticleEffect? effect)
    {
        var target = action.targetType == TargetType.Custom ? action.transformReference : part;
        if (target.Exists())
        {
            owner.PlayShotEffect(effect, target.Position);
        }
    }

    private void PlayEffect(ActionData action)
    {
        var effect = action.effectReference!;
        // A toggling action stops an effect that is running and starts one that isn't; its looping
        // is switched off along with it.
        bool isStopping = action.boolValue3 && effect.IsPlaying;
        effect.loop = !isStopping && action.boolValue;
        if (isStopping)
        {
            owner.StopEffect(effect, clear: false);
        }
        else
        {
            owner.PlayEffect(effect, action.boolValue);
        }
    }

    private void SwitchEffect(ActionData action)
    {
        foreach (var listed in action.effectReferences)
        {
            owner.StopEffect(listed, clear: false);
        }
        if (NextIndexOrNull(action, action.effectReferences.Length) is { } entry)
        {
            action.effectReferences[entry]?.Play();
        }
    }

    private void PlaySound(ActionData action)
    {
        var source = owner.AudioSource;
        // Must be read before Stop, or a toggling action would find silence and start the sound
        // again.
        bool isStopping = action.boolValue3 && source.IsPlaying;
        source.Stop();
        if (!isStopping)
        {
            source.loop = action.boolValue;
            source.clip = action.soundReference;
            source.Play();
        }
    }

    private void SwitchSound(ActionData action)
    {
        owner.AudioSource.Stop();
        if (NextIndexOrNull(action, action.soundReferences.Length) is { } entry && action.soundReferences[entry] is { } sound)
        {
            owner.AudioSource.clip = sound;
            owner.AudioSource.Play();
        }
    }

    private void Create(ActionData action, SceneObject? template)
    {
        // The area supplies the parent of the copy, so outside an area nothing is made.
        if (owner.GetAreaParent() is { } area && template.Exists() && action.transformReference.Exists())
        {
            var made = owner.Stage.SpawnFromPool(template, area.DraggableObjectParent, action.transformReference.Position, template.Turn);
            made.Get<DraggableObject>()?.ReturnToArea();
        }
    }

    private void Destroy(ActionData action)
    {
        var target = ObjectOf(action);
        // Moves and bounces are tweens under the part's Id, and would go on writing to a destroyed
        // object. Pending actions carry the owner's tag, so they are cancelled only when the part
        // itself goes.
        owner.Stage.Tweens.Kill(target.Id);
        if (target == part)
        {
            owner.Stage.Tweens.Kill(owner.Acting);
        }
        target.Destroy();
    }
}

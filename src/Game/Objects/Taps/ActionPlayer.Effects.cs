using Marigold.Engine;

namespace Marigold.Game;

// Actions that play effects and sounds, and that create and destroy objects.
public sealed partial class ActionPlayer
{
    private void PlayShotEffect(ActionData action, ParticleEffect? effect)
    {
        var target = action.targetType == TargetType.Custom ? action.transformReference : host.Object;
        if (effect.Exists() && target.Exists())
        {
            host.Stage.SpawnFromPool(effect, host.Area?.EffectParent, target.Position, effect.Object.Turn);
        }
    }

    /// <summary>Stops an effect, so that it doesn't start again when the area is shown again.</summary>
    private static void Stop(ParticleEffect? effect)
    {
        effect?.playWhenShown = false;
        effect?.Stop();
    }

    private static void PlayEffect(ActionData action)
    {
        var effect = action.effectReference!;
        bool isStopping = action.boolValue3 && effect.IsPlaying;
        effect.loop = !isStopping && action.boolValue;
        if (isStopping)
        {
            Stop(effect);
        }
        else
        {
            effect.playWhenShown = action.boolValue;
            effect.Play();
        }
    }

    private void SwitchEffect(ActionData action)
    {
        foreach (var listed in action.effectReferences)
        {
            Stop(listed);
        }
        if (NextIndexOrNull(action, action.effectReferences.Length) is { } entry)
        {
            action.effectReferences[entry]?.Play();
        }
    }

    private void PlaySound(ActionData action)
    {
        var source = host.AudioSource;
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
        host.AudioSource.Stop();
        if (NextIndexOrNull(action, action.soundReferences.Length) is { } entry && action.soundReferences[entry] is { } sound)
        {
            host.AudioSource.clip = sound;
            host.AudioSource.Play();
        }
    }

    private void Create(ActionData action, SceneObject? template)
    {
        if (host.Area is { } area && template.Exists() && action.transformReference.Exists())
        {
            var made = host.Stage.SpawnFromPool(template, area.DraggableObjectParent, action.transformReference.Position, template.Turn);
            made.Get<DraggableObject>()?.ReturnToArea();
        }
    }

    private void Destroy(ActionData action)
    {
        var target = ObjectOf(action);
        host.Stage.Tweens.Kill(target.Id);
        if (target == host.Object)
        {
            host.Stage.Tweens.Kill(host.Acting);
        }
        target.Destroy();
    }
}

using Marigold.Engine;

namespace Marigold.Game;

public sealed partial class MagicAltar
{
    /// <summary>What one marble does. All of it ends when the marble is taken away, but not the night that it brought.</summary>
    public sealed class ActionData
    {
        /// <summary>The screen goes there first: 0 is the area's left end, 1 its right.</summary>
        public bool scrollArea;
        public float targetAreaSection;
        public float scrollDuration = 0.5f;

        /// <summary>It becomes darker by so much.</summary>
        public bool removeAreaLight;
        public float lightIntensity = 0.1f;

        public bool setTimeCycle;
        public DayNightCycle targetTimeCycle;

        /// <summary>Moves something, until it does what it did before.</summary>
        public Animator? targetAnimator;
        public string startAnimationState = "idle";
        public string endAnimationState = "idle";

        /// <summary>Is there meanwhile.</summary>
        public SceneObject? targetObject;
        public float activateObjectDelay;

        /// <summary>Who comes, and where his feet are then.</summary>
        public Summoning summoning = new();
        public SceneObject? summonPoint;
        public float summonAnimalDelay;

        public ParticleEffect? altarLoopEffect;
        public ParticleEffect? actionLoopEffect;
        public Sound? actionLoopSound;
        public ParticleEffect? actionEffect;
        public Sound? actionShotSound;

        private bool isRunning;

        /// <summary>What the area has, unless this takes it away.</summary>
        internal LightShare Light { get; } = new();

        /// <summary>Seconds until all of it has begun.</summary>
        internal float Delay => MathF.Max(activateObjectDelay, summonAnimalDelay);

        internal void Start(MagicAltar altar)
        {
            isRunning = true;
            Light.Set(false);
            if (setTimeCycle)
            {
                GameManager.SwitchTimeCycle(targetTimeCycle, playAnimate: true);
            }
            targetAnimator?.Play(startAnimationState);
            Later(altar, activateObjectDelay, () => targetObject?.SetActive(true));
            if (summonPoint is not null)
            {
                Later(altar, summonAnimalDelay, () => summoning.Call(altar, summonPoint.Position, playAnimate: true));
            }
            altar.PlayEffect(altarLoopEffect, loop: true);
            altar.PlayEffect(actionLoopEffect, loop: true);
            altar.PlaySound(actionLoopSound, loop: true);
            altar.PlayEffect(actionEffect, loop: false);
            altar.PlayShotSound(actionShotSound);
        }

        internal void Stop(MagicAltar altar)
        {
            if (!isRunning)
            {
                return;
            }
            isRunning = false;
            Light.Set(removeAreaLight);
            targetAnimator?.Play(endAnimationState);
            targetObject?.SetActive(false);
            summoning.Dismiss(playAnimate: true);
            altar.StopEffect(altarLoopEffect, clear: false);
            altar.StopEffect(actionLoopEffect, clear: false);
            altar.StopSound();
        }

        private static void Later(MagicAltar altar, float delay, Action begin) => altar.Stage.Tweens.Delay(delay, altar.DelayedCall, () =>
        {
            if (altar.IsWanted)
            {
                begin();
            }
        });
    }
}

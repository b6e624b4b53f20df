using Marigold.Engine;

namespace Marigold.Game;

public sealed partial class MagicAltar
{
    /// <summary>What one marble does. Everything but the time of day is undone when the marble is taken away.</summary>
    public sealed class ActionData
    {
        /// <summary>Whether the screen scrolls to a place in the area first: 0 is the left end, 1 the right end.</summary>
        public bool scrollArea;
        public float targetAreaSection;
        public float scrollDuration = 0.5f;

        /// <summary>Whether the area becomes darker, and by how much.</summary>
        public bool removeAreaLight;
        public float lightIntensity = 0.1f;

        public bool setTimeCycle;
        public DayNightCycle targetTimeCycle;

        /// <summary>Plays one animation while the marble is there, and another one when it is taken away.</summary>
        public Animator? targetAnimator;
        public string startAnimationState = "idle";
        public string endAnimationState = "idle";

        /// <summary>Visible while the marble is there.</summary>
        public SceneObject? targetObject;
        public float activateObjectDelay;

        /// <summary>The guest who appears, and the point for their feet.</summary>
        public Summoning summoning = new();
        public SceneObject? summonPoint;
        public float summonAnimalDelay;

        public ParticleEffect? altarLoopEffect;
        public ParticleEffect? actionLoopEffect;
        public Sound? actionLoopSound;
        public ParticleEffect? actionEffect;
        public Sound? actionShotSound;

        private bool isRunning;

        /// <summary>The light that the area loses while the action runs.</summary>
        internal LightContribution Light { get; } = new();

        /// <summary>Seconds until everything has started.</summary>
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
            StartAfter(altar, activateObjectDelay, () => targetObject?.SetActive(true));
            if (summonPoint is not null)
            {
                StartAfter(altar, summonAnimalDelay, () => summoning.Summon(altar, summonPoint.Position, playAnimate: true));
            }
            altar.PlayEffect(altarLoopEffect, loop: true);
            altar.SetLoop(actionLoopEffect, actionLoopSound, isOn: true);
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
            altar.SetLoop(actionLoopEffect, actionLoopSound, isOn: false);
        }

        private static void StartAfter(MagicAltar altar, float delay, Action begin) => altar.Stage.Tweens.Delay(delay, altar.DelayedCall, () =>
        {
            if (altar.IsUpToDate)
            {
                begin();
            }
        });
    }
}

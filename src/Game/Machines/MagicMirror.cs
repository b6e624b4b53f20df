using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A mirror in which a figure appears for a while when it is touched. Characters nearby react to it.</summary>
public sealed class MagicMirror : FixedObject
{
    [Required] public TouchItem uiItem = null!;
    public ParticleEffect? tapEffect;
    public Sound? tapShotSound;
    public float actionDelay = 1;
    public float actionRadius = 250;

    /// <summary>Each touch picks one at random.</summary>
    [Required] public List<ActionData> actions = [];

    private readonly TimedAct acting = new();

    protected override void OnObjectAwake() => WhileEnabled(uiItem.Pressed, Tap);

    private void Tap()
    {
        var action = Stage.Random.Pick(actions);
        if (acting.Begin(this, actionDelay, () => Show(action), MathF.Max(action.duration, action.triggerEmotionDelay)))
        {
            PlayEffect(tapEffect, loop: false);
            PlayShotSound(tapShotSound);
        }
    }

    private void Show(ActionData action)
    {
        action.actionObject?.SetActive(true);
        PlayEffect(action.actionEffect, loop: false);
        PlayShotSound(action.actionShotSound);
        Stage.Tweens.Delay(action.triggerEmotionDelay, DelayedCall, () =>
            Neighbours.ShowEmotion(Object, actionRadius, action.emotion, action.playAnimateEmotion));
        Stage.Tweens.Delay(action.duration, DelayedCall, () => action.actionObject?.SetActive(false));
    }

    public sealed class ActionData
    {
        /// <summary>The figure in the mirror.</summary>
        public SceneObject? actionObject;
        public ParticleEffect? actionEffect;
        public Sound? actionShotSound;

        /// <summary>Seconds until the figure disappears, and until the characters nearby react.</summary>
        public float duration;
        public float triggerEmotionDelay;

        public Emotion emotion;
        public bool playAnimateEmotion;
    }
}

using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Somebody else looks out of it for a while, and whoever stands near feels the same.</summary>
public sealed class MagicMirror : FixedObject
{
    [Required] public TouchItem uiItem = null!;
    public ParticleEffect? tapEffect;
    public Sound? tapShotSound;
    public float actionDelay = 1;
    public float actionRadius = 250;

    /// <summary>Chance chooses one at each touch.</summary>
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
            Neighbours.Move(Object, actionRadius, action.emotion, action.playAnimateEmotion));
        Stage.Tweens.Delay(action.duration, DelayedCall, () => action.actionObject?.SetActive(false));
    }

    public sealed class ActionData
    {
        /// <summary>Who looks out.</summary>
        public SceneObject? actionObject;
        public ParticleEffect? actionEffect;
        public Sound? actionShotSound;

        /// <summary>Seconds until he is gone, and until the others feel like him.</summary>
        public float duration;
        public float triggerEmotionDelay;

        public Emotion emotion;
        public bool playAnimateEmotion;
    }
}

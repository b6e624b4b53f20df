using Marigold.Engine;

namespace Marigold.Game;

/// <summary>When this door opens, those behind it show what they think of that.</summary>
public sealed class EmotionDoor : FixedObject
{
    [Required] public Door door = null!;

    /// <summary>The places of those who are surprised.</summary>
    [Required] public List<GuestSpot?> spots = [];

    /// <summary>In percent.</summary>
    public float triggerChance = 50;

    /// <summary>Seconds from the opening to the feeling, and from there until it can be felt again.</summary>
    public float triggerEmotionDelay;
    public float triggerEmotionCooldown;
    public Emotion emotion;
    public bool playAnimateEmotion;

    private readonly TimedAct feeling = new();

    protected override void OnObjectAwake() => door.OnSetDoorState.Add((isOn, playAnimate) =>
    {
        if (isOn && playAnimate && Stage.Random.Happens(triggerChance))
        {
            feeling.Begin(this, triggerEmotionDelay, Feel, triggerEmotionCooldown);
        }
    });

    private void Feel()
    {
        var surprised = spots.SelectMany(spot => spot?.ChildObjects ?? []).OfType<Resident>().ToList();
        surprised.ForEach(who => who.EmotionDisplay(emotion, playAnimateEmotion));
        if (surprised.Count == 0)
        {
            feeling.Stop(); // nobody has to recover from it
        }
    }
}

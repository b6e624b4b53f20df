using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Makes the characters behind a door react when it opens.</summary>
public sealed class EmotionDoor : FixedObject
{
    [Required] public Door door = null!;

    /// <summary>The spots whose guests react.</summary>
    [Required] public List<GuestSpot?> spots = [];

    /// <summary>In percent.</summary>
    public float triggerChance = 50;

    /// <summary>Seconds from the opening until the reaction, and from then until the next one is possible.</summary>
    public float triggerEmotionDelay;
    public float triggerEmotionCooldown;
    public Emotion emotion;
    public bool playAnimateEmotion;

    private readonly TimedAct reaction = new();

    protected override void OnObjectAwake() => door.OnSetDoorState.Add((isOn, playAnimate) =>
    {
        if (isOn && playAnimate && Stage.Random.Happens(triggerChance))
        {
            reaction.Begin(this, triggerEmotionDelay, React, triggerEmotionCooldown);
        }
    });

    private void React()
    {
        var guests = spots.SelectMany(spot => spot?.ChildObjects ?? []).OfType<Resident>().ToList();
        guests.ForEach(guest => guest.EmotionDisplay(emotion, playAnimateEmotion));
        if (guests.Count == 0)
        {
            reaction.Stop(); // no cooldown if nobody was there
        }
    }
}

/*
 * Each press starts a timer whose callback, Cheer, shows the emotion to the characters within the
 * radius. Effect and sound play at once, but only if the timer accepted the press.
 */
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Makes the characters around it happy, a moment after it was touched.</summary>
public sealed class HappyMirror : Furniture
{
    public ParticleEffect? tapEffect;
    public Sound? tapShotSound;
    public float happyDelay = 1;
    /// <summary>
    /// Goes to the timer, not to ShowEmotion, so it doesn't set how long characters look happy.
    /// </summary>
    public float happyDurtaion = 5;
    public float happyRadius = 150;

    private readonly TimedAct cheering = new();

    public void Tap(bool playAnimate)
    {
        if (cheering.Begin(this, happyDelay, Cheer, happyDurtaion) && playAnimate)
        {
            PlayEffect(tapEffect, loop: false);
            PlayShotSound(tapShotSound);
        }
    }

    protected override void OnObjectAwake() => WhileEnabled(uiItem.Pressed, () => Tap(playAnimate: true));

    private void Cheer() => Neighbours.ShowEmotion(Object, happyRadius, Emotion.Happy);
}

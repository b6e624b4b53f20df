// Stands in until the effects and the movement are merged: delete the class that has arrived.
namespace Marigold.Engine;
public sealed class ParticleEffect : Drawable { public bool Loop { get; set; } public bool PlayWhenShown { get; set; } public bool IsPlaying => false; public Event<ParticleEffect> Finished { get; } = new(); public void Play() { } public void Stop(bool clear = false) { } internal override void Draw(in DrawingPass pass) { } }

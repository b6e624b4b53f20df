using Marigold.Engine;

namespace Marigold.Game;

// How it answers a tap: with its voice, with a movement of its own temper, and with what its kind leaves behind.
public partial class Animal
{
    /// <summary>It uses one of them at a time.</summary>
    public List<Sound> voice = [];

    /// <summary>What flies about then: hearts, feathers, smoke.</summary>
    public ParticleEffect? sheds;

    protected override void OnObjectClick()
    {
        if (State == ObjectState.Sleep)
        {
            WakeUp();
            EmotionDisplay(Emotion.Frightened, true);
        }
        else
        {
            Answer();
            if (Mind.CurrentWant == Want.Excrete)
            {
                Mind.HandleClick();
            }
            else if (Mind.IsOpen && Mind.CurrentWant == Want.None)
            {
                Produce(AnimalProduceEvent.OnClick, true);
            }
        }
        base.OnObjectClick();
    }

    private void Answer()
    {
        if (voice.Count > 0)
        {
            PlayShotSound(Stage.Random.Pick(voice));
        }
        PlayShotEffect(sheds);
        anim.Play("tapped");
        faceAnim?.Play("call");
    }
}

namespace Marigold.Game;

// A tap wakes a sleeping animal, and may make an awake one produce something.
public partial class Animal
{
    protected override void OnObjectClick()
    {
        if (State == ObjectState.Sleep)
        {
            WakeUp();
            EmotionDisplay(Emotion.Frightened, true);
        }
        else if (PlaysTapActions)
        {
            RespondToTap();
            if (Mind.CurrentWant == Want.Excrete)
            {
                Mind.HandleClick();
            }
            else if (IsAwake && Mind.CurrentWant == Want.None)
            {
                Produce(AnimalProduceEvent.OnClick, true);
            }
        }
        base.OnObjectClick();
    }
}

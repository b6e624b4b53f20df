namespace Marigold.Game;

// What a tap does: it wakes whoever sleeps, and from the others something may come out.
public partial class Animal
{
    protected override void OnObjectClick()
    {
        if (State == ObjectState.Sleep)
        {
            WakeUp();
            EmotionDisplay(Emotion.Frightened, true);
        }
        else if (IsPlayful)
        {
            Answer();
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

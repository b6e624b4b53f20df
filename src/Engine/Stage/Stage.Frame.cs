namespace Marigold.Engine;

// The order of events in a frame. The whole game relies on it.
public sealed partial class Stage
{
    private readonly List<Component> starting = [];
    private readonly ComponentList updating = new(mark: 1);
    private readonly ComponentList stepping = new(mark: 2);
    private readonly ComponentList applicationListeners = new(mark: 4);
    private readonly List<Instance> tearDownQueue = [];

    /// <summary>Advances the game by one frame, a thirtieth of a second.</summary>
    public void Advance()
    {
        Clock.NextFrame();
        Tweens.BeginFrame();
        Scenes.Advance();
        Fingers.Press();
        while (Clock.TryNextStep())
        {
            stepping.Send(Message.Step);
            Physics.Step(FrameClock.StepTime);
            Routines.ContinueAt(Wait.Kind.Step, Clock.Now);
        }
        Fingers.Release();
        StartNewComponents();
        updating.Send(Message.Update);
        Routines.ContinueAt(Wait.Kind.Frame, Clock.Now);
        Invocations.Advance(Clock.Now);
        Tweens.Advance(FrameClock.FrameTime);
        Routines.ContinueAt(Wait.Kind.EndOfFrame, Clock.Now);
        TearDown();
        Fingers.Drag();
    }

    /// <summary>Tells the game that the window gained or lost the focus.</summary>
    public void Focus(bool hasFocus) => applicationListeners.Send(hasFocus ? Message.FocusGained : Message.FocusLost);

    /// <summary>Tells the game that the window was minimised or restored.</summary>
    public void Pause(bool isPaused) => applicationListeners.Send(isPaused ? Message.Paused : Message.Resumed);

    /// <summary>Tells the game that it is about to end, while all objects still exist.</summary>
    public void Quit() => applicationListeners.Send(Message.Quitting);

    /// <summary>Tears down all destroyed objects and components. Called at the end of every frame.</summary>
    public void TearDown()
    {
        for (int i = 0; i < tearDownQueue.Count; i++)
        {
            if (tearDownQueue[i] is SceneObject root)
            {
                Activation.TearDown(root);
                roots.Remove(root);
            }
            else if (tearDownQueue[i] is Component component)
            {
                component.End();
                component.Object.Remove(component);
            }
        }
        tearDownQueue.Clear();
    }

    /// <summary>Adds a component that was just enabled or started to the lists for the messages that it handles.</summary>
    internal void Schedule(Component component, bool isStarted)
    {
        if (component.Kind.HandlesApplication)
        {
            applicationListeners.Add(component);
        }
        if (!isStarted)
        {
            starting.Add(component);
            return;
        }
        if (component.Kind.HandlesUpdate)
        {
            updating.Add(component);
        }
        if (component.Kind.HandlesStep)
        {
            stepping.Add(component);
        }
    }

    internal void QueueTearDown(Instance instance) => tearDownQueue.Add(instance);

    private void StartNewComponents()
    {
        // Starting a component may enable others, which start in this frame, too.
        for (int i = 0; i < starting.Count; i++)
        {
            starting[i].StartIfDue();
        }
        starting.Clear();
    }
}

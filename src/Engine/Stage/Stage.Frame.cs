namespace Marigold.Engine;

// The order of a frame. Everything else in the game relies on it.
public sealed partial class Stage
{
    private readonly List<Component> starting = [];
    private readonly ComponentList updating = new(mark: 1);
    private readonly ComponentList stepping = new(mark: 2);
    private readonly ComponentList listening = new(mark: 4);
    private readonly List<Instance> doomed = [];

    /// <summary>Plays one frame of a thirtieth of a second.</summary>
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
            Routines.Reach(Wait.Kind.Step, Clock.Now);
        }
        Fingers.Release();
        StartNewcomers();
        updating.Send(Message.Update);
        Routines.Reach(Wait.Kind.Frame, Clock.Now);
        Invocations.Advance(Clock.Now);
        Tweens.Advance(FrameClock.FrameTime);
        Routines.Reach(Wait.Kind.EndOfFrame, Clock.Now);
        TearDown();
        Fingers.Drag();
    }

    /// <summary>The window came to the front, or went behind others.</summary>
    public void Focus(bool hasFocus) => listening.Send(hasFocus ? Message.FocusGained : Message.FocusLost);

    /// <summary>The window was put away, or brought back.</summary>
    public void Pause(bool isPaused) => listening.Send(isPaused ? Message.Paused : Message.Resumed);

    /// <summary>The game ends: everybody hears of it while everything is still there.</summary>
    public void Quit() => listening.Send(Message.Quitting);

    /// <summary>Takes apart what was destroyed; every frame does so at its end.</summary>
    public void TearDown()
    {
        for (int i = 0; i < doomed.Count; i++)
        {
            if (doomed[i] is SceneObject root)
            {
                Activation.TearDown(root);
                roots.Remove(root);
            }
            else if (doomed[i] is Component component)
            {
                component.End();
                component.Object.Remove(component);
            }
        }
        doomed.Clear();
    }

    /// <summary>Enters a component that was just enabled, or just started, where it wants to be told things.</summary>
    internal void Schedule(Component component, bool isStarted)
    {
        if (component.Kind.HearsApplication)
        {
            listening.Add(component);
        }
        if (!isStarted)
        {
            starting.Add(component);
            return;
        }
        if (component.Kind.Updates)
        {
            updating.Add(component);
        }
        if (component.Kind.Steps)
        {
            stepping.Add(component);
        }
    }

    internal void Doom(Instance instance) => doomed.Add(instance);

    private void StartNewcomers()
    {
        // Starting may bring in others, which start in this frame, too.
        for (int i = 0; i < starting.Count; i++)
        {
            starting[i].StartIfDue();
        }
        starting.Clear();
    }
}

using System.Numerics;

namespace Marigold.Engine;

/// <summary>
/// A part of a scene object that gives it a look or a behaviour. Content sets its public fields. It wakes once, when its object is first
/// active, and is then enabled and disabled together with its object.
/// </summary>
public abstract partial class Component : Instance
{
    private bool isAwake;
    private bool isStarted;

    protected Component()
    {
        Kind = ComponentKind.Of(GetType());
    }

    public SceneObject Object { get; private set; } = null!;

    public Stage Stage => Object.Stage!;

    /// <summary>Whether it is awake, on an active object, and not switched off.</summary>
    public bool IsEnabled { get; private set; }

    public Vector3 Position
    {
        get => Object.Position;
        set => Object.Position = value;
    }

    public Vector3 LocalPosition
    {
        get => Object.LocalPosition;
        set => Object.LocalPosition = value;
    }

    internal ComponentKind Kind { get; }

    /// <summary>The marks of the <see cref="ComponentList"/>s that contain it.</summary>
    internal int ListMarks { get; set; }

    /// <summary>Only a <see cref="SwitchableComponent"/> can be switched off separately from its object.</summary>
    private protected virtual bool IsSwitchedOn => true;

    /// <summary>Removes the component from its object at the end of the frame.</summary>
    public void Destroy()
    {
        if (!IsDestroyed)
        {
            IsDestroyed = true;
            Object.Stage?.QueueTearDown(this);
        }
    }

    /// <summary>Called once, before everything else. All components that become active together wake before any is enabled.</summary>
    protected internal virtual void OnAwake()
    {
    }

    protected internal virtual void OnEnable()
    {
    }

    /// <summary>Called once, before the first update.</summary>
    protected internal virtual void OnStart()
    {
    }

    /// <summary>Called every frame.</summary>
    protected internal virtual void OnUpdate()
    {
    }

    /// <summary>Called every physics step, before the bodies move.</summary>
    protected internal virtual void OnStep()
    {
    }

    protected internal virtual void OnDisable()
    {
    }

    /// <summary>Called when the component is torn down, if it has ever been awake.</summary>
    protected internal virtual void OnDestroy()
    {
    }

    /// <summary>Called when the object, or one above it, has been given another parent.</summary>
    protected internal virtual void OnParentChanged()
    {
    }

    /// <summary>Called when another collider begins to overlap one on this object; <see cref="OnTriggerExit"/> when it stops.</summary>
    protected internal virtual void OnTriggerEnter(Collider other)
    {
    }

    protected internal virtual void OnTriggerExit(Collider other)
    {
    }

    /// <summary>Called when a sprite on this object comes into view; <see cref="OnInvisible"/> when it leaves the view.</summary>
    protected internal virtual void OnVisible()
    {
    }

    protected internal virtual void OnInvisible()
    {
    }

    protected internal virtual void OnFocus(bool hasFocus)
    {
    }

    protected internal virtual void OnPause(bool isPaused)
    {
    }

    protected internal virtual void OnQuit()
    {
    }

    internal void Join(SceneObject owner)
    {
        if (Object is not null)
        {
            throw new InvalidOperationException($"{GetType().Name} already belongs to {Object}");
        }
        Object = owner;
    }

    internal void WakeIfDue()
    {
        if (!isAwake && Object.IsActive && !IsDestroyed)
        {
            isAwake = true;
            Send(Message.Awake);
        }
    }

    internal void RefreshEnabled()
    {
        if (hasRoutines && !Object.IsActive)
        {
            StopRoutines();
        }
        bool due = isAwake && Object.IsActive && IsSwitchedOn && !IsDestroyed;
        if (due == IsEnabled)
        {
            return;
        }
        IsEnabled = due;
        if (due)
        {
            Send(Message.Enable);
            if (IsEnabled)
            {
                Stage.Schedule(this, isStarted);
            }
        }
        else
        {
            Send(Message.Disable);
        }
    }

    internal void StartIfDue()
    {
        if (isStarted || !IsEnabled)
        {
            return;
        }
        isStarted = true;
        Send(Message.Start);
        if (IsEnabled)
        {
            Stage.Schedule(this, true);
        }
    }

    internal void End()
    {
        IsDestroyed = true;
        RefreshEnabled();
        if (isAwake)
        {
            isAwake = false;
            Send(Message.Destroy);
        }
        CancelAll();
    }

    /// <summary>Sends a message to the component. An exception is logged, and the game goes on.</summary>
    internal void Send(Message message)
    {
        try
        {
            Receive(message);
        }
        catch (Exception exception)
        {
            Log.Error(this, message.ToString(), exception);
        }
    }

    private void Receive(Message message)
    {
        switch (message)
        {
            case Message.Awake: OnAwake(); break;
            case Message.Enable: Subscribe(); OnEnable(); break;
            case Message.Start: OnStart(); break;
            case Message.Update: OnUpdate(); break;
            case Message.Step: OnStep(); break;
            case Message.Disable: Unsubscribe(); OnDisable(); break;
            case Message.Destroy: OnDestroy(); break;
            case Message.ParentChanged: OnParentChanged(); break;
            case Message.Visible: OnVisible(); break;
            case Message.Invisible: OnInvisible(); break;
            case Message.FocusGained: OnFocus(true); break;
            case Message.FocusLost: OnFocus(false); break;
            case Message.Paused: OnPause(true); break;
            case Message.Resumed: OnPause(false); break;
            case Message.Quitting: OnQuit(); break;
        }
    }
}

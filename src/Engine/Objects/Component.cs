using System.Numerics;

namespace Marigold.Engine;

/// <summary>
/// What makes a scene object something: a picture, a body, a chair, a person. Its public fields are written by content. It wakes
/// once, when its object is first active; then it is enabled and disabled together with its object.
/// </summary>
public abstract partial class Component : Instance
{
    private bool isAwake;
    private bool isStarted;

    protected Component()
    {
        Kind = ComponentKind.Of(GetType());
    }

    /// <summary>The object that it belongs to.</summary>
    public SceneObject Object { get; private set; } = null!;

    public Stage Stage => Object.Stage!;

    /// <summary>Awake, on an active object, and not switched off.</summary>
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

    /// <summary>The marks of the lists in which it stands.</summary>
    internal int Marks { get; set; }

    /// <summary>Some components can be switched off by themselves; all others follow their object.</summary>
    private protected virtual bool IsSwitchedOn => true;

    /// <summary>Takes the component off its object; the object stays.</summary>
    public void Destroy()
    {
        if (!IsDestroyed)
        {
            IsDestroyed = true;
            Object.Stage?.Doom(this);
        }
    }

    /// <summary>Once, before anything else; everything that becomes active together wakes first.</summary>
    protected internal virtual void OnAwake()
    {
    }

    protected internal virtual void OnEnable()
    {
    }

    /// <summary>Once, before the first update.</summary>
    protected internal virtual void OnStart()
    {
    }

    /// <summary>Every frame.</summary>
    protected internal virtual void OnUpdate()
    {
    }

    /// <summary>Every physics step, before things move.</summary>
    protected internal virtual void OnStep()
    {
    }

    protected internal virtual void OnDisable()
    {
    }

    /// <summary>At the end of a component that has been awake.</summary>
    protected internal virtual void OnDestroy()
    {
    }

    /// <summary>The object, or one above it, has got another parent.</summary>
    protected internal virtual void OnParentChanged()
    {
    }

    /// <summary>Another collider met the one on this object, or left it.</summary>
    protected internal virtual void OnTriggerEnter(Collider other)
    {
    }

    protected internal virtual void OnTriggerExit(Collider other)
    {
    }

    /// <summary>A picture of this object came into the camera's view, or went out of it.</summary>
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
            JoinEvents();
            Send(Message.Enable);
            if (IsEnabled)
            {
                Stage.Schedule(this, isStarted);
            }
        }
        else
        {
            LeaveEvents();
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
        EndLater();
    }

    /// <summary>Tells the component something. A fault in it is logged and ends there: the game goes on.</summary>
    internal void Send(Message message)
    {
        try
        {
            Receive(message);
        }
        catch (Exception fault)
        {
            Log.Error(this, message.ToString(), fault);
        }
    }

    private void Receive(Message message)
    {
        switch (message)
        {
            case Message.Awake: OnAwake(); break;
            case Message.Enable: OnEnable(); break;
            case Message.Start: OnStart(); break;
            case Message.Update: OnUpdate(); break;
            case Message.Step: OnStep(); break;
            case Message.Disable: OnDisable(); break;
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

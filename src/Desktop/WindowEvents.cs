using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Marigold.Engine;

namespace Marigold.Desktop;

/// <summary>
/// Receives every event of the window as it happens. The graphics library reads the mouse only once a frame, which loses quick taps,
/// and doesn't report touches at all.
/// </summary>
internal static unsafe class WindowEvents
{
    private const uint WindowEvent = 0x200;
    private const uint SystemEvent = 0x201;
    private const uint MouseMoved = 0x400;
    private const uint MouseDown = 0x401;
    private const uint MouseUp = 0x402;
    private const uint FingerDown = 0x700;
    private const uint FingerUp = 0x701;
    private const uint FingerMoved = 0x702;

    private const byte Minimised = 7;
    private const byte Restored = 9;
    private const byte FocusGained = 12;
    private const byte FocusLost = 13;

    private const uint SessionEnds = 0x16;

    private const uint MadeFromFinger = uint.MaxValue;
    private const byte LeftButton = 1;
    private const long Mouse = PointerEvent.Mouse;

    private static readonly Dictionary<long, Vector2> pressed = [];
    private static PointerQueue fingers = new();
    private static Action shutDown = () => { };

    public static bool IsMinimised { get; private set; }

    /// <summary>Whether another window has the focus.</summary>
    public static bool HasLostFocus { get; private set; }

    /// <summary>Starts to add touch and mouse events to the queue.</summary>
    /// <param name="whenShutDown">Called when Windows shuts down. Windows ends the game as soon as this returns.</param>
    public static void Listen(PointerQueue queue, Action whenShutDown)
    {
        fingers = queue;
        shutDown = whenShutDown;
        if (OperatingSystem.IsWindows())
        {
            Sdl.ListenTo(SystemEvent, 1);
        }
        if (OperatingSystem.IsLinux() && Sdl.GetTouchDeviceCount() > 0)
        {
            // SDL captures the mouse while a button is pressed. X never reports the release of a finger that touches the screen meanwhile.
            Sdl.SetHint("SDL_MOUSE_AUTO_CAPTURE", "0");
        }
        Sdl.AddEventWatch(&OnEvent, 0);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int OnEvent(nint data, Sdl.Event* e)
    {
        switch (e->Type)
        {
            case MouseMoved when e->Mouse != MadeFromFinger:
                Add(PointerPhase.Move, Mouse, MousePosition(e));
                break;
            case MouseDown when IsLeftButton(e):
                Add(PointerPhase.Down, Mouse, MousePosition(e));
                break;
            case MouseUp when IsLeftButton(e):
                Add(PointerPhase.Up, Mouse, MousePosition(e));
                break;
            case FingerDown:
                Add(PointerPhase.Down, e->Finger + 1, FingerPosition(e));
                break;
            case FingerMoved:
                Add(PointerPhase.Move, e->Finger + 1, FingerPosition(e));
                break;
            case FingerUp:
                Add(PointerPhase.Up, e->Finger + 1, FingerPosition(e));
                break;
            case WindowEvent:
                OnWindowChange(e->WindowChange);
                break;
            case SystemEvent when OperatingSystem.IsWindows() && e->Message->Kind == SessionEnds && e->Message->Value != 0:
                shutDown();
                break;
        }
        return 1;
    }

    private static void OnWindowChange(byte change)
    {
        if (change is Minimised or Restored)
        {
            IsMinimised = change == Minimised;
        }
        if (change is FocusGained or FocusLost)
        {
            HasLostFocus = change == FocusLost;
        }
        if (change is Minimised or FocusLost)
        {
            CancelAll();
        }
    }

    private static void Add(PointerPhase phase, long id, Vector2 at)
    {
        if (phase != PointerPhase.Down && !pressed.ContainsKey(id))
        {
            return; // the mouse moves without a pressed button, or the press was cancelled
        }
        if (phase == PointerPhase.Up)
        {
            pressed.Remove(id);
        }
        else
        {
            pressed[id] = at;
        }
        fingers.Add(new PointerEvent(phase, id, at));
    }

    /// <summary>Ends all presses when the window loses the focus, since another window may receive their release.</summary>
    private static void CancelAll()
    {
        foreach (var (id, at) in pressed)
        {
            fingers.Add(new PointerEvent(PointerPhase.Cancel, id, at));
        }
        pressed.Clear();
    }

    private static bool IsLeftButton(Sdl.Event* e) => e->Mouse != MadeFromFinger && e->MouseButton == LeftButton;

    private static Vector2 MousePosition(Sdl.Event* e) =>
        e->MouseWindow == 0
            ? pressed.GetValueOrDefault(Mouse) // it was released outside the window
            : LetterboxOf(e->MouseWindow).ToView(new Vector2(e->MouseX, e->MouseY));

    private static Vector2 FingerPosition(Sdl.Event* e)
    {
        var window = LetterboxOf(e->FingerWindow);
        return window.ToView(new Vector2(e->FingerX * window.WindowWidth, e->FingerY * window.WindowHeight));
    }

    private static Letterbox LetterboxOf(uint id)
    {
        Sdl.GetWindowSize(Sdl.GetWindowFromId(id), out int width, out int height);
        return new Letterbox(width, height);
    }
}

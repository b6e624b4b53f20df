using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Marigold.Engine;

namespace Marigold.Desktop;

/// <summary>
/// Hears every event of the window as it happens. The graphics library looks at the mouse once a frame, which loses quick taps,
/// and passes no fingers on at all.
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

    /// <summary>The player has gone to another window.</summary>
    public static bool IsLeft { get; private set; }

    /// <summary>From now on fingers and mouse go into the queue.</summary>
    /// <param name="whenShutDown">Windows asks no program to close when it shuts down. It ends the game as soon as this returns.</param>
    public static void Listen(PointerQueue queue, Action whenShutDown)
    {
        fingers = queue;
        shutDown = whenShutDown;
        if (OperatingSystem.IsWindows())
        {
            Sdl.ListenTo(SystemEvent, 1);
        }
        Sdl.AddEventWatch(&Hear, 0);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int Hear(nint data, Sdl.Event* e)
    {
        switch (e->Type)
        {
            case MouseMoved when e->Mouse != MadeFromFinger:
                Add(PointerPhase.Move, Mouse, MousePlace(e));
                break;
            case MouseDown when IsLeftButton(e):
                Add(PointerPhase.Down, Mouse, MousePlace(e));
                break;
            case MouseUp when IsLeftButton(e):
                Add(PointerPhase.Up, Mouse, MousePlace(e));
                break;
            case FingerDown:
                Add(PointerPhase.Down, e->Finger + 1, FingerPlace(e));
                break;
            case FingerMoved:
                Add(PointerPhase.Move, e->Finger + 1, FingerPlace(e));
                break;
            case FingerUp:
                Add(PointerPhase.Up, e->Finger + 1, FingerPlace(e));
                break;
            case WindowEvent:
                HearWindow(e->WindowChange);
                break;
            case SystemEvent when OperatingSystem.IsWindows() && e->Message->Kind == SessionEnds && e->Message->Value != 0:
                shutDown();
                break;
        }
        return 1;
    }

    private static void HearWindow(byte change)
    {
        if (change is Minimised or Restored)
        {
            IsMinimised = change == Minimised;
        }
        if (change is FocusGained or FocusLost)
        {
            IsLeft = change == FocusLost;
        }
        if (change is Minimised or FocusLost)
        {
            CancelAll();
        }
    }

    private static void Add(PointerPhase phase, long id, Vector2 at)
    {
        bool hovers = id == Mouse && phase == PointerPhase.Move && !pressed.ContainsKey(id);
        if (hovers ? IsLeft : phase != PointerPhase.Down && !pressed.ContainsKey(id))
        {
            return; // it passes by, or was cancelled before
        }
        if (phase == PointerPhase.Up)
        {
            pressed.Remove(id);
        }
        else if (!hovers)
        {
            pressed[id] = at;
        }
        fingers.Add(new PointerEvent(phase, id, at));
    }

    /// <summary>The system takes the fingers away: whoever comes back lifts them over another window.</summary>
    private static void CancelAll()
    {
        foreach (var (id, at) in pressed)
        {
            fingers.Add(new PointerEvent(PointerPhase.Cancel, id, at));
        }
        pressed.Clear();
    }

    private static bool IsLeftButton(Sdl.Event* e) => e->Mouse != MadeFromFinger && e->MouseButton == LeftButton;

    private static Vector2 MousePlace(Sdl.Event* e) => WindowSize(e->MouseWindow).ToView(new Vector2(e->MouseX, e->MouseY));

    private static Vector2 FingerPlace(Sdl.Event* e)
    {
        var window = WindowSize(e->FingerWindow);
        return window.ToView(new Vector2(e->FingerX * window.WindowWidth, e->FingerY * window.WindowHeight));
    }

    private static Letterbox WindowSize(uint id)
    {
        Sdl.GetWindowSize(Sdl.GetWindowFromId(id), out int width, out int height);
        return new Letterbox(width, height);
    }
}

/*
 * Talks to an X server through Xlib, and through the XTest extension for input that programs
 * receive like that of real devices. The constructor opens one connection, which all methods share
 * and Dispose closes, so nothing may be called after that. Xlib collects requests in a buffer; the
 * methods that send input or resize windows therefore end with XFlush, without which the events
 * could be held back.
 */
using System.Drawing;
using System.Runtime.InteropServices;

namespace Marigold.ScreenDriver;

/// <summary>Controls the mouse and keyboard of an X screen, and takes screenshots.</summary>
internal sealed partial class XDisplay : IDisposable
{
    private const string X11 = "libX11.so.6";
    private const string XTest = "libXtst.so.6";
    private const int ZPixmap = 2;
    /// <summary>
    /// Selects all 32 bits of a pixel.
    /// </summary>
    private const nuint AllPlanes = uint.MaxValue;

    private readonly nint display;
    private readonly nuint root;

    public XDisplay(string name)
    {
        display = XOpenDisplay(name);
        if (display == 0)
        {
            throw new ScreenException($"Can't connect to the screen {name}");
        }
        root = XDefaultRootWindow(display);
        // Read once: this is the size of the screen, which ResizeWindow doesn't change.
        Size = new Size(XDisplayWidth(display, 0), XDisplayHeight(display, 0));
    }

    public Size Size { get; }

    public void MoveMouse(PointF at)
    {
        // Screen -1 means the one the pointer is on, and the last 0 means without delay. Positions
        // are rounded to whole pixels, halves to the even one: 2.5 becomes 2.
        XTestFakeMotionEvent(display, -1, (int)MathF.Round(at.X), (int)MathF.Round(at.Y), 0);
        XFlush(display);
    }

    public void PressMouse(bool isDown)
    {
        XTestFakeButtonEvent(display, 1, isDown ? 1 : 0, 0);
        XFlush(display);
    }

    /// <summary>Presses and releases a key such as "F11" or a combination such as "alt+Return".</summary>
    public void PressKey(string name)
    {
        // ToArray looks up all keys before the first goes down, so an unknown name throws while
        // none is held.
        byte[] codes = name.Split('+').Select(KeyCode).ToArray();
        foreach (byte code in codes)
        {
            XTestFakeKeyEvent(display, code, 1, 0);
        }
        // Released in reverse, as a hand does: for "alt+Return", Return comes up while alt is
        // still down.
        foreach (byte code in codes.Reverse())
        {
            XTestFakeKeyEvent(display, code, 0, 0);
        }
        XFlush(display);
    }

    /// <summary>Resizes the windows on the screen, as players do by dragging an edge, and moves them to its upper left corner.</summary>
    public void ResizeWindow(Size size)
    {
        // Lists the direct children of the root window. With no window manager to wrap them in
        // frames, these are the programs' own top windows.
        XQueryTree(display, root, out _, out _, out nint children, out uint count);
        for (int i = 0; i < count; i++)
        {
            // Window ids are C longs, as wide as a pointer on 64-bit Linux, hence the step of
            // nint.Size.
            XMoveResizeWindow(display, (nuint)Marshal.ReadIntPtr(children, i * nint.Size), 0, 0, (uint)size.Width, (uint)size.Height);
        }
        // Xlib allocated the list and leaves it to the caller to free.
        XFree(children);
        XFlush(display);
    }

    /// <summary>Takes a screenshot: one byte each of red, green and blue per pixel.</summary>
    public unsafe byte[] Shoot()
    {
        // Reading the root window captures the whole screen with the windows on it.
        var image = (Image*)XGetImage(display, root, 0, 0, (uint)Size.Width, (uint)Size.Height, AllPlanes, ZPixmap);
        if (image == null)
        {
            throw new ScreenException("Can't take a screenshot");
        }
        byte[] colors = new byte[image->Width * image->Height * 3];
        byte* pixel = (byte*)image->Data; // blue, green, red, unused
        // The target advances by 3 bytes and the source by 4, straight across line ends. This
        // relies on 32-bit pixels and rows without padding: 1280 pixels fill exactly 5120 bytes.
        for (int i = 0; i < colors.Length; i += 3, pixel += 4)
        {
            (colors[i], colors[i + 1], colors[i + 2]) = (pixel[2], pixel[1], pixel[0]);
        }
        // The pixels are a separate allocation whose address is in the struct, so they are freed
        // first.
        XFree(image->Data);
        XFree((nint)image);
        return colors;
    }

    public void Dispose() => XCloseDisplay(display);

    /// <summary>
    /// Short names stand for the left-hand keys; others must be X key names in their exact case,
    /// such as "Return". Code 0 is X's answer for a key that the keyboard lacks.
    /// </summary>
    private byte KeyCode(string name)
    {
        string symbol = name switch { "alt" => "Alt_L", "shift" => "Shift_L", "ctrl" => "Control_L", _ => name };
        byte code = XKeysymToKeycode(display, XStringToKeysym(symbol));
        return code != 0 ? code : throw new ScreenException($"There is no key \"{name}\"");
    }

    /// <summary>
    /// Mirrors the beginning of Xlib's XImage, so the order and types of the fields must stay.
    /// Data, for instance, is expected at byte 16, after four ints.
    /// </summary>
    [StructLayout(LayoutKind.Sequential)]
    private struct Image
    {
        public int Width;
        public int Height;
        public int Offset;
        public int Format;
        public nint Data;
        public int ByteOrder;
        public int Unit;
        public int BitOrder;
        public int Pad;
        public int Depth;
        public int BytesPerLine;
    }

    [LibraryImport(X11, StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XOpenDisplay(string name);

    [LibraryImport(X11)]
    private static partial int XCloseDisplay(nint display);

    /// <summary>
    /// X ids are unsigned longs in C, which nuint matches on 64-bit Linux.
    /// </summary>
    [LibraryImport(X11)]
    private static partial nuint XDefaultRootWindow(nint display);

    [LibraryImport(X11)]
    private static partial int XDisplayWidth(nint display, int screen);

    [LibraryImport(X11)]
    private static partial int XDisplayHeight(nint display, int screen);

    [LibraryImport(X11)]
    private static partial int XFlush(nint display);

    [LibraryImport(X11)]
    private static partial int XFree(nint data);

    [LibraryImport(X11)]
    private static partial nint XGetImage(nint display, nuint window, int x, int y, uint width, uint height, nuint planes, int format);

    [LibraryImport(X11)]
    private static partial int XQueryTree(nint display, nuint window, out nuint root, out nuint parent, out nint children, out uint count);

    [LibraryImport(X11)]
    private static partial int XMoveResizeWindow(nint display, nuint window, int x, int y, uint width, uint height);

    [LibraryImport(X11, StringMarshalling = StringMarshalling.Utf8)]
    private static partial nuint XStringToKeysym(string name);

    [LibraryImport(X11)]
    private static partial byte XKeysymToKeycode(nint display, nuint symbol);

    /// <summary>
    /// The delay is in milliseconds; events wait in the server for that long.
    /// </summary>
    [LibraryImport(XTest)]
    private static partial int XTestFakeMotionEvent(nint display, int screen, int x, int y, nuint delay);

    [LibraryImport(XTest)]
    private static partial int XTestFakeButtonEvent(nint display, uint button, int isDown, nuint delay);

    [LibraryImport(XTest)]
    private static partial int XTestFakeKeyEvent(nint display, uint key, int isDown, nuint delay);
}

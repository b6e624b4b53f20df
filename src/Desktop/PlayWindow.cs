using System.Diagnostics;
using Marigold.Engine;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Input;

namespace Marigold.Desktop;

/// <summary>The game's window. Runs and draws 30 frames a second, and tells the game when it loses focus or closes.</summary>
internal sealed class PlayWindow : Microsoft.Xna.Framework.Game
{
    private readonly GraphicsDeviceManager graphics;
    private readonly Task<GameLoop> loading;
    private readonly DrawList list = new();
    private GameLoop loop = null!;
    private Painter painter = null!;
    private Keys heldKey;
    private bool isPaused;
    private volatile bool mustRaise;
    private bool hasShownFrame;

    /// <summary>Opens the window while the game is still loading.</summary>
    public PlayWindow(Task<GameLoop> loading)
    {
        SystemMemory.ReturnFreedMemory();
        this.loading = loading;
        graphics = new GraphicsDeviceManager(this)
        {
            PreferredBackBufferWidth = (int)Camera.ViewSize.X,
            PreferredBackBufferHeight = (int)Camera.ViewSize.Y,
            PreferredDepthStencilFormat = Microsoft.Xna.Framework.Graphics.DepthFormat.None,
            HardwareModeSwitch = false,
        };
        TargetElapsedTime = TimeSpan.FromSeconds(1 / 30.0);
        InactiveSleepTime = TimeSpan.Zero;
        IsMouseVisible = true;
        Window.Title = "Marigold";
        Window.AllowUserResizing = true;
        Window.KeyDown += (_, key) => OnKeyDown(key.Key);
        Window.KeyUp += (_, _) => heldKey = Keys.None;
    }

    /// <summary>Must be called from another thread. Returns false if the system keeps the window in the background.</summary>
    public bool ComeToFront()
    {
        mustRaise = true;
        return SpinWait.SpinUntil(() => !mustRaise && !WindowEvents.IsMinimised && !WindowEvents.HasLostFocus, TimeSpan.FromSeconds(5));
    }

    protected override void LoadContent()
    {
        Sdl.MaximizeWindow(Window.Handle); // a fixed size is too large for small laptops and tiny on high-resolution screens
        painter = new Painter(GraphicsDevice);
        GraphicsDevice.Present(); // the first frame still has the size with which the window was created
        loop = loading.GetAwaiter().GetResult();
        WindowEvents.Listen(loop.Fingers, loop.Quit);
        Activated += (_, _) => loop.Focus(true);
        Deactivated += (_, _) => loop.Focus(false);
        Task.Run(() => Speaker.Start(loop.Mix)); // some systems search for seconds if there is no sound device
    }

    protected override void Update(GameTime time)
    {
        if (mustRaise)
        {
            mustRaise = false;
            Raise();
        }
        bool isAway = WindowEvents.IsMinimised || WindowEvents.HasLostFocus;
        if (isPaused != isAway)
        {
            isPaused = isAway;
            loop.Pause(isPaused);
        }
        if (!isPaused)
        {
            loop.Advance();
        }
    }

    protected override bool BeginDraw() => !WindowEvents.IsMinimised && base.BeginDraw();

    protected override void Draw(GameTime time)
    {
        loop.Draw(list);
        painter.Show(list);
    }

    protected override void EndDraw()
    {
        base.EndDraw();
        if (!hasShownFrame && list.Vertices.Count > 0)
        {
            hasShownFrame = true;
            GameLoop.Prepare();
            ResetElapsedTime();
            Log.Info($"First picture after {(DateTime.Now - Process.GetCurrentProcess().StartTime).TotalMilliseconds:0} ms");
        }
    }

    /// <summary>Lets the game save before anything is unloaded.</summary>
    protected override void OnExiting(object sender, ExitingEventArgs args)
    {
        loop.Quit();
        Speaker.Stop();
        base.OnExiting(sender, args);
    }

    protected override void UnloadContent() => painter.Dispose();

    private void Raise()
    {
        if (WindowEvents.IsMinimised)
        {
            Sdl.RestoreWindow(Window.Handle);
        }
        Sdl.KeepOnTop(Window.Handle, 1); // shows the window even if the system doesn't give it the focus
        Sdl.KeepOnTop(Window.Handle, 0);
        Sdl.RaiseWindow(Window.Handle);
    }

    private void OnKeyDown(Keys key)
    {
        if (key == heldKey)
        {
            return; // the system repeats a key that is held down
        }
        heldKey = key;
        bool isAltDown = Keyboard.GetState().IsKeyDown(Keys.LeftAlt) || Keyboard.GetState().IsKeyDown(Keys.RightAlt);
        if (key == Keys.F11 || key == Keys.Enter && isAltDown || key == Keys.Escape && graphics.IsFullScreen)
        {
            graphics.ToggleFullScreen();
            if (!graphics.IsFullScreen)
            {
                Sdl.MaximizeWindow(Window.Handle);
            }
        }
    }
}

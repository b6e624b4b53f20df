using System.Diagnostics;
using Marigold.Engine;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Input;

namespace Marigold.Desktop;

/// <summary>
/// The window: it moves the game on thirty times a second, shows what it draws, and tells it when it loses the player's attention
/// or has to go.
/// </summary>
internal sealed class PlayWindow : Microsoft.Xna.Framework.Game
{
    private readonly GraphicsDeviceManager graphics;
    private readonly Task<GameLoop> loading;
    private readonly DrawList list = new();
    private GameLoop loop = null!;
    private Painter painter = null!;
    private Keys held;
    private bool isPaused;
    private volatile bool isCalled;
    private bool hasShown;

    /// <summary>The window opens while the game is still loading.</summary>
    public PlayWindow(Task<GameLoop> loading)
    {
        SystemMemory.GiveBackAtOnce();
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
        Window.KeyDown += (_, key) => Press(key.Key);
        Window.KeyUp += (_, _) => held = Keys.None;
    }

    /// <summary>Is asked from another thread. Returns false if the system leaves the window behind others.</summary>
    public bool ComeToFront()
    {
        isCalled = true;
        return SpinWait.SpinUntil(() => !isCalled && !WindowEvents.IsMinimised && !WindowEvents.IsLeft, TimeSpan.FromSeconds(5));
    }

    protected override void LoadContent()
    {
        Sdl.MaximizeWindow(Window.Handle); // a fixed size is too large for small laptops, and tiny on fine screens
        painter = new Painter(GraphicsDevice);
        GraphicsDevice.Present(); // what is shown first still has the size that the window was made with
        loop = loading.GetAwaiter().GetResult();
        WindowEvents.Listen(loop.Fingers, loop.Quit);
        Activated += (_, _) => loop.Focus(true);
        Deactivated += (_, _) => loop.Focus(false);
        Task.Run(() => Speaker.Start(loop.Mix)); // where no device is, some systems look for it for seconds
    }

    protected override void Update(GameTime time)
    {
        if (isCalled)
        {
            isCalled = false;
            Raise();
        }
        bool isAway = WindowEvents.IsMinimised || WindowEvents.IsLeft;
        if (isPaused != isAway)
        {
            isPaused = isAway;
            Speaker.Pause(isPaused);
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
        if (!hasShown && list.Vertices.Count > 0)
        {
            hasShown = true;
            GameLoop.Prepare();
            ResetElapsedTime();
            Log.Info($"First picture after {(DateTime.Now - Process.GetCurrentProcess().StartTime).TotalMilliseconds:0} ms");
        }
    }

    /// <summary>The game saves while everything still stands.</summary>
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
        Sdl.KeepOnTop(Window.Handle, 1); // it is seen even where the system lets nobody take the attention
        Sdl.KeepOnTop(Window.Handle, 0);
        Sdl.RaiseWindow(Window.Handle);
    }

    private void Press(Keys key)
    {
        if (key == held)
        {
            return; // a key that is held down repeats itself
        }
        held = key;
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

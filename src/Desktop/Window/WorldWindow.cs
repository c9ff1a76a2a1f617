using System.Diagnostics;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace Greenstack.Desktop;

/// <summary>The window in which a world runs: it steps the world, shows its picture and tells it of pause and quit.</summary>
internal sealed class WorldWindow : Microsoft.Xna.Framework.Game
{
    private const int SmallestWidth = 270;
    private const int SmallestHeight = 480;
    private const int MinimisedNapMilliseconds = 500;

    private readonly World world;
    private readonly Action launch;
    private readonly DrawList picture = new();
    private readonly FramePacer pacer = new();
    private readonly SleepWatch sleepWatch = new();
    private readonly Stopwatch clock = Stopwatch.StartNew();
    private readonly WindowInput input = new(InputState.Current);
    private readonly Rectangle firstBounds;
    private SdlEventWatch? events;
    private ViewPainter? painter;

    /// <param name="launch">Fills the world, once the window and its density are known.</param>
    public WorldWindow(World world, string title, Action launch)
    {
        this.world = world;
        this.launch = launch;
        Rectangle display = Sdl.UsableBounds(Window.Handle);
        firstBounds = ViewFit.FirstWindow(display.IsEmpty ? new Rectangle(0, 0, (int)Screen.Width, (int)Screen.Height) : display);
        _ = new GraphicsDeviceManager(this)
        {
            GraphicsProfile = GraphicsProfile.HiDef,
            PreferredBackBufferWidth = firstBounds.Width,
            PreferredBackBufferHeight = firstBounds.Height,
            PreferredDepthStencilFormat = DepthFormat.None,
        };

        // MonoGame's own pacing waits busily, and slows down a window that merely lost the focus.
        IsFixedTimeStep = false;
        InactiveSleepTime = TimeSpan.Zero;
        IsMouseVisible = true;
        Window.Title = title;
        Window.AllowUserResizing = true;
        Window.TextInput += (_, typed) => input.Type(typed.Character);
        _ = Sdl.SetHint("SDL_MOUSE_FOCUS_CLICKTHROUGH", "1");
    }

    /// <summary>Raised once, when the first frame that shows anything is on the screen.</summary>
    public event Action? FirstPictureShown;

    /// <summary>The window and its graphics are there: what fails from now on is not the machine's fault.</summary>
    public bool HasOpened => painter is not null;

    /// <summary>Ends the run as the close button does. Any thread may set it.</summary>
    public bool IsCloseRequested { get; set; }

    private bool IsMinimised => (Sdl.GetWindowFlags(Window.Handle) & Sdl.MinimisedFlag) != 0;

    protected override void Initialize()
    {
        base.Initialize();
        Window.Position = firstBounds.Location;
        Sdl.SetWindowMinimumSize(Window.Handle, SmallestWidth, SmallestHeight);
        events = new SdlEventWatch(input);
        painter = new ViewPainter(GraphicsDevice);
        FitView();
        launch();
    }

    protected override void Update(GameTime gameTime)
    {
        // A sleep is a pause that nobody announced: the game hears of it now, and resumes with the next turn.
        world.SetPaused(sleepWatch.HasSlept(DateTime.UtcNow) || IsMinimised);
        if (world.IsPaused)
        {
            _ = Sdl.WaitForEvent(0, MinimisedNapMilliseconds);
            pacer.StartAfresh();
            SuppressDraw();
        }
        else
        {
            FitView();
            world.Step(pacer.BeginFrame(clock.Elapsed.TotalSeconds), picture);
        }

        if (world.IsQuitRequested || IsCloseRequested)
            Exit();
    }

    protected override void Draw(GameTime gameTime) => painter?.Paint(picture, input.Fit);

    protected override void EndDraw()
    {
        base.EndDraw();
        if (!picture.Quads.IsEmpty)
        {
            FirstPictureShown?.Invoke();
            FirstPictureShown = null;
        }

        // The sleep comes last, so that the next frame starts with the freshest input.
        Thread.Sleep(pacer.TimeToNextFrame(clock.Elapsed.TotalSeconds));
    }

    protected override void Dispose(bool disposing)
    {
        if (disposing)
        {
            events?.Dispose();
            painter?.Dispose();
        }

        base.Dispose(disposing);
    }

    private void FitView()
    {
        PresentationParameters surface = GraphicsDevice.PresentationParameters;
        input.Fit = new ViewFit(surface.BackBufferWidth, surface.BackBufferHeight);
        Screen.PixelsPerUnit = ViewPainter.DensityFor(input.Fit);
    }
}

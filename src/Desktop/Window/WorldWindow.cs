using System.Diagnostics;
using System.Runtime.ExceptionServices;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace Greenstack.Desktop;

/// <summary>
/// The window in which a world runs: it steps the world, shows its picture and tells it when to pause and quit.
/// </summary>
internal sealed class WorldWindow : Microsoft.Xna.Framework.Game
{
    private const int SmallestWidth = 270;
    private const int SmallestHeight = 480;
    private const int MinimisedNapMilliseconds = 500;
    private const double SecondsToRest = 0.2;
    private const double ShortestHold = 0.01;

    private readonly World world;
    private readonly Action launch;
    private readonly DrawList picture = new();
    private readonly FramePacer pacer = new();
    private readonly SleepWatch sleepWatch = new();
    private readonly Stopwatch clock = Stopwatch.StartNew();
    private readonly WindowInput input = new(InputState.Current);
    private readonly AttentionWatch attentionWatch = new();
    private readonly WindowMemory memory = new(DataFolder.Current.FileNamed(WindowMemory.FileName));
    private readonly WindowPlace firstPlace;
    private ViewPainter? painter;
    private DesktopNotifier? notifier;
    private double resizedAt = double.NegativeInfinity;

    /// <summary>Nothing reads this and the next, but native code calls them, so they must live as long as the process.</summary>
    private SdlEventWatch? events;
    private HeldLoopTimer? heldLoopTimer;

    /// <summary>
    /// An error that happened while the loop was held. If the timer's call threw it, the game would end without a last save.
    /// </summary>
    private ExceptionDispatchInfo? failureWhileHeld;

    /// <summary>When the last turn of the loop ended; infinity during a turn.</summary>
    private double idleSince = double.PositiveInfinity;

    /// <param name="launch">Fills the world, once the window and its density are known.</param>
    public WorldWindow(World world, string title, Action launch)
    {
        this.world = world;
        this.launch = launch;
        firstPlace = memory.Recall(Sdl.UsableBoundsOfDisplays());
        _ = new GraphicsDeviceManager(this)
        {
            GraphicsProfile = GraphicsProfile.HiDef,
            PreferredBackBufferWidth = firstPlace.Size.X,
            PreferredBackBufferHeight = firstPlace.Size.Y,
            PreferredDepthStencilFormat = DepthFormat.None,
        };

        // MonoGame's own pacing keeps the processor busy while it waits, and slows down a window that merely lost the focus.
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

    /// <summary>Raised a few times a second while the window is minimised, whether the game plays on or is paused.</summary>
    public event Action? StillOutOfSight;

    /// <summary>The window and its graphics are up, so what fails from now on isn't the machine's fault.</summary>
    public bool HasOpened => painter is not null;

    /// <summary>Ends the run like the close button. Any thread may set it.</summary>
    public bool IsCloseRequested { get; set; }

    private ViewFit SurfaceFit =>
        new(GraphicsDevice.PresentationParameters.BackBufferWidth, GraphicsDevice.PresentationParameters.BackBufferHeight);

    protected override void Initialize()
    {
        base.Initialize();

        // The place of a first window centres its inside. With half the inset its frame is centred, and all of it is in sight.
        Point inset = Sdl.FrameInset(Window.Handle);
        Window.Position = firstPlace.Corner + (firstPlace.Inset == Point.Zero ? inset / new Point(2) : inset);
        Sdl.SetWindowMinimumSize(Window.Handle, SmallestWidth, SmallestHeight);

        // MonoGame switches the screen saver off, but this game is left open for hours.
        Sdl.EnableScreenSaver();
        events = new SdlEventWatch(input);
        painter = new ViewPainter(GraphicsDevice);

        // The surface only gets the window's size when a frame is finished. Without this, the first picture would be cut off.
        GraphicsDevice.Clear(Color.Black);
        GraphicsDevice.Present();
        if (firstPlace.IsMaximised)
            FirstPictureShown += () => Sdl.MaximiseWindow(Window.Handle);
        input.Fit = SurfaceFit;
        Screen.PixelsPerUnit = ViewPainter.DensityFor(input.Fit);
        notifier = new DesktopNotifier(Window.Handle, Window.Title);
        World.Provide<IDesktopNotifier>(notifier);
        World.Provide<IClipboard>(new SdlClipboard());
        heldLoopTimer = new HeldLoopTimer(TurnHeldLoop);
        launch();
    }

    protected override void Update(GameTime gameTime)
    {
        failureWhileHeld?.Throw();
        uint flags = Sdl.GetWindowFlags(Window.Handle);
        double now = clock.Elapsed.TotalSeconds;
        idleSince = double.PositiveInfinity;
        Attention attention = attentionWatch.Look(flags, now);
        pacer.ShortestFrame = AttentionWatch.FrameSeconds(attention);
        world.IsOutOfSight = attention is Attention.Hidden or Attention.Away;
        if (world.IsOutOfSight)
            StillOutOfSight?.Invoke();
        notifier?.Advance();
        input.PasteIfAsked();
        input.LookForLostRelease();

        // When the computer has slept, the game is told of a pause only now, and resumes with the next turn.
        world.SetPaused(sleepWatch.HasSlept(DateTime.UtcNow) || attention == Attention.Away);
        if (world.IsPaused)
        {
            _ = Sdl.WaitForEvent(0, MinimisedNapMilliseconds);
            pacer.StartAfresh();
            SuppressDraw();
        }
        else if (world.IsOutOfSight)
        {
            world.Step(pacer.BeginFrame(now));
            painter?.TakeInArt(isSeen: false);
            _ = Sdl.WaitForEvent(0, (int)pacer.TimeToNextFrame(clock.Elapsed.TotalSeconds).TotalMilliseconds);
            SuppressDraw();
        }
        else
        {
            RememberPlace((flags & Sdl.MaximisedFlag) != 0, now);
            FitView(now);
            world.Step(pacer.BeginFrame(now), picture);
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

        // Sleep comes last, so that the next frame starts with the latest input.
        Thread.Sleep(pacer.TimeToNextFrame(clock.Elapsed.TotalSeconds));
        idleSince = clock.Elapsed.TotalSeconds;
    }

    /// <summary>
    /// MonoGame only learns of a new size when the loop is free again, so until then each frame sets it temporarily.
    /// </summary>
    private void TurnHeldLoop()
    {
        if (clock.Elapsed.TotalSeconds - idleSince < ShortestHold)
            return;
        PresentationParameters surface = GraphicsDevice.PresentationParameters;
        (int width, int height) = (surface.BackBufferWidth, surface.BackBufferHeight);
        Sdl.GetWindowSize(Window.Handle, out int newWidth, out int newHeight);
        (surface.BackBufferWidth, surface.BackBufferHeight) = (newWidth, newHeight);
        GraphicsDevice.Viewport = new Viewport(0, 0, newWidth, newHeight);
        try
        {
            Tick();
        }
        catch (Exception failure)
        {
            failureWhileHeld = ExceptionDispatchInfo.Capture(failure);
        }

        (surface.BackBufferWidth, surface.BackBufferHeight) = (width, height);
    }

    private void RememberPlace(bool isMaximised, double now)
    {
        Rectangle inside = Window.ClientBounds;
        Point inset = Sdl.FrameInset(Window.Handle);
        if (!Sdl.FillsDisplay(Window.Handle, inside.Size))
            memory.Watch(new WindowPlace(inside.Location - inset, inset, inside.Size, isMaximised), now);
    }

    /// <summary>
    /// While an edge is dragged, letters and pictures keep their resolution, since remaking them for every size
    /// would hold up the frames.
    /// </summary>
    private void FitView(double now)
    {
        if (input.Fit != SurfaceFit)
            (input.Fit, resizedAt) = (SurfaceFit, now);
        if (now - resizedAt > SecondsToRest)
            Screen.PixelsPerUnit = ViewPainter.DensityFor(input.Fit);
    }
}

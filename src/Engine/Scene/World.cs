namespace Greenstack.Engine;

/// <summary>
/// One running game: its tree of objects, its time, and everything that would otherwise be static.
/// A world is current on the thread that made it, so that tests can run side by side.
/// </summary>
public sealed class World : IDisposable
{
    [ThreadStatic]
    private static World? current;

    private static int slotCount;

    private readonly List<IRemovable> doomed = [];
    private object?[] slots = new object?[64];

    public World()
    {
        current = this;
        Root = SceneObject.CreateRoot(this);
        Scenes = new SceneLoader(this);
    }

    /// <summary>Raised with true when the application goes to the background, with false when it returns.</summary>
    public event Action<bool>? PauseChanged;

    public static World Current => current ?? throw new InvalidOperationException("No world is running on this thread.");

    public static World? CurrentOrNull => current;

    /// <summary>The parent of all loaded scenes and of the objects that are kept across scenes.</summary>
    public SceneObject Root { get; }

    public SceneLoader Scenes { get; }

    /// <summary>
    /// Takes the exceptions that escape from a component or a routine, so that one bad object doesn't end the game. Without a
    /// handler they are rethrown, which is what tests want.
    /// </summary>
    public Action<Exception>? OnFault { get; set; }

    public bool IsPaused { get; private set; }

    /// <summary>The window is minimised. The game may still be playing, but unseen and unheard.</summary>
    public bool IsOutOfSight { get; set; }

    /// <summary>The game wants to end; whoever runs the loop calls <see cref="Quit"/>.</summary>
    public bool IsQuitRequested { get; private set; }

    internal TimeKeeper Time { get; } = new();

    internal ComponentScheduler Scheduler { get; } = new();

    internal RoutineRunner Routines { get; } = new();

    /// <summary>Everything that is drawn outside any sorting group.</summary>
    internal RenderQueue Renderers { get; } = new();

    /// <summary>The current world's only object of a class, made when first asked for. It outlives scene changes.</summary>
    public static T Shared<T>()
        where T : class, new() => Find<T>() ?? Provide(new T());

    /// <summary>What was provided to the current world under this type, if anything.</summary>
    public static T? Find<T>()
        where T : class
    {
        object?[] slots = Current.slots;
        int index = Slot<T>.Index;
        return index < slots.Length ? (T?)slots[index] : null;
    }

    /// <summary>What was provided to the current world under this type. Throws if there is nothing.</summary>
    public static T Get<T>()
        where T : class => Find<T>() ?? throw new InvalidOperationException($"This world has no {typeof(T).Name}.");

    /// <summary>
    /// Gives the current world its object of a type: a device, a store, a stand-in. The one that it replaces is disposed.
    /// </summary>
    public static T Provide<T>(T value)
        where T : class
    {
        World world = Current;
        int index = Slot<T>.Index;
        if (index >= world.slots.Length)
            Array.Resize(ref world.slots, index * 2);
        (world.slots[index] as IDisposable)?.Dispose();
        world.slots[index] = value;
        return value;
    }

    /// <summary>The first active component of a class or contract in all loaded scenes.</summary>
    public static T? FindActive<T>()
        where T : class => Current.Root.FindBelow<T>();

    public static void RequestQuit() => Current.IsQuitRequested = true;

    /// <summary>
    /// Runs one frame that took <paramref name="seconds"/>. With a <paramref name="picture"/> the frame is drawn into it;
    /// without one the game runs just the same, and no time is spent on looks.
    /// </summary>
    public void Step(double seconds, DrawList? picture = null)
    {
        Time.Advance(seconds);
        Find<SpriteCatalog>()?.Advance();
        Find<SoundPlayer>()?.Advance();
        Scenes.Advance();
        Shared<InputState>().BeginFrame();

        while (Time.TakeFixedStep())
            Scheduler.RunFixedUpdates(this);

        Shared<UiPointer>().Dispatch(this);
        Scheduler.RunStarts(this);
        Scheduler.RunUpdates(this);
        Routines.RunDue(this);
        Shared<TweenRunner>().Run(this);
        Shared<AnimatorRunner>().Run(this);
        Scheduler.RunStarts(this);
        Scheduler.RunLateUpdates(this);
        Shared<CanvasList>().Refresh(this);

        if (picture is not null)
            Draw(picture);

        Routines.RunEndOfFrame(this);
        RemoveDoomed();
    }

    /// <summary>Fills <paramref name="picture"/> with the scene as it stands, without moving time.</summary>
    public void Draw(DrawList picture)
    {
        picture.Begin(Camera.Main?.WorldToScreenTransform ?? Affine.Identity);

        // At the very start the widgets' own art is still loading, and a picture without them would be worth nothing.
        if (Sprite.White.Region is null)
            return;
        try
        {
            Renderers.Draw(picture, Camera.Main?.LowestDrawn);
        }
        catch (Exception fault) when (Survives(fault))
        {
        }
    }

    /// <summary>Tells every enabled component that the application was paused or resumed.</summary>
    public void SetPaused(bool paused)
    {
        if (paused == IsPaused)
            return;
        IsPaused = paused;
        PauseChanged?.Invoke(paused);
        NotifyEnabled(component => component.NotifyPause(paused));
    }

    /// <summary>Tells every enabled component that the application ends.</summary>
    public void Quit() => NotifyEnabled(component => component.NotifyQuit());

    public void Dispose()
    {
        current = this;
        Root.DestroyNow();
        foreach (object? slot in slots)
        {
            if (slot is IDisposable disposable)
                disposable.Dispose();
        }

        current = null;
    }

    /// <summary>For exception filters: true when the fault was handed over and the frame goes on.</summary>
    public bool Survives(Exception fault)
    {
        OnFault?.Invoke(fault);
        return OnFault is not null;
    }

    /// <summary>
    /// Does something that its caller can do without, such as a show or a report. False if it failed; the fault was handed over.
    /// </summary>
    public bool Try(Action action)
    {
        try
        {
            action();
            return true;
        }
        catch (Exception fault) when (Survives(fault))
        {
            return false;
        }
    }

    internal void RemoveAtEndOfFrame(IRemovable removable) => doomed.Add(removable);

    private void NotifyEnabled(Action<Component> notify)
    {
        foreach (Component component in Root.FindAllBelow<Component>())
        {
            if (component.IsRunning)
                Try(() => notify(component));
        }
    }

    private void RemoveDoomed()
    {
        // Destroy handlers may add more to the list, so the count is read each time.
        for (int i = 0; i < doomed.Count; i++)
            doomed[i].DestroyNow();
        doomed.Clear();
    }

    private static class Slot<T>
    {
        public static readonly int Index = Interlocked.Increment(ref slotCount);
    }
}

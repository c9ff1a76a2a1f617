namespace Greenstack.Game;

/// <summary>Sits on the manager root and passes its lifecycle on to every manager below it.</summary>
public sealed class GameManagerController : BaseGameManager<GameManagerController>
{
    /// <summary>In calling order; empty until the root has started.</summary>
    public IReadOnlyList<IGameManager> Managers { get; private set; } = [];

    /// <summary>
    /// Boots again from scratch. The scene is removed and the managers stop at once, but code that is still running can use
    /// them until the boot scene replaces them in the next frame.
    /// </summary>
    public static void Reboot()
    {
        World world = World.Current;
        if (world.Scenes.Active is not null)
            world.Scenes.ActiveRoot.DestroyNow();
        InstanceOrNull?.Owner.Active = false;
        world.Scenes.Load(BootScene.BuildIndex);
    }

    public void Trigger_BootupStarted() => CallEach(manager => manager.OnBootupStarted());

    public void Trigger_BootupCompleted() => CallEach(manager => manager.OnBootupCompleted());

    protected override void OnStart()
    {
        Managers = [.. Owner.FindAllBelow<IGameManager>().OrderBy(manager => manager.ExecutionOrder)];
        Listen(GameEvents.OnGameConfigReloaded, () => CallEach(manager => manager.OnConfigReloaded()));
        Trigger_BootupStarted();
    }

    protected override void OnApplicationPause(bool paused) => CallEach(paused ? Pause : Resume);

    protected override void OnApplicationQuit() => CallEach(manager => manager.OnGameQuit());

    private static void Pause(IGameManager manager)
    {
        manager.OnGamePausing();
        manager.OnGamePaused();
    }

    private static void Resume(IGameManager manager)
    {
        manager.OnGameResuming();
        manager.OnGameResumed();
    }

    /// <summary>If one manager throws, the others are still called.</summary>
    private void CallEach(Action<IGameManager> hook)
    {
        foreach (IGameManager manager in Managers)
        {
            if (manager.OrNull() is not null)
                Owner.World.Try(() => hook(manager));
        }
    }
}

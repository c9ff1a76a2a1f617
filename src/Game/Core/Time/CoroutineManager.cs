namespace Greenstack.Game;

/// <summary>Runs delayed work. What runs here outlives the screen or control that started it.</summary>
public sealed class CoroutineManager : BaseGameManager<CoroutineManager>
{
    private const int MostActionsPerDrain = 10;

    private readonly Queue<Action> mainThreadActionQ = new();
    private readonly Queue<Action> fixedUpdateActionQ = new();

    public static Routine Spawn(IEnumerator<Wait> routine) => Instance.StartRoutine(routine);

    public static void Stop(Routine routine) => routine.Stop();

    public static void StopAll() => Instance.StopAllRoutines();

    /// <summary>Runs <paramref name="action"/> once the current frame has been drawn.</summary>
    public static void DoNextFrame(Action action) => Instance.AtEndOfFrame(action);

    /// <summary>Runs <paramref name="action"/> after scaled seconds, on the next frame at the earliest.</summary>
    public static void DoLater(Action action, float delay) => Instance.After(delay, action);

    public static void ExecuteOnMainThread(Action action) => Instance.mainThreadActionQ.Enqueue(action);

    public static void DoNextFixedUpdate(Action action) => Instance.fixedUpdateActionQ.Enqueue(action);

    protected override void OnUpdate() => Drain(mainThreadActionQ);

    protected override void OnFixedUpdate() => Drain(fixedUpdateActionQ);

    private static void Drain(Queue<Action> queue)
    {
        for (int done = 0; done < MostActionsPerDrain && queue.TryDequeue(out Action? action); done++)
            action();
    }
}

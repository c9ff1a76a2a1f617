namespace Greenstack.Game;

/// <summary>
/// A character whose speed decides how much is earned. If a state doesn't need a whole frame, the next state gets the rest of
/// it, so as much gets done at three frames a second as at sixty. Its states have no late or fixed updates.
/// </summary>
public abstract class PunctualBehaviour<TState> : StateBehaviour<TState>
    where TState : struct, Enum
{
    /// <summary>Stops states that take no time from following each other for ever.</summary>
    private const int MostStatesPerFrame = 64;

    private float secondsLeft;

    protected override void OnWake()
    {
        Initialize();
        stateMachine.Enabled = false;
    }

    protected override void OnUpdate()
    {
        secondsLeft = FrameTime.Delta;
        int states = 0;
        while (secondsLeft > 0 && states < MostStatesPerFrame && stateMachine.RunUpdate())
            states++;
    }

    /// <summary>
    /// Spends the frame's time on moving <paramref name="timer"/> up to <paramref name="seconds"/>. True once it is there.
    /// </summary>
    protected bool RunTimer(ref float timer, float seconds)
    {
        float needed = Math.Max(0, seconds - timer);
        bool isDone = TrySpend(needed, out float spent);
        timer += spent;
        return isDone;
    }

    /// <summary>
    /// Spends the frame's time on moving <paramref name="place"/> to <paramref name="target"/>. True once it is there.
    /// </summary>
    protected bool Travel(ref float place, float target, float speed)
    {
        float way = target - place;
        bool hasArrived = TrySpend(way == 0 ? 0 : MathF.Abs(way) / speed, out float spent);
        place = hasArrived ? target : place + MathF.CopySign(speed * spent, way);
        return hasArrived;
    }

    private bool TrySpend(float needed, out float spent)
    {
        spent = Math.Min(needed, secondsLeft);
        secondsLeft -= spent;
        return spent >= needed;
    }
}

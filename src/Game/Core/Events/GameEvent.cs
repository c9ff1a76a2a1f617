namespace Greenstack.Game;

/// <summary>An event without arguments. If a handler throws, the remaining ones aren't called.</summary>
public sealed class GameEvent : GameEventBase<Action>
{
    internal void Raise()
    {
        foreach (Subscription entry in Subscriptions)
        {
            if (entry.IsLive)
                entry.Handler();
        }
    }
}

/// <summary>An event with one argument.</summary>
public sealed class GameEvent<T> : GameEventBase<Action<T>>
{
    internal void Raise(T argument)
    {
        foreach (Subscription entry in Subscriptions)
        {
            if (entry.IsLive)
                entry.Handler(argument);
        }
    }
}

/// <summary>An event with two arguments.</summary>
public sealed class GameEvent<T1, T2> : GameEventBase<Action<T1, T2>>
{
    internal void Raise(T1 first, T2 second)
    {
        foreach (Subscription entry in Subscriptions)
        {
            if (entry.IsLive)
                entry.Handler(first, second);
        }
    }
}

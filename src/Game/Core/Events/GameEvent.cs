namespace Greenstack.Game;

/// <summary>An event without arguments.</summary>
public sealed class GameEvent : GameEventBase<Action>
{
    internal void Raise() => Tell(0, static (handler, _) => handler());
}

/// <summary>An event with one argument.</summary>
public sealed class GameEvent<T> : GameEventBase<Action<T>>
{
    internal void Raise(T argument) => Tell(argument, static (handler, argument) => handler(argument));
}

/// <summary>An event with two arguments.</summary>
public sealed class GameEvent<T1, T2> : GameEventBase<Action<T1, T2>>
{
    internal void Raise(T1 first, T2 second) =>
        Tell((first, second), static (handler, news) => handler(news.first, news.second));
}

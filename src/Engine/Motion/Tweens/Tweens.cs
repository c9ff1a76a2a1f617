namespace Greenstack.Engine;

/// <summary>The current world's tweens. Those of a scene object start from <see cref="TweenExtensions"/>.</summary>
public static class Tweens
{
    internal static TweenRunner Runner => World.Shared<TweenRunner>();

    /// <summary>Hands <paramref name="apply"/> a changing number, for as long as <paramref name="target"/> lives.</summary>
    public static Tween Value(IRemovable? target, float from, float to, float seconds, Action<float> apply) =>
        Runner.Start(new TweenPlan
        {
            Kind = TweenKind.Glide,
            Target = target,
            From = new Vector2(from),
            To = new Vector2(to),
            Seconds = seconds,
            Ease = Ease.OutQuad,
            OnValue = apply,
        });

    /// <summary>
    /// An empty sequence to append to. Without a <paramref name="target"/> it takes that of its first step.
    /// Its steps answer to the sequence's id and target, not to their own.
    /// </summary>
    public static Tween Sequence(IRemovable? target = null) =>
        Runner.Start(new TweenPlan { Kind = TweenKind.Sequence, Target = target });

    public static void Kill(string id, bool complete = false) => Runner.Kill(id, complete);

    public static bool IsRunning(string id) => Runner.IsAnyRunning(id);

    internal static Tween Pause(float seconds) => Runner.Start(new TweenPlan { Kind = TweenKind.Pause, Seconds = seconds });
}

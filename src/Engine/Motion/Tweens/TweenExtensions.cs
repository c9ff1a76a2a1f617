/*
 * Turns calls on scene objects and fadeable targets into tween plans and starts them on the
 * current world's runner. Each call picks a shared property and passes through Plan, and punches
 * and shakes then add their swings. Starting reads nothing from the target: the value to start
 * from is read at the tween's first step, after any delay. From then on the runner advances the
 * tween each time it runs, until it ends, is killed or loses its target.
 */
namespace Greenstack.Engine;

/// <summary>Starts tweens: <c>icon.TweenZoom(1, 0.2f).Eased(Ease.OutBack)</c>. None of them leaves garbage.</summary>
public static class TweenExtensions
{
    /// <summary>
    /// A new punch or shake ends an earlier one only if both hold the same property instance, so
    /// these fields must stay shared: PunchScale and PunchZoom replace each other through Scale.
    /// </summary>
    private static readonly TweenProperty<SceneObject> Position = new(o => o.Position, (o, value) => o.Position = value);
    private static readonly TweenProperty<SceneObject> X = new(o => o.X, (o, value) => o.X = value);
    private static readonly TweenProperty<SceneObject> Y = new(o => o.Y, (o, value) => o.Y = value);
    private static readonly TweenProperty<SceneObject> Scale = new(o => o.Scale, (o, value) => o.Scale = value);
    private static readonly TweenProperty<SceneObject> Rotation = new(o => o.Rotation, (o, value) => o.Rotation = value);
    private static readonly TweenProperty<IFadeable> Alpha = new(o => o.Alpha, (o, value) => o.Alpha = value);

    /// <summary>
    /// Glides don't replace each other. Of two on one property, the one started later is written
    /// last in a frame and so wins.
    /// </summary>
    public static Tween TweenTo<T>(this T target, TweenProperty<T> property, Vector2 to, float seconds)
        where T : class => Tweens.Runner.Start(Plan(TweenKind.Glide, target, property, to, seconds));

    /// <summary>
    /// Fills both components with the number. A float property writes back only the first; a vector
    /// property such as Scale gets both.
    /// </summary>
    public static Tween TweenTo<T>(this T target, TweenProperty<T> property, float to, float seconds)
        where T : class => target.TweenTo(property, new Vector2(to), seconds);

    public static Tween TweenMove(this SceneObject target, Vector2 to, float seconds) => target.TweenTo(Position, to, seconds);

    public static Tween TweenX(this SceneObject target, float to, float seconds) => target.TweenTo(X, to, seconds);

    public static Tween TweenY(this SceneObject target, float to, float seconds) => target.TweenTo(Y, to, seconds);

    public static Tween TweenScale(this SceneObject target, Vector2 to, float seconds) => target.TweenTo(Scale, to, seconds);

    public static Tween TweenZoom(this SceneObject target, float to, float seconds) => target.TweenTo(Scale, to, seconds);

    /// <summary>
    /// The angle isn't wrapped: from 350 to 10 it turns back through 340 degrees.
    /// </summary>
    public static Tween TweenRotate(this SceneObject target, float degrees, float seconds) =>
        target.TweenTo(Rotation, degrees, seconds);

    public static Tween TweenFade(this IFadeable target, float to, float seconds) => target.TweenTo(Alpha, to, seconds);

    /// <summary>
    /// Knocks the scale out by <paramref name="amount"/> and lets it swing back, <paramref name="vibrato"/> swings a
    /// second. A punch or shake replaces an earlier one, and always returns to the value at rest, even when it is killed.
    /// </summary>
    public static Tween PunchScale(
        this SceneObject target, Vector2 amount, float seconds, int vibrato = 10, float elasticity = 1) =>
        Punch(target, Scale, amount, seconds, vibrato, elasticity);

    public static Tween PunchZoom(this SceneObject target, float amount, float seconds, int vibrato = 10, float elasticity = 1) =>
        Punch(target, Scale, new Vector2(amount), seconds, vibrato, elasticity);

    public static Tween PunchPosition(
        this SceneObject target, Vector2 by, float seconds, int vibrato = 10, float elasticity = 1) =>
        Punch(target, Position, by, seconds, vibrato, elasticity);

    public static Tween PunchRotation(this SceneObject target, float by, float seconds, int vibrato = 10, float elasticity = 1) =>
        Punch(target, Rotation, new Vector2(by), seconds, vibrato, elasticity);

    /// <summary>
    /// Shakes the object, less and less; <paramref name="randomness"/> is by how many degrees a jolt may stray.
    /// </summary>
    public static Tween ShakePosition(
        this SceneObject target, Vector2 strength, float seconds, int vibrato = 10, float randomness = 90) =>
        Shake(target, Position, strength, seconds, vibrato, randomness);

    /// <summary>Kills the tweens of a component, or those of an object and of its components.</summary>
    public static void KillTweens(this IRemovable target, bool complete = false) => Tweens.Runner.Kill(target, complete);

    /// <summary>
    /// A tween still waiting out its delay counts; a step counts only through its sequence.
    /// </summary>
    public static bool IsTweening(this IRemovable target) => Tweens.Runner.IsAnyRunning(target);

    /// <summary>
    /// A whole number of swings ends the sine at zero. With vibrato 10 over 0.5 seconds there are 5
    /// - 1 = 4, reaching 1, 0.75, 0.5 and 0.25 of the amount, the second and fourth on the far side
    /// and scaled by elasticity.
    /// </summary>
    internal static Tween Punch(
        object target, ITweenProperty property, Vector2 by, float seconds, int vibrato, float elasticity) =>
        Tweens.Runner.Start(Plan(TweenKind.Punch, target, property, by, seconds) with
        {
            Swings = Math.Max(1, (int)(vibrato * seconds) - 1),
            Looseness = elasticity,
        });

    /// <summary>
    /// The first and last turning points are zero, so fewer than 2 swings would show no movement.
    /// Linear easing keeps the jolts equally long.
    /// </summary>
    private static Tween Shake(
        object target, ITweenProperty property, Vector2 by, float seconds, int vibrato, float randomness) =>
        Tweens.Runner.Start(Plan(TweenKind.Shake, target, property, by, seconds) with
        {
            Swings = Math.Max(2, (int)(vibrato * seconds)),
            Looseness = randomness,
            Ease = Ease.Linear,
        });

    /// <summary>
    /// HasFrom stays false, which makes the tween read its own start value.
    /// </summary>
    private static TweenPlan Plan(TweenKind kind, object target, ITweenProperty property, Vector2 to, float seconds) =>
        new() { Kind = kind, Target = target, Property = property, To = to, Seconds = seconds, Ease = Ease.OutQuad };
}

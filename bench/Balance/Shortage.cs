namespace Greenstack.Balance;

/// <summary>The periods in which a <see cref="Supply"/> was short, including the hours between sittings.</summary>
internal sealed class Shortage(HeadlessGame game)
{
    private readonly List<Spell> ended = [];
    private double? since;

    public bool IsOn => since is not null;

    /// <summary>One that hasn't ended counts up to now.</summary>
    public IReadOnlyList<Spell> Spells => since is { } start ? [.. ended, new(start, game.Now - start)] : ended;

    public void Begin() => since ??= game.Now;

    public void End()
    {
        if (since is { } start)
            ended.Add(new Spell(start, game.Now - start));
        since = null;
    }

    /// <param name="Start">As <see cref="HeadlessGame.Now"/>.</param>
    public sealed record Spell(double Start, double Seconds);
}

namespace Greenstack.Balance;

/// <summary>The spells in which a <see cref="Supply"/> was short, the hours between sittings included.</summary>
internal sealed class Shortage(HeadlessGame game)
{
    private readonly List<Spell> ended = [];
    private double? since;

    public bool IsOn => since is not null;

    /// <summary>One that still lasts counts as far as it has come.</summary>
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

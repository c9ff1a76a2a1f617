namespace Greenstack.Balance;

/// <summary>The times that a supply was short: each from the first want of it until it pays for something again.</summary>
internal sealed class Shortage(HeadlessGame game)
{
    private double? since;
    private double longestEnded;

    public int Count { get; private set; }

    public bool IsOn => since is not null;

    /// <summary>In seconds; one that still lasts counts as far as it has come.</summary>
    public double Longest => Math.Max(longestEnded, game.Now - (since ?? game.Now));

    public void Begin()
    {
        Count += IsOn ? 0 : 1;
        since ??= game.Now;
    }

    public void End()
    {
        longestEnded = Longest;
        since = null;
    }
}

namespace Greenstack.Balance;

/// <summary>Something that the tables are tuned to, and what was measured.</summary>
internal sealed record Aim(string Wanted, string Measured, bool IsMet)
{
    /// <summary>It takes a whole month to measure; a shorter run says nothing about it.</summary>
    public bool NeedsMonth { get; init; }

    public override string ToString() => $"{(IsMet ? "met    " : "NOT MET")}  {Wanted}: {Measured}";
}

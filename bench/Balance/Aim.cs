namespace Greenstack.Balance;

/// <summary>Something that the tables are tuned to, and what was measured of it.</summary>
internal sealed record Aim(string Wanted, string Measured, bool IsMet)
{
    /// <summary>Only a whole month can tell; a shorter run says nothing about it.</summary>
    public bool NeedsMonth { get; init; }

    public override string ToString() => $"{(IsMet ? "met    " : "NOT MET")}  {Wanted}: {Measured}";
}

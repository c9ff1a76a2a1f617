namespace Greenstack.Game;

/// <summary>Something wrong in the design data.</summary>
/// <param name="Table">The member of <see cref="GameSettings"/>.</param>
/// <param name="Row">Identifies the row within its table; empty if the whole table is meant.</param>
public sealed record DesignProblem(string Table, string Row, string Message)
{
    /// <summary>
    /// The game can still be played, because code that comes across the row finds nothing behind it and skips it.
    /// </summary>
    public bool IsHarmless { get; init; }

    public override string ToString() => Row.Length == 0 ? $"{Table}: {Message}" : $"{Table}, row {Row}: {Message}";
}

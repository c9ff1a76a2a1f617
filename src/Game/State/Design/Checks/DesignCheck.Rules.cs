using System.Runtime.CompilerServices;

namespace Greenstack.Game;

// The rules that the checks are made of. Messages take the names of tables and members from the calling code.
public sealed partial class DesignCheck
{
    private static string MemberOf(string expression) => expression[(expression.LastIndexOf('.') + 1)..];

    private void Report(string row, string message) => problems.Add(new DesignProblem(table, row, message));

    private void Require(bool holds, string row, string message)
    {
        if (!holds)
            Report(row, message);
    }

    /// <summary>For a mistake that players would notice, but that is no reason to refuse a downloaded document.</summary>
    private void Expect(bool holds, string row, string message)
    {
        if (!holds)
            problems.Add(new DesignProblem(table, row, message) { IsHarmless = true });
    }

    /// <summary>Starts on a table. Problems reported from now on belong to it.</summary>
    private T Table<T>(T rows, [CallerArgumentExpression(nameof(rows))] string name = "")
    {
        table = MemberOf(name);
        return rows;
    }

    /// <summary>Starts on a table and requires every row to have a key of its own.</summary>
    private HashSet<string> Keys<T>(T[] rows, Func<T, string> keyOf, [CallerArgumentExpression(nameof(rows))] string name = "")
    {
        HashSet<string> keys = [];
        foreach ((int position, T row) in Table(rows, name).Index())
        {
            string key = keyOf(row);
            if (key.Length == 0)
                Report($"#{position + 1}", "has no key");
            else
                Require(keys.Add(key), key, "its key is used twice");
        }

        return keys;
    }

    private void Above(double bound, double value, string row = "", [CallerArgumentExpression(nameof(value))] string name = "")
    {
        if (value <= bound)
            Report(row, $"{MemberOf(name)} must be above {bound}, but is {value}");
    }

    private void NotNegative(double value, string row, [CallerArgumentExpression(nameof(value))] string name = "")
    {
        if (value < 0)
            Report(row, $"{MemberOf(name)} must not be negative");
    }

    private void Refers(
        string key, HashSet<string> known, string row, [CallerArgumentExpression(nameof(key))] string name = "") =>
        MustExist(key, known, row, name, areDeadEndsHarmless);

    /// <summary>For rows that are only looked up through their owner, so that one whose owner is gone does no harm.</summary>
    private void BelongsTo(
        string owner, HashSet<string> known, string row, [CallerArgumentExpression(nameof(owner))] string name = "") =>
        MustExist(owner, known, row, name, isHarmless: true);

    private void MustExist(string key, HashSet<string> known, string row, string name, bool isHarmless)
    {
        if (known.Contains(key))
            return;
        string message = $"{MemberOf(name)} names \"{key}\", which doesn't exist";
        problems.Add(new DesignProblem(table, row, message) { IsHarmless = isHarmless });
    }

    private void MayRefer(string key, HashSet<string> known, string row, [CallerArgumentExpression(nameof(key))] string name = "")
    {
        if (key.Length > 0)
            Refers(key, known, row, name);
    }

    /// <summary>Requires numbers that are consecutive, without gaps or repeats. There must be at least one.</summary>
    private void Counts(IEnumerable<int> numbers, int first, string row, string name)
    {
        int expected = first;
        foreach (int number in numbers)
        {
            if (number != expected)
            {
                Report(row, $"{name} {expected} is expected where {number} stands");
                return;
            }

            expected++;
        }

        Require(expected > first, row, $"{name} {first} is missing");
    }
}

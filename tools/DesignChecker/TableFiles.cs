using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization;
using Greenstack.Services;

namespace Greenstack.DesignChecker;

/// <summary>The files in which the tables are authored.</summary>
internal sealed class TableFiles(string folder)
{
    // The game ignores unknown keys, so that old builds can read new documents. Here that would hide an author's mistake.
    private static readonly JsonSerializerOptions Strict = new(GameJson.Options)
    {
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
    };

    private readonly string[] files =
        [.. Directory.GetFiles(folder, "*.jsonc", SearchOption.AllDirectories).Order(StringComparer.Ordinal)];

    /// <summary>Unknown tables, unknown keys and values of the wrong kind.</summary>
    public IEnumerable<Finding> CheckShapes() => files.Select(CheckShape).OfType<Finding>();

    /// <summary>
    /// The first line of the problem's table that names its row, or else the top of the table. A row made by the calendar
    /// isn't in any table, so there it is the line with the wrong value, which is the same for every date.
    /// </summary>
    public Finding Locate(DesignProblem problem)
    {
        string subject = problem.Message.Split(' ')[0];
        string key = problem.Row.Length > 0 ? problem.Row.Split(' ')[0] : subject;
        string[] ofTable = Array.FindAll(files, file => TableOf(file) == problem.Table);
        if (FindLine(ofTable, $"\"{key}\"", problem) is { } row)
            return row;

        string value = problem.Message.Split('"') is [_, var quoted, ..] ? quoted : key;
        string[] ofCalendar = Array.FindAll(files, file =>
            TableOf(file) == Calendar.TableName && Path.GetFileNameWithoutExtension(file) == problem.Table);
        string[] hints = [$"\"{subject}\": \"{value}\"", $"\"{value}\"", $"\"{problem.Table}\""];
        return hints.Select(hint => FindLine(ofCalendar, hint, problem with { Row = "" })).OfType<Finding>().FirstOrDefault()
            ?? new Finding(ofTable.FirstOrDefault(folder), 1, $"{problem}");
    }

    /// <summary>
    /// A key stands at the beginning of its row. Further along a line, the same text is a reference to that row.
    /// </summary>
    private static Finding? FindLine(string[] among, string text, DesignProblem problem)
    {
        IEnumerable<Finding> mentions =
            from file in among
            from line in File.ReadLines(file).Index()
            let column = line.Item.IndexOf(text, StringComparison.Ordinal)
            where column >= 0
            orderby line.Item.AsSpan(0, column).Count(','), line.Index
            select new Finding(file, line.Index + 1, $"{problem}");
        return mentions.FirstOrDefault();
    }

    private static void ReadTable(string name, string json)
    {
        FieldInfo table = typeof(GameSettings).GetField(name) ?? throw new JsonException($"The game has no table \"{name}\".");
        JsonSerializer.Deserialize(json, table.FieldType, Strict);
    }

    /// <summary>Reads one row of each turn as a row of its table.</summary>
    private static void ReadCalendar(string json)
    {
        foreach ((string table, CalendarPattern pattern) in Calendar.ReadPatterns(json))
        {
            DateTimeOffset lastTurn = pattern.First.AddHours(pattern.EveryHours * pattern.Turns.Length);
            ReadTable(table, $"[{string.Join(',', pattern.RowsBetween(pattern.First, lastTurn))}]");
        }
    }

    private string TableOf(string file) =>
        Path.GetFileNameWithoutExtension(Path.GetRelativePath(folder, file).Split(Path.DirectorySeparatorChar)[0]);

    private Finding? CheckShape(string file)
    {
        try
        {
            if (TableOf(file) == Calendar.TableName)
                ReadCalendar(File.ReadAllText(file));
            else
                ReadTable(TableOf(file), File.ReadAllText(file));
            return null;
        }
        catch (JsonException fault)
        {
            return new Finding(file, (fault.LineNumber ?? 0) + 1, fault.Message);
        }
    }
}

/*
 * Reads settings from text files into layers and answers typed lookups from them. OnWake adds the
 * layers in order of precedence, and Find takes the first one that has the key, so moving an
 * AddLayer call changes which file wins. ParseString fixes the type of each value on reading; a
 * getter returns its fallback if the key is missing or the stored type is another.
 */
using System.Globalization;

namespace Greenstack.Game;

/// <summary>
/// Lines of "key=value" outside the design document. A file in the data folder overrides the packaged values,
/// and in development mode the developer's files override both.
/// </summary>
public sealed class LocalConfig : BaseGameManager<LocalConfig>
{
    private const string liveConfigLocalPath = "/LiveConfig.txt";

    private readonly List<Dictionary<string, object>> layers = [];

    /// <summary>Set before the component wakes.</summary>
    public bool skipDevConfigOnDevice { get; set; } = true;

    /// <exception cref="FormatException">A key occurs twice, or something that looks like a number isn't one.</exception>
    public static Dictionary<string, object> ParseString(string text)
    {
        Dictionary<string, object> values = [];
        foreach (string line in text.Replace("\r", "").Split('\n'))
        {
            // Only the first "=" separates, so "a=b=c" gives "a" the value "b=c". Lines without
            // one are skipped, and spaces are kept.
            if (!line.StartsWith('#') && line.Split('=', 2) is [var key, var value] && !values.TryAdd(key, ParseValue(value)))
                throw new FormatException($"The key \"{key}\" is given twice.");
        }

        return values;
    }

    /// <summary>
    /// Numbers are stored as doubles, and the cast cuts off the fraction: 2.9 becomes 2.
    /// </summary>
    public int GetInt(string key, int fallback) => (int)GetDouble(key, fallback);

    public float GetFloat(string key, float fallback) => (float)GetDouble(key, fallback);

    public double GetDouble(string key, double fallback) => Find(key) as double? ?? fallback;

    public string GetString(string key, string fallback) => Find(key) as string ?? fallback;

    public bool GetBool(string key, bool fallback) => Find(key) as bool? ?? fallback;

    protected override void OnWake()
    {
        base.OnWake();
        if (BuildInfoManager.DevelopmentMode && !skipDevConfigOnDevice)
        {
            if (!AddPackagedLayer("Config/DevConfig.txt"))
                Log.Error("There was a problem while loading the developer config!");
            AddPackagedLayer("Config/DefaultDevConfig.txt");
        }

        if (FileHelper.Exists(liveConfigLocalPath))
            AddLayer(liveConfigLocalPath, FileHelper.ReadAllText(liveConfigLocalPath));
        AddPackagedLayer("Config/DefaultLiveConfig.txt");
    }

    /// <summary>
    /// "-3" and "12.5" become doubles, while "10:30" and "1e5" stay text because of the colon and
    /// the letter. "1-2" passes the test but fails to parse, which throws.
    /// </summary>
    private static object ParseValue(string value) => value switch
    {
        "true" => true,
        "false" => false,
        ['-' or (>= '0' and <= '9'), ..] when !value.Any(c => char.IsAsciiLetter(c) || c is '_' or ':' or '~' or '*') =>
            double.Parse(value, CultureInfo.InvariantCulture),
        _ => value,
    };

    /// <summary>
    /// A key hides the same key in later layers even if its value has the wrong type for the
    /// getter.
    /// </summary>
    private object? Find(string key) => layers.Find(layer => layer.ContainsKey(key))?[key];

    private bool AddPackagedLayer(string path)
    {
        if (FileHelper.LoadResource(path) is not { } text)
            return false;
        AddLayer(path, text);
        return true;
    }

    private void AddLayer(string path, string text)
    {
        try
        {
            // ParseString throws before anything is added, so one bad line drops the whole file.
            layers.Add(ParseString(text));
        }
        catch (FormatException)
        {
            Log.Error($"Possible Syntax Error in {path}");
        }
    }
}

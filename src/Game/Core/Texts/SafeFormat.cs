using System.Globalization;

namespace Greenstack.Game;

/// <summary>Fills patterns that come from text tables and design data, where a stray brace must not stop the game.</summary>
public static class SafeFormat
{
    /// <summary>The pattern with "{0}", "{1}" and so on filled in, or unchanged if it doesn't fit the arguments.</summary>
    public static string Apply(string pattern, params ReadOnlySpan<object?> args)
    {
        try
        {
            return string.Format(CultureInfo.InvariantCulture, pattern, args);
        }
        catch (FormatException)
        {
            return pattern;
        }
    }
}

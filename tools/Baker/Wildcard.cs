using System.IO.Enumeration;

namespace Greenstack.Baker;

/// <summary>Patterns in which a star stands for any run of characters, slashes included.</summary>
internal static class Wildcard
{
    public static bool Matches(string pattern, string text) =>
        FileSystemName.MatchesSimpleExpression(pattern, text, ignoreCase: false);

    public static bool MatchesAny(IEnumerable<string> patterns, string text) => patterns.Any(pattern => Matches(pattern, text));
}

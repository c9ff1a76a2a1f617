namespace Greenstack.Game;

/// <summary>For words that come from other players, links and servers.</summary>
public static class OutsideText
{
    public const int LongestName = 20;
    public const int LongestLine = 200;
    public const int LongestMessage = 2000;

    /// <summary>The text, cut to a maximum length and without working tags. Line breaks stay.</summary>
    public static string Plain(string? text, int longest = LongestMessage)
    {
        text ??= "";
        string cut = text.Length > longest ? $"{text.AsSpan(0, longest - 1)}…" : text;
        return string.Concat(cut.Where(IsPrintable).Select(letter => letter == '<' ? '‹' : letter));
    }

    /// <summary>The same on one line.</summary>
    public static string Line(string? text, int longest = LongestLine) => Plain(text, longest).Replace('\n', ' ');

    public static string Name(string? name) => Line(name, LongestName);

    private static bool IsPrintable(char letter) => letter == '\n' || !(char.IsControl(letter) || char.IsSurrogate(letter));
}

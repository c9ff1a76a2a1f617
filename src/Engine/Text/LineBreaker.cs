/*
 * Splits a run of letters into lines, given as index ranges into that same run, so they hold only
 * until the letters change. Break walks the letters once, remembering the last place where a line
 * may end, and MakeLine trims and measures the result.
 */
namespace Greenstack.Engine;

/// <summary>A run of letters on one line, without its trailing blanks; <paramref name="Size"/> is that of its largest.</summary>
internal readonly record struct TextLine(int First, int End, float Width, float Size);

internal static class LineBreaker
{
    /// <summary>Breaks at line feeds, and after a blank or hyphen where the line would grow too wide.</summary>
    public static void Break(ReadOnlySpan<Letter> letters, float maxWidth, List<TextLine> lines)
    {
        lines.Clear();
        int first = 0;
        int lastChance = 0;
        float width = 0;
        for (int i = 0; i < letters.Length; i++)
        {
            char value = letters[i].Value;
            width += letters[i].Advance;
            if (value == '\n')
            {
                lines.Add(MakeLine(letters, first, i + 1));
                (first, width) = (i + 1, 0);
            }
            else if (value != ' ' && width > maxWidth && lastChance > first)
            {
                // With letters 1 wide and a limit of 5, "abc def" overflows at "e"; the line ends
                // after the blank and the next starts with "de", width 2. A word without a break
                // stays whole and sticks out.
                lines.Add(MakeLine(letters, first, lastChance));
                first = lastChance;
                width = WidthOf(letters[first..(i + 1)]);
            }

            // "Well-known" may break after its hyphen, "-5" may not.
            if (value == ' ' || (value == '-' && i > first && char.IsLetter(letters[i - 1].Value)))
                lastChance = i + 1;
        }

        if (first < letters.Length)
            lines.Add(MakeLine(letters, first, letters.Length));
    }

    private static TextLine MakeLine(ReadOnlySpan<Letter> letters, int first, int end)
    {
        float size = 0;
        foreach (Letter letter in letters[first..end])
            size = Math.Max(size, letter.Size);
        // The size was taken before trimming, so an empty line keeps its line feed's height.
        while (end > first && letters[end - 1].Value is ' ' or '\n')
            end--;
        return new TextLine(first, end, WidthOf(letters[first..end]), size);
    }

    private static float WidthOf(ReadOnlySpan<Letter> letters)
    {
        float width = 0;
        foreach (Letter letter in letters)
            width += letter.Advance;
        return width;
    }
}

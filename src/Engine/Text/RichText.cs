/*
 * Turns tagged text into a flat list of letters that carry their own weight, size and colour. Read
 * walks the characters and hands what stands between angle brackets to TryApply, which changes the
 * current look or refuses the tag. Sizes and colours nest on two small stacks, while bold is a
 * plain switch.
 */
using System.Globalization;

namespace Greenstack.Engine;

/// <summary>A letter with its look, as <see cref="RichText"/> reads it.</summary>
internal readonly record struct Letter(char Value, FontWeight Weight, float Size, Color Color)
{
    /// <summary>
    /// Computed once from the constructor's values, so a copy made with another Size would keep the
    /// old advance. A line feed adds no width.
    /// </summary>
    public float Advance { get; } = Value == '\n' ? 0 : Typeface.Of(Weight).Advance(Value) * Size;
}

/// <summary>
/// Reads the tags &lt;color=green&gt;, &lt;color=#rrggbb&gt;, &lt;size=18&gt;, &lt;size=150%&gt;, &lt;b&gt; and &lt;br&gt;.
/// Anything else is text.
/// </summary>
internal ref struct RichText
{
    /// <summary>
    /// Counts the style's own entry, so seven tags of a kind can nest.
    /// </summary>
    private const int DeepestNesting = 8;

    private readonly TextStyle style;
    private Nesting<Color> colors;
    private Nesting<float> sizes;
    private bool isBold;

    private RichText(TextStyle style, Span<Color> colorSpace, Span<float> sizeSpace)
    {
        this.style = style;
        colors = new Nesting<Color>(colorSpace, style.Color);
        sizes = new Nesting<float>(sizeSpace, style.Size);
    }

    public static void Read(ReadOnlySpan<char> text, TextStyle style, List<Letter> letters)
    {
        var reader = new RichText(style, stackalloc Color[DeepestNesting], stackalloc float[DeepestNesting]);
        for (int i = 0; i < text.Length; i++)
        {
            char letter = text[i];
            // The length is the distance to the bracket's end: in "<b>x" it is 2, the tag is "b",
            // and skipping 2 plus the loop's own step lands on "x". A refused tag falls through,
            // and its bracket is added as a letter.
            if (letter == '<' && text[i..].IndexOf('>') is > 0 and int length)
            {
                ReadOnlySpan<char> tag = text.Slice(i + 1, length - 1);
                if (tag is "br")
                {
                    letter = '\n';
                    i += length;
                }
                else if (reader.TryApply(tag))
                {
                    i += length;
                    continue;
                }
            }

            FontWeight weight = reader.isBold ? FontWeight.Bold : style.Weight;
            // Dropping carriage returns makes a Windows line end count as one break.
            if (letter != '\r')
                letters.Add(new Letter(letter, weight, reader.sizes.Top, reader.colors.Top));
        }
    }

    private bool TryApply(scoped ReadOnlySpan<char> tag)
    {
        if (tag is "b" or "/b")
            isBold = tag is "b";
        else if (tag is "/color")
            colors.Pop();
        else if (tag is "/size")
            sizes.Pop();
        else if (tag.StartsWith("color=") && ParseColor(tag["color=".Length..].Trim('"')) is { } color)
            colors.Push(color);
        else if (tag.StartsWith("size=") && ParseSize(tag["size=".Length..].Trim('"')) is { } size)
            sizes.Push(size);
        else
            return false;
        return true;
    }

    private readonly float? ParseSize(scoped ReadOnlySpan<char> value)
    {
        if (!float.TryParse(value.TrimEnd('%'), CultureInfo.InvariantCulture, out float number)
            || number is not (> 0 and <= 1000))
            return null;
        // A percentage refers to the style's size, not the enclosing tag's: at size 16, 150% gives
        // 24 at any depth.
        return value.EndsWith('%') ? style.Size * number / 100 : number;
    }

    private readonly Color? ParseColor(scoped ReadOnlySpan<char> value)
    {
        // Dark letters mean a light ground, where a named colour must be deep to be legible. Among light
        // letters it must be bright.
        bool onPaper = style.Color.R + style.Color.G + style.Color.B < 3 * 128;
        ReadOnlySpan<char> hex = value switch
        {
            "green" => onPaper ? "2c9426" : "8df05a",
            "red" => onPaper ? "d92b4b" : "ff8a8d",
            "yellow" => onPaper ? "c97a00" : "ffc93c",
            "white" => "ffffff",
            _ => value.TrimStart('#'),
        };
        if (hex.Length is not (6 or 8) || !uint.TryParse(hex, NumberStyles.AllowHexSpecifier, null, out uint packed))
            return null;
        // Six digits are shifted up and made opaque, so 2c9426 becomes 2c9426ff; eight digits
        // bring their own alpha last.
        uint rgba = hex.Length == 6 ? (packed << 8) | 0xff : packed;
        return new Color((byte)(rgba >> 24), (byte)(rgba >> 16), (byte)(rgba >> 8), (byte)rgba);
    }

    /// <summary>A small stack that can't be emptied or overfilled by badly paired tags.</summary>
    private ref struct Nesting<T>
    {
        private readonly Span<T> items;
        private int top;

        public Nesting(Span<T> space, T outermost)
        {
            items = space;
            items[0] = outermost;
        }

        public readonly T Top => items[top];

        /// <summary>
        /// On a full stack the new item replaces the top one.
        /// </summary>
        public void Push(T item) => items[top = Math.Min(top + 1, items.Length - 1)] = item;

        /// <summary>
        /// The outermost item stays, so a surplus closing tag falls back to the style.
        /// </summary>
        public void Pop() => top = Math.Max(top - 1, 0);
    }
}

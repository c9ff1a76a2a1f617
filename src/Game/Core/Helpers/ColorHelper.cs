namespace Greenstack.Game;

/// <summary>Colours to and from "#RRGGBB", lighter and darker.</summary>
public static class ColorHelper
{
    private const string HexDigits = "0123456789ABCDEF";

    public static string GetHex(int dec) => HexDigits.Substring(dec, 1);

    /// <summary>The value of one upper-case digit; 0 for any other text.</summary>
    public static int HexToInt(string hexChar) => hexChar is [char digit] ? Math.Max(HexDigits.IndexOf(digit), 0) : 0;

    public static string ColorToHex(Color color) => $"#{color.R:X2}{color.G:X2}{color.B:X2}";

    /// <summary>The opaque colour of six digits, with or without "#"; what follows them is ignored.</summary>
    /// <exception cref="FormatException">There are no six hexadecimal digits.</exception>
    public static Color HexToColor(string hex)
    {
        ReadOnlySpan<char> digits = hex.AsSpan(hex.StartsWith('#') ? 1 : 0);
        if (digits.Length < 6)
            throw new FormatException($"'{hex}' is no colour.");
        byte[] channels = Convert.FromHexString(digits[..6]);
        return new Color(channels[0], channels[1], channels[2]);
    }

    public static Color Lighten(Color inColor, float amount) => Blend(inColor, Color.White, amount);

    public static Color Darken(Color inColor, float amount) => Blend(inColor, Color.Black, amount);

    // Color.Lerp would clamp the amount.
    private static Color Blend(Color from, Color to, float amount) =>
        new(Microsoft.Xna.Framework.Vector4.Lerp(from.ToVector4(), to.ToVector4(), amount));
}

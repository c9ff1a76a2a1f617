namespace Greenstack.Game;

public static partial class EngineExtensions
{
    /// <summary>An amount as every screen shows it, such as "1.5 K".</summary>
    public static string Readable(this double d, int precision = 1) => NumberFormat.LetterSuffix(d, precision);
}

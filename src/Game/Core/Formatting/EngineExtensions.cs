namespace Greenstack.Game;

public static partial class EngineExtensions
{
    /// <summary>A short form of an amount, such as "1.5 K". Labels use <see cref="Money.ToFigure"/>.</summary>
    public static string Readable(this double d, int precision = 1) => NumberFormat.LetterSuffix(d, precision);
}

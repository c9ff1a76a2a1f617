namespace Greenstack.Game;

public static partial class EngineExtensions
{
    /// <summary>An amount in short, such as "1.5 K". Labels take <see cref="Money.ToFigure"/>.</summary>
    public static string Readable(this double d, int precision = 1) => NumberFormat.LetterSuffix(d, precision);
}

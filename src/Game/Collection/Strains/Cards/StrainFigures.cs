using System.Globalization;

namespace Greenstack.Game;

/// <summary>The figures of a strain, as screens write them.</summary>
public static class StrainFigures
{
    /// <summary>Small rates keep their decimals. Otherwise a first level could read as 0, and the next as no better.</summary>
    public static string Rate(double perSecond) => LocalizationController.Format("label-rate-wData", "\n", perSecond switch
    {
        < 10 => perSecond.ToString("0.##", CultureInfo.InvariantCulture),
        < 100 => perSecond.ToString("0.#", CultureInfo.InvariantCulture),
        _ => perSecond.ToFigure(),
    });

    /// <summary>The time from one harvest to the next, including the worker's walk. The rates are calculated with it.</summary>
    public static string GrowTime(StrainSetting strain, StrainPropertySetting? yield) =>
        Seconds((yield?.Duration ?? strain.Duration) + GameSettingsManager.Instance.Defaults.WalkTimeBetweenPlants);

    public static string Seconds(float seconds) =>
        LocalizationController.Format("label-strain-seconds", seconds.ToString("0.##", CultureInfo.InvariantCulture));
}

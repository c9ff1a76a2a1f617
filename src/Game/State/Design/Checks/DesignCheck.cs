using System.Collections;
using System.Reflection;

namespace Greenstack.Game;

/// <summary>
/// Finds what would stop the game or quietly spoil it in a design document: values that must not be 0, gaps in
/// levels and bands, references to rows that don't exist. It needs no running game.
/// </summary>
public sealed partial class DesignCheck
{
    /// <summary>The clock ignores frames that are longer than its limit, so the limit must allow for slow ones.</summary>
    private const double SlowFrameSeconds = 0.5;

    /// <summary>The most people that a booster may add, since each of them is a figure in the scene.</summary>
    private const int MostHeads = 50;

    private readonly GameSettings settings;
    private readonly List<DesignProblem> problems = [];
    private string table = "";

    /// <summary>The tables being checked aren't essential, and may refer to rows that don't exist.</summary>
    private bool areDeadEndsHarmless;

    private DesignCheck(GameSettings settings) => this.settings = settings;

    public static List<DesignProblem> Run(GameSettings settings)
    {
        var check = new DesignCheck(settings);
        check.CheckValues();

        // The other checks rely on there being no nulls.
        if (check.problems.Count == 0)
        {
            check.CheckDefaults();
            check.CheckTimeSkipCosts();
            check.CheckPlaces();
            check.CheckCollection();
            check.areDeadEndsHarmless = true;
            check.CheckRewards();
            check.CheckOffers();
            check.CheckLiveOps();
        }

        return check.problems;
    }

    private void CheckValues()
    {
        foreach (FieldInfo field in typeof(GameSettings).GetFields())
        {
            table = field.Name;
            CheckValue(field.GetValue(settings), "", field.Name);
        }
    }

    /// <summary>
    /// Checks that no row is null, numbers are finite, enumerations have a valid value, and head counts are modest.
    /// </summary>
    private void CheckValue(object? value, string row, string name)
    {
        switch (value)
        {
            case double.NaN or double.PositiveInfinity or double.NegativeInfinity:
            case float.NaN or float.PositiveInfinity or float.NegativeInfinity:
                Report(row, $"{name} is not a finite number");
                break;
            case Enum member and not CurveType when !Enum.IsDefined(member.GetType(), member):
                Report(row, $"{name} can't be {member}");
                break;
            case Booster { CountsHeads: true, BoosterEffect: > MostHeads } booster:
                Report(row, $"{booster.BoosterType} must not exceed {MostHeads}");
                break;
            case null or string or ValueType:
                break;
            case IDictionary map:
                foreach (DictionaryEntry entry in map)
                    CheckElement(entry.Value, $"{entry.Key}", name);
                break;
            case IList list:
                for (int i = 0; i < list.Count; i++)
                    CheckElement(list[i], row.Length == 0 ? $"#{i + 1}" : $"{row} {name} #{i + 1}", name);
                break;
            default:
                foreach (FieldInfo field in value.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance))
                    CheckValue(field.GetValue(value), row, field.Name);
                break;
        }
    }

    private void CheckElement(object? element, string row, string name)
    {
        Require(element is not null, row, "is null");
        CheckValue(element, row, name);
    }

    private void CheckDefaults()
    {
        table = nameof(settings.SettingID);
        Require(settings.SettingID.Length > 0, "", "is missing");

        table = nameof(settings.Defaults);
        DefaultSettings d = settings.Defaults;
        Above(SlowFrameSeconds, d.MaxTimeDeltaFromUpdate);
        Above(0, d.MaxSecondsIdleIncome);
        Above(0, d.LocalSaveInterval);
        Above(0, d.CloudSaveCarrierInterval);
        Above(0, d.CloudSaveWiFiInterval);
        Above(0, d.StrainBaseProfit);
        Above(0, d.GrowRoomMaxTouchesPerSecond);
        Above(0, d.TopConveyorSpeed);
        Above(0, d.GrowTableConveyorSpeed);
        NotNegative(d.WalkTimeBetweenPlants, "");
        NotNegative(d.LoadTime, "");
        NotNegative(d.UnloadTime, "");
        NotNegative(d.CartDistancePerPlot, "");
        NotNegative(d.CartDistancePerRoom, "");
        Above(0, d.CartSpeedBase);
        Above(0, d.CartSpeedBack);
        Above(0, d.CartMaxSpeed);
        Above(0, d.ProcessingDurationBase);
        Above(0, d.DispensaryCustomerRate);
        Above(0, d.DispensaryBaseCustomerSpeed);
        Above(0, d.GemCostPerLazyTokin);
        Above(0, d.LazyPurchaseMaxSeconds);
        Above(0, d.ScrollingMomentumDampner);
        Above(0, d.ScrollingSpringStrength);
        Above(1, d.BalancedIdleRatio);
        Above(1, d.AdViewMultiplierBoost);
        Above(3600, d.AdViewMultiplierBoostMaxTime);
    }

    private void CheckTimeSkipCosts()
    {
        Keys(settings.TimeSkipCosts, band => band.Key);
        Require(settings.TimeSkipCosts.Length > 0, "", "needs at least one band");
        double reached = 0;
        foreach (TimeSkipCostSetting band in settings.TimeSkipCosts)
        {
            Require(band.MinSeconds == reached, band.Key, $"must begin at {reached} seconds, where the band before it ends");
            Above(band.MinSeconds, band.MaxSeconds, band.Key);
            Require(band.MinGemTarget >= 0 && band.MaxGemTarget >= band.MinGemTarget, band.Key,
                "its price must rise from 0 or more");
            reached = band.MaxSeconds;
        }
    }
}

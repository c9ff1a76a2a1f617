/*
 * Checks countries, locations, plots, renovations and the curves behind the rooms. CheckPlaces
 * fills countries and locations before anything else, because its own later steps and the checks
 * of collection, rewards and events look ids up in them. It then goes through each location with
 * its plots, each country with its milestones, and finally the renovations and curves, which hang
 * on location and balance ids.
 */
namespace Greenstack.Game;

// Countries, locations and what is built in them.
public sealed partial class DesignCheck
{
    private const int HighestLevel = 10_000;

    private static readonly string[] RoomCurves =
        ["bottlingProduction_", "bottlingLevel_", "dispensaryProfit_", "dispensaryLevel_"];

    private HashSet<string> countries = [];
    private HashSet<string> locations = [];

    private void CheckPlaces()
    {
        countries = Keys(settings.Countries, row => row.Id);
        locations = Keys(settings.LocationSettings, row => row.LocationId);
        Require(locations.Contains("1"), "", "location \"1\", where the game begins, is missing");
        // The plot groups of all locations are checked as one list, so an id has to be unique
        // across locations and not just within one.
        Keys([.. settings.LocationSettings.SelectMany(location => location.PlotGroups)], group => group.PlotGroupId, table);
        foreach (LocationGameSettings location in settings.LocationSettings)
        {
            CheckLocation(location);
            CheckPlots(location);
        }

        foreach (CountrySetting country in Table(settings.Countries))
            CheckCountry(country);

        CheckRenovations();
        CheckCurves();
    }

    private void CheckLocation(LocationGameSettings location)
    {
        string id = location.LocationId;
        Require(EventManager.IsEventId(id) || int.TryParse(id, out _), id,
            "LocationId must be a whole number or begin with \"event\"");
        Refers(location.CountryId, countries, id);
        // Tests both directions at once: for each country, listing the location must agree with
        // being its CountryId. A location "3" of country "a" fails if "a" leaves it out, and also
        // if "b" lists it.
        Require(settings.Countries.All(country => country.Locations.Contains(id) == (country.Id == location.CountryId)), id,
            "must be among the Locations of its own country, and of no other");
        NotNegative(location.UnlockCost, id);
        Above(0, location.ManagerCostMultiplier, id);
        Above(0, location.ProcessingTapMultiplier, id);
        Above(0, location.GrowRoomTapMulitplier, id);
        // The pattern also fails on an empty array, so a location without plot groups is reported
        // here.
        Require(location.PlotGroups is [{ RenoUnlockReq: <= 1 }, ..], id, "needs a first plot group that takes no renovation");

        foreach ((int position, PlotGroupSetting group) in location.PlotGroups.Index())
        {
            string row = group.PlotGroupId;
            // Plots are numbered from 1 through all rooms: the first group starts at 1, the second
            // at PlotsPerRoom + 1, and so on. The order of the groups in the array therefore
            // matters.
            int firstPlot = (position * PlotGroupSetting.PlotsPerRoom) + 1;
            Require(group.Index == firstPlot && group.PlotCount == PlotGroupSetting.PlotsPerRoom, row,
                $"must hold {PlotGroupSetting.PlotsPerRoom} plots from Index {firstPlot} on");
            Require(group.LocationId == id, row, $"LocationId must be \"{id}\"");
            Refers(group.LocationUnlockReq, locations, row);
            NotNegative(group.Cost, row);
            NotNegative(group.TimeCost, row);
        }
    }

    private void CheckPlots(LocationGameSettings location)
    {
        string id = location.LocationId;
        Counts(location.Plots.Select(plot => plot.Index), 1, id, "plot");
        // Together with the numbering checked above, this gives each plot exactly one room.
        Require(location.Plots.Length == location.PlotGroups.Length * PlotGroupSetting.PlotsPerRoom, id,
            $"has {location.Plots.Length} plots for {location.PlotGroups.Length} plot groups");
        if (id == "1" && location.Plots is [var first, ..])
            Require(first.UnlockCost == 0, first.Key, "must be free, since a new player has no cash");

        foreach (PlotSetting plot in location.Plots)
        {
            // Later messages use this derived key rather than the plot's own, so they point to the
            // right plot even when its Key is wrong.
            string key = PlotSetting.KeyOf(id, plot.Index);
            if (plot.Key != key || plot.LocationId != id)
                Report(plot.Key, $"must have the Key \"{key}\" and the LocationId \"{id}\"");
            NotNegative(plot.UnlockCost, key);
            Above(0, plot.InitialPrice, key);
            // The limit is 1 and not 0, so that the price rises with each step instead of standing
            // still or falling.
            Above(1, plot.PriceMultipler, key);
            Above(0, plot.InitialProfit, key);
        }
    }

    private void CheckCountry(CountrySetting country)
    {
        Require(country.Locations.Length > 0, country.Id, "has no locations");
        foreach (string location in country.Locations)
            Refers(location, locations, country.Id);
        MayRefer(country.UnlockCostCountryCurrency, countries, country.Id);
        NotNegative(country.UnlockCost, country.Id);
        // TakeWhile yields the countries listed before this one. The first country has none, so it
        // passes only with an UnlockCost of 0.
        Expect(country.UnlockCost == 0 || settings.Countries.TakeWhile(row => row != country)
            .Any(row => row.Id == country.UnlockCostCountryCurrency), country.Id, "must be sold for the money of a country above it");

        CheckMilestones(country, country.PlotMilestones, nameof(country.PlotMilestones));
        CheckMilestones(country, country.ProcessingMilestones, nameof(country.ProcessingMilestones));
        CheckMilestones(country, country.DispensaryMilestones, nameof(country.DispensaryMilestones));
    }

    private void CheckMilestones(CountrySetting country, MilestoneSetting[] milestones, string name)
    {
        // Rows without a LocationId are collected under "" and serve any location of the country
        // that has no rows of its own.
        ILookup<string, int> levels = milestones.ToLookup(row => row.LocationId ?? "", row => row.Level);
        foreach (string location in country.Locations)
            Require(levels.Contains(location) || levels.Contains(""), country.Id, $"location \"{location}\" has no {name}");
        // Compares each run with its sorted, distinct self: 10, 25, 50 passes, while 25, 10 fails
        // on order and 10, 25, 25 fails on the repeat.
        foreach (IGrouping<string, int> run in levels)
            Require(run.SequenceEqual(run.Distinct().Order()), country.Id, $"{name} must be in the order of rising levels");

        // Prices are summed up and milestones applied level by level, so an absurdly high level would freeze the game.
        Require(milestones.All(row => row.Level <= HighestLevel), country.Id, $"{name} must end by level {HighestLevel}");
    }

    private void CheckRenovations()
    {
        foreach ((string location, List<LocationPrestigeSetting> stages) in Table(settings.LocationPrestige))
        {
            BelongsTo(location, locations, location);
            // Renovation stages count from 0, unlike plots and levels, and are not sorted first,
            // so they must already stand in order.
            Counts(stages.Select(stage => stage.Number), 0, location, "Number");
            foreach (LocationPrestigeSetting stage in stages)
            {
                string row = $"{location} Number {stage.Number}";
                NotNegative(stage.Cost, row);
                Above(0, stage.Multiplier, row);
                Above(0, stage.ManagerCostMultiplier, row);
            }
        }
    }

    private void CheckCurves()
    {
        foreach ((string id, List<CurveSetting> segments) in Table(settings.Curves))
        {
            // After a segment that ends at 10, the next may start at 11 or earlier, so overlaps
            // pass, but a start at 12 leaves level 11 uncovered. Adding 1L makes the sum a long,
            // so it can't overflow at the largest int.
            foreach ((CurveSetting before, CurveSetting segment) in segments.Zip(segments.Skip(1)))
                Require(segment.xMin <= before.xMax + 1L, id, $"no segment covers level {before.xMax + 1L}");
        }

        // Ordinary locations are balanced under their own id and events under their
        // LocationBalanceId. Union drops repeats, so events that share a balance are checked once.
        IEnumerable<string> balanceIds = locations.Where(id => !EventManager.IsEventId(id))
            .Union(settings.Events.Select(row => row.LocationBalanceId));
        // Each balance id needs all four curves: "1" asks for "bottlingProduction_1",
        // "bottlingLevel_1" and the two for the dispensary.
        foreach (string id in balanceIds.SelectMany(balanceId => RoomCurves.Select(curve => curve + balanceId)))
        {
            // A curve that exists but has no segments counts as missing, so Eval isn't called with
            // an empty list.
            if (settings.Curves.GetValueOrDefault(id) is { Count: > 0 } curve)
                Require(CurveValue.Eval(curve, 1) > 0, id, "must be above 0 at level 1");
            else
                Report(id, "is missing");
        }
    }
}

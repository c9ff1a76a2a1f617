namespace Greenstack.Game;

/// <summary>
/// The locations of a document, including those that its events borrow. An event without a location of its own takes place in
/// a copy of its venue, so that a document with many events needs only one shop for them.
/// </summary>
internal sealed class EventVenues
{
    public EventVenues(GameSettings settings)
    {
        Locations = [.. settings.LocationSettings];
        Countries = [.. settings.Countries];
        foreach (EventSetting liveEvent in settings.Events)
        {
            if (!Array.Exists(settings.LocationSettings, row => row.LocationId == liveEvent.Key))
                Borrow(settings, liveEvent);
        }
    }

    public List<LocationGameSettings> Locations { get; }

    public List<CountrySetting> Countries { get; }

    public Dictionary<string, List<LocationPrestigeSetting>> BorrowedRenovations { get; } = [];

    private void Borrow(GameSettings settings, EventSetting liveEvent)
    {
        string venue = liveEvent.VenueId;
        if (!EventManager.IsEventId(venue)
            || Array.Find(settings.LocationSettings, row => row.LocationId == venue) is not { } location
            || Array.Find(settings.Countries, row => row.Id == venue) is not { } country)
            return;

        Locations.Add(location.CopyFor(liveEvent));
        Countries.Add(country.CopyFor(liveEvent));
        if (settings.LocationPrestige.TryGetValue(venue, out List<LocationPrestigeSetting>? renovations))
            BorrowedRenovations[liveEvent.Key] = renovations;
    }
}

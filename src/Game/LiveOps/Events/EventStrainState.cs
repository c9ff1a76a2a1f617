namespace Greenstack.Game;

/// <summary>A strain in the player's deck for an event. Its seeds are the ones brought along, whatever its level.</summary>
public sealed class EventStrainState(string key) : StrainState(key)
{
    public string EventId = "";
    public int EventSeedCount;

    public override bool IsOnLoan => true;

    public override int MaxSeedsAvailable => IsUnlocked ? Math.Max(0, EventSeedCount) : 0;

    public override int CurrentPlacementCount
    {
        get
        {
            if (GameState.FindLocationState(EventId) is not { } shop)
                return 0;
            int count = 0;
            foreach (PlotState plot in shop.Plots)
                count += plot.StrainKey == Key ? 1 : 0;
            return count;
        }
    }

    public static EventStrainState FromStrainState(string eventId, StrainState strain) =>
        new(strain.Key) { Level = strain.Level, EventId = eventId };
}

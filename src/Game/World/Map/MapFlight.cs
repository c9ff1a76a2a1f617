namespace Greenstack.Game;

/// <summary>Flies the airship back and forth between the towns that the player has opened.</summary>
public sealed class MapFlight : Widget
{
    private const float Speed = 34;
    private const float ShipZoom = 0.62f;

    /// <summary>How far beside each town's name and cash the ship passes, on the inland side.</summary>
    private const float Berth = 110;
    private const float NameDepth = 60;

    /// <summary>How quickly the ship takes corners and turns around, per second.</summary>
    private const float Agility = 2;

    private readonly Vector2[] way;
    private readonly Airship ship = new(ShipZoom);
    private Vector2 lead;
    private int next;
    private int direction = 1;
    private float facing = 1;

    public MapFlight(MapLayout layout)
    {
        GameState state = LiveState.Required;
        MapLayout.Place[] open =
            [.. layout.Places.TakeWhile(place => state.FindLocationState(place.Id) is { IsUnlocked: true })];
        way = [.. open.Select(town => PassingPoint(town, middle: layout.Size[0] / 2))];

        Active = way.Length > 1;
        if (!Active)
            return;

        // From an event, the ship starts at the last town, since the event's island lies beyond it.
        int home = Array.FindIndex(open, place => place.Id == state.CurrentLocationId);
        next = home < 0 ? way.Length - 1 : home;
        AddChild(ship.At(0, 0)).Offset = lead = way[next];
    }

    protected override void Poll()
    {
        float seconds = Math.Min((float)FrameTime.UnscaledDelta, 0.1f);
        Vector2 ahead = way[next] - lead;
        if (ahead.Length() > Speed * seconds)
        {
            lead += Vector2.Normalize(ahead) * Speed * seconds;
        }
        else
        {
            if (next + direction < 0 || next + direction >= way.Length)
                direction = -direction;
            next += direction;
        }

        Vector2 lag = lead - ship.Offset;
        ship.Offset += lag * Agility * seconds;
        if (Math.Abs(lag.X) > 8)
            facing = Math.Sign(lag.X);
        ship.Scale = new Vector2(float.Lerp(ship.Scale.X, facing * ShipZoom, 4 * Agility * seconds), ShipZoom);
    }

    private static Vector2 PassingPoint(MapLayout.Place town, float middle) =>
        new(town.At[0] + (town.At[0] < middle ? Berth : -Berth), -town.At[1] - NameDepth);
}

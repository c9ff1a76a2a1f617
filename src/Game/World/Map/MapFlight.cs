namespace Greenstack.Game;

/// <summary>Flies the airship to and fro along the route, as far as the player has opened it.</summary>
public sealed class MapFlight : Widget
{
    private const float Speed = 34;
    private const float FlyingHeight = 46;
    private const float ShipZoom = 0.62f;

    /// <summary>It turns about at this distance from the first and the last town, so as not to hang over their names.</summary>
    private const float Clearance = 85;

    /// <summary>How quickly the ship follows the route's corners and turns about, per second.</summary>
    private const float Agility = 2;

    private readonly List<Vector2> way = [];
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
        for (int i = 0; i < open.Length; i++)
            way.AddRange(layout.RouteTo(i).Append(open[i].At).Select(at => new Vector2(at[0], FlyingHeight - at[1])));
        way.RemoveAll(point => IsOver(open[0], point) || IsOver(open[^1], point));

        Active = way.Count > 1;
        if (!Active)
            return;
        MapLayout.Place home = Array.Find(open, place => place.Id == state.CurrentLocationId) ?? open[^1];
        next = way.IndexOf(way.Where(point => !IsOver(home, point)).MinBy(point => DistanceTo(home, point)));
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
            if (next + direction < 0 || next + direction >= way.Count)
                direction = -direction;
            next += direction;
        }

        Vector2 lag = lead - ship.Offset;
        ship.Offset += lag * Agility * seconds;
        if (Math.Abs(lag.X) > 8)
            facing = Math.Sign(lag.X);
        ship.Scale = new Vector2(float.Lerp(ship.Scale.X, facing * ShipZoom, 4 * Agility * seconds), ShipZoom);
    }

    private static bool IsOver(MapLayout.Place town, Vector2 point) => DistanceTo(town, point) < Clearance;

    private static float DistanceTo(MapLayout.Place town, Vector2 point) =>
        Vector2.Distance(point, new Vector2(town.At[0], -town.At[1]));
}

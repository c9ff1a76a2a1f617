namespace Greenstack.Game;

/// <summary>Flies the airship to and fro along the route, as far as the player has opened it.</summary>
public sealed class MapFlight : Widget
{
    private const float Speed = 34;
    private const float FlyingHeight = 46;
    private const float ShipZoom = 0.62f;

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
        for (int i = 0; i < layout.Places.Length && state.FindLocationState(layout.Places[i].Id) is { IsUnlocked: true }; i++)
        {
            way.AddRange(layout.RouteTo(i).Append(layout.Places[i].At).Select(at => new Vector2(at[0], FlyingHeight - at[1])));

            // It starts a little short of the player's town, where it is in sight and hides nothing.
            if (layout.Places[i].Id == state.CurrentLocationId)
                next = i == 0 ? 4 : way.Count - 5;
        }

        Active = way.Count > 1;
        next = Math.Clamp(next, 0, Math.Max(0, way.Count - 1));
        AddChild(ship.At(0, 0)).Offset = lead = way.ElementAtOrDefault(next);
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
}

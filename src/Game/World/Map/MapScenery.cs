namespace Greenstack.Game;

/// <summary>
/// Everything on the map that can't be pressed: sea, islands, routes and flags, and the boats that rock among them.
/// </summary>
public sealed class MapScenery : Widget
{
    private const float RockingDegrees = 3;
    private const float RockingHeight = 2.5f;

    public MapScenery(MapLayout layout)
    {
        Sprite sea = SpriteCatalog.Current.Get("map/sea");
        for (float y = 0; y < layout.Size[1]; y += sea.Bounds.Height)
            AddChild(new PivotPicture(sea.Name).At(0, y));
        foreach (MapLayout.Ornament decoration in layout.Decorations)
            AddChild(Decoration(decoration));
        foreach (MapLayout.Country country in layout.Countries)
            AddChild(new PivotPicture($"map/island-{country.Id}").At(country.Island[0], country.Island[1]));
        for (int i = 0; i < layout.Places.Length; i++)
        {
            bool isTravelled = LiveState.Required.FindLocationState(layout.Places[i].Id) is { IsUnlocked: true };
            foreach (float[] dot in layout.RouteTo(i))
                AddChild(new PivotPicture(isTravelled ? "map/route-dot-done" : "map/route-dot").At(dot[0], dot[1]));
        }

        foreach (MapLayout.Country country in layout.Countries)
            AddChild(new PivotPicture($"map/flag-{country.Id}").At(country.Flag[0], country.Flag[1]));
    }

    private static PivotPicture Decoration(MapLayout.Ornament decoration)
    {
        PivotPicture picture = new PivotPicture(decoration.Sprite).At(decoration.At[0], decoration.At[1]);
        if (decoration.Sprite is not ("map/deco-boat" or "map/deco-whale"))
            return picture;
        picture.OnRefresh = () =>
        {
            // Its phase comes from its height on the map, so that no two rock in step.
            double phase = (FrameTime.RealNow * 1.3) + decoration.At[1];
            picture.Rotation = RockingDegrees * (float)Math.Sin(phase);
            picture.Offset = new Vector2(0, RockingHeight * (float)Math.Cos(phase));
        };
        return picture;
    }
}

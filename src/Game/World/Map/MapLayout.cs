namespace Greenstack.Game;

/// <summary>
/// Where everything stands on the world map, as drawn in map.json: points are [x, y] from the upper left corner.
/// </summary>
public sealed class MapLayout
{
    private const string PackagedPath = "art/sprites/map/map.json";

    private static readonly Lazy<MapLayout> Drawn = new(() =>
        GameJson.Read<MapLayout>(PackagedFiles.ReadText(PackagedPath) ?? throw new FileNotFoundException(PackagedPath))!);

    public float[] Size = [];
    public Country[] Countries = [];

    /// <summary>In the order in which the player comes to them.</summary>
    public Place[] Places = [];

    public Island Event = new();

    /// <summary>The dots between two places, under a key such as "1-2".</summary>
    public Dictionary<string, float[][]> Routes = [];

    /// <summary>What covers a locked country, measured from the middle of its island.</summary>
    public Ornament[] Clouds = [];

    public Ornament[] Decorations = [];

    public static MapLayout Current => Drawn.Value;

    /// <summary>The dots that lead to a place from the one before it.</summary>
    public float[][] RouteTo(int placeIndex) =>
        placeIndex > 0 ? Routes.GetValueOrDefault($"{Places[placeIndex - 1].Id}-{Places[placeIndex].Id}", []) : [];

    public sealed class Country
    {
        public string Id = "";
        public float[] Island = [];
        public float[] Flag = [];
        public string[] Places = [];
    }

    public sealed class Place
    {
        public string Id = "";
        public string Name = "";
        public float[] At = [];
    }

    public sealed class Island
    {
        public float[] At = [];
    }

    public sealed class Ornament
    {
        public string Sprite = "";
        public float[] At = [];
    }
}

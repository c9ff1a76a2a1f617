namespace Greenstack.Game;

/// <summary>How one location looks and sounds: the document in its bundle, from content/bundles or content/downloads.</summary>
public sealed class LocationSkin
{
    private const string PlainLook = "1";

    /// <summary>The id under which its bundle is named: a location's, or an event skin's.</summary>
    public string LocationId = "";

    /// <summary>Which set of walls, doors and streets it uses; several locations may share one.</summary>
    public string Look = PlainLook;

    /// <summary>The skyline behind the house.</summary>
    public string OutdoorSceneArt = "outdoor/skyline-1";

    public SkyKind Sky;

    /// <summary>What crosses the sky besides the clouds: "gull", "flock", "balloon".</summary>
    public string[] Flyers = [];

    public WeatherWeights Weather = new() { NoneWeight = 1 };

    public Color SignOutlineColor = Palette.Ink;

    /// <summary>Tints the band above each grow room. White leaves it as it is drawn.</summary>
    public Color TopWallColor = Color.White;

    /// <summary>Tints the wall behind the tables.</summary>
    public Color GrowRoomFloorColor = Color.White;

    /// <summary>The suffix of the staff's looks, such as "-winter".</summary>
    public string workerSkin = "";

    public string customerSkin = "";

    /// <summary>Empty where the place has no music of its own.</summary>
    public string MusicClipName = "";

    /// <summary>For an event's skin: the picture on the screens that begin and end the event.</summary>
    public string EventBeginBanner = "";

    /// <summary>The key of the text that invites the player to the event.</summary>
    public string EventTextLabel = "";

    /// <summary>The picture above the event's offers.</summary>
    public string EventStoreBanner = "";

    private readonly Dictionary<string, Sprite> found = [];

    public string SkySpriteName => $"outdoor/sky-{Sky.ToString().ToLowerInvariant()}";

    /// <summary>The atlas group with this look's pictures.</summary>
    public string ArtGroup => $"look-{Look}";

    /// <summary>
    /// This look's version of a picture such as "growroom/wall", or the plain one if there is none. Pictures that show the sky
    /// may have another version for the night. It may be asked in every frame.
    /// </summary>
    public Sprite findSprite(string spriteName)
    {
        if (!found.TryGetValue(spriteName, out Sprite? sprite))
        {
            found[spriteName] = sprite =
                (Sky == SkyKind.Night ? SpriteCatalog.Current.Find($"{spriteName}-{Look}-night") : null)
                ?? SpriteCatalog.Current.Find($"{spriteName}-{Look}")
                ?? SpriteCatalog.Current.Get(spriteName);
        }

        return sprite;
    }
}

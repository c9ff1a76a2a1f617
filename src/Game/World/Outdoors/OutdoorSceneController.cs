namespace Greenstack.Game;

/// <summary>
/// What lies around the shop: the street below it, and above it the town's sky with what flies and falls there.
/// </summary>
public sealed class OutdoorSceneController : BaseComponent
{
    /// <summary>More than the camera can ever show above the roof.</summary>
    public const float SkyHeight = 560;

    /// <summary>How far beyond the sides of the view things appear and disappear.</summary>
    private const float MinMaxPositionExtra = 110;

    private const float PavementHeight = 120;

    private readonly SpriteRenderer pavement = new();
    private readonly SpriteRenderer street = new();
    private readonly SceneObject roof = new("Roof");

    public static float MinX => ShopLayout.Left - MinMaxPositionExtra;

    public static float MaX => ShopLayout.Left + ShopLayout.Width + MinMaxPositionExtra;

    /// <summary>Holds the current location's sky; its origin lies on the roof.</summary>
    public SceneObject LocationOutdoorArtRoot { get; } = new("Sky");

    public RandomWeather Weather { get; } = new();

    /// <summary>Where the sky begins.</summary>
    public float RoofY { get => roof.Y; set => roof.Y = value; }

    protected override void OnAttach()
    {
        Owner.Add(new SortingGroup { Layer = SortingLayer.Background });
        Owner.Place(pavement, ShopLayout.Left, ShopLayout.DispensaryY);
        Owner.Place(street, ShopLayout.Left, ShopLayout.DispensaryY - PavementHeight);
        roof.Add(new SortingGroup { Bounds = new Rect(ShopLayout.Left, 0, ShopLayout.Width, SkyHeight) });
        Owner.AddChild(roof).AddChild(LocationOutdoorArtRoot);
        roof.AddChildWith(Weather);
    }

    protected override void OnStart()
    {
        Listen(GameEvents.OnLocationChanged, RefreshSkin);
        RefreshSkin();
    }

    private void RefreshSkin()
    {
        LocationSkin skin = LocationSkinManager.CurrentLocationSkin;
        pavement.Sprite = skin.findSprite("dispensary/street");
        street.Sprite = skin.findSprite("outdoor/street");
        pavement.Color = street.Color = TownSky.LightOf(skin.Sky);
        LocationOutdoorArtRoot.DestroyChildrenImmediate();
        LocationOutdoorArtRoot.AddChild(TownSky.Build(skin));
        Weather.Begin(skin.Weather);
    }
}

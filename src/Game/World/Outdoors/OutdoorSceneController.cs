namespace Greenstack.Game;

/// <summary>What lies around the shop: the street below it, and above it the sky, the town's skyline and the clouds.</summary>
public sealed class OutdoorSceneController : BaseComponent
{
    private const float PavementHeight = 120;
    private const float SkyHeight = 520;
    private const float CloudMargin = 100;

    private static readonly (string Sprite, Vector2 Start, float Speed)[] Clouds =
    [
        ("outdoor/cloud-3", new Vector2(10, 108), 6),
        ("outdoor/cloud-2", new Vector2(250, 168), 14),
        ("outdoor/cloud-1", new Vector2(460, 42), 9),
        ("outdoor/cloud-1", new Vector2(120, 280), 11),
    ];

    private readonly SpriteRenderer pavement = new();
    private readonly SpriteRenderer street = new();
    private readonly SpriteRenderer skyline = new();
    private readonly SceneObject roof = new("Roof");
    private readonly SceneObject clouds = new("Clouds");

    /// <summary>Where the sky begins.</summary>
    public float RoofY { get => roof.Y; set => roof.Y = value; }

    protected override void OnAttach()
    {
        Owner.Add(new SortingGroup { Layer = SortingLayer.Background });
        Owner.Place(pavement, ShopLayout.Left, ShopLayout.DispensaryY);
        Owner.Place(street, ShopLayout.Left, ShopLayout.DispensaryY - PavementHeight);

        Owner.AddChild(roof);
        Sprite sky = SpriteCatalog.Current.Get("outdoor/sky-day");
        roof.Place(new SpriteRenderer(sky) { Size = new Vector2(ShopLayout.Width, SkyHeight) }, ShopLayout.Left, SkyHeight);
        roof.Place(skyline, ShopLayout.Left, -70);
        roof.AddChild(clouds);
        foreach ((string sprite, Vector2 start, _) in Clouds)
            clouds.PlacePlainSprite(sprite, start.X, start.Y);
    }

    protected override void OnStart()
    {
        Listen(GameEvents.OnLocationChanged, Refresh);
        Refresh();
    }

    protected override void OnUpdate()
    {
        for (int i = 0; i < Clouds.Length; i++)
        {
            SceneObject cloud = clouds.Children[i];
            cloud.X += Clouds[i].Speed * FrameTime.Delta;
            if (cloud.X > ShopLayout.Left + ShopLayout.Width + CloudMargin)
                cloud.X = ShopLayout.Left - CloudMargin;
        }
    }

    private void Refresh()
    {
        LocationSkin skin = LocationSkinManager.CurrentLocationSkin;
        pavement.Sprite = skin.findSprite("dispensary/street");
        street.Sprite = skin.findSprite("outdoor/street");
        skyline.Sprite = AssetManager.FindSprite(skin.OutdoorSceneArt);
    }
}

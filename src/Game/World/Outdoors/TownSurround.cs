namespace Greenstack.Game;

/// <summary>What a wide window shows beside the shop: the location's sky, town and street, slightly darkened.</summary>
public sealed class TownSurround : BaseGameManager<TownSurround>, ISurround
{
    private const float StreetY = 150;

    /// <summary>How far the house casts its shadow, in steps of one unit. Wider steps would be seen as stripes.</summary>
    private const int ShadowWidth = 24;

    private static readonly Color Haze = new(Palette.Shade, 0.1f);
    private static readonly Color ShadowStep = new(Palette.Shade, 0.035f);

    private static readonly (string Sprite, Vector2 Place)[] Clouds =
    [
        ("outdoor/cloud-1", new Vector2(130, 790)),
        ("outdoor/cloud-3", new Vector2(390, 660)),
        ("outdoor/cloud-2", new Vector2(200, 540)),
        ("outdoor/cloud-2", new Vector2(420, 860)),
    ];

    public object? Edition => IsAlive && GameScene is not null ? LocationSkinManager.CurrentLocationSkin : null;

    public void Draw(DrawList list, int strip)
    {
        LocationSkin skin = LocationSkinManager.CurrentLocationSkin;
        SpriteCatalog sprites = SpriteCatalog.Current;
        Color light = TownSky.LightOf(skin.Sky);
        Rect belowStreet = Rect.FromEdges(0, StreetY, Screen.Width, Screen.Height);
        list.Add(sprites.Get(skin.SkySpriteName), Affine.Identity, belowStreet, Color.White);
        for (int i = 0; i < Clouds.Length; i++)
        {
            // Each strip leaves out a different cloud and shifts the others up or down, so that the sky doesn't repeat.
            Vector2 place = Clouds[i].Place + new Vector2(0, 37 * (((strip * (i + 2)) % 3) - 0.5f));
            if (i != (strip & 3))
                list.Add(sprites.Get(Clouds[i].Sprite), At(place), light);
        }

        // Every second strip is mirrored, so that the edges of the town and the street match.
        bool isMirrored = (Math.Abs(strip) % 2 == 0) == (strip > 0);
        Affine ground = isMirrored
            ? new Affine(-Vector2.UnitX, Vector2.UnitY, new Vector2(Screen.Width, StreetY))
            : At(new Vector2(0, StreetY));
        list.Add(sprites.Get(skin.OutdoorSceneArt), ground, TownSky.LightOfSkyline(skin.Sky));
        list.Add(skin.findSprite("outdoor/street"), ground, Color.White);

        list.Add(Sprite.White, Affine.Identity, Screen.Bounds, Haze);
        for (int width = 1; Math.Abs(strip) == 1 && width <= ShadowWidth; width++)
        {
            var step = new Rect(strip > 0 ? 0 : Screen.Width - width, 0, width, Screen.Height);
            list.Add(Sprite.White, Affine.Identity, step, ShadowStep);
        }
    }

    protected override void OnWake()
    {
        base.OnWake();
        World.Provide<ISurround>(this);
    }

    private static Affine At(Vector2 place) => new(Vector2.UnitX, Vector2.UnitY, place);
}

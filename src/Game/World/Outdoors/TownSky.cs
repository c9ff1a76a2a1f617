/*
 * Turns a location's skin into one scene object, which OutdoorSceneController builds anew whenever
 * the location changes. Build adds the layers in drawing order and takes its moving parts from
 * Clouds and Traffic, which return emitters with a pool of elements made by Drifter and Gull.
 * Those two return the element and not its object, because the emitter attaches each element's
 * Owner itself.
 */
namespace Greenstack.Game;

/// <summary>Builds a town's sky from back to front. Heights are measured from the roof.</summary>
public static class TownSky
{
    private const float HorizonY = -4;

    /// <summary>The colour that the time of day multiplies the town by.</summary>
    public static Color LightOf(SkyKind sky) => sky switch
    {
        SkyKind.Dawn => Palette.Hex(0xffe0d0),
        SkyKind.Dusk => Palette.Hex(0xffbfa6),
        SkyKind.Night => Palette.Hex(0x8088d0),
        _ => Color.White,
    };

    /// <summary>
    /// The colour that the time of day multiplies the skyline by. A skyline seen at night is already drawn that way, with its
    /// lights on.
    /// </summary>
    public static Color LightOfSkyline(SkyKind sky) => sky == SkyKind.Night ? Color.White : LightOf(sky);

    public static SceneObject Build(LocationSkin skin)
    {
        var art = new SceneObject(skin.OutdoorSceneArt);
        // Tints the clouds and flyers, and by day, dawn and dusk the skyline too. The sky picture,
        // sun, moon and stars keep their own colours.
        Color light = LightOf(skin.Sky);
        SpriteRenderer sky = art.PlacePlainSprite(skin.SkySpriteName, ShopLayout.Left, OutdoorSceneController.SkyHeight);
        sky.Size = new Vector2(ShopLayout.Width, OutdoorSceneController.SkyHeight);
        if (skin.Sky == SkyKind.Night)
        {
            art.Place(new TiledSky("outdoor/stars"));
            art.PlacePlainSprite("outdoor/moon", 400, 270, 0.8f);
        }
        else
        {
            // The sun stands at 275 by day and 100 lower at dawn and dusk.
            art.PlacePlainSprite("outdoor/sun", 30, skin.Sky == SkyKind.Day ? 275 : 175, 0.8f);
        }

        if (skin.Flyers.Contains("flock"))
            art.AddChildWith(Traffic(45, fromTheRight: true, () => Drifter("outdoor/flock", 290, -22, light)));
        if (skin.Flyers.Contains("balloon"))
            art.AddChildWith(Traffic(110, fromTheRight: false, () => Drifter("outdoor/balloon", 250, 9, light)));
        art.AddChildWith(Clouds(light));

        art.PlacePlainSprite(skin.OutdoorSceneArt, ShopLayout.Left, HorizonY).Color = LightOfSkyline(skin.Sky);
        // Added after the skyline, so gulls pass in front of the town, while the flock, balloons
        // and clouds pass behind it.
        if (skin.Flyers.Contains("gull"))
            art.AddChildWith(Traffic(22, fromTheRight: false, () => Gull(light)));
        return art;
    }

    /// <summary>
    /// Intervals run from 11 to 25 seconds, and the pre-warming spreads some clouds over the sky
    /// before it is first seen. As i runs from 0 to 8, i * 4 % 9 gives 0, 4, 8, 3, 7, 2, 6, 1, 5,
    /// so the nine clouds take nine different heights from 150 to 318, with neighbours in the pool
    /// well apart.
    /// </summary>
    private static OutdoorSceneEmitter Clouds(Color light) => new()
    {
        LoopType = EmitFrequencyType.LoopVariance,
        Frequency = 18,
        FrequencyVariance = 7,
        PreWarmOnStart = true,
        PreWarmSeconds = 70,
        ElementPool =
        [
            .. Enumerable.Range(0, 9).Select(i => Drifter($"outdoor/cloud-{(i % 3) + 1}", 150 + (i * 4 % 9 * 21), 10, light)),
        ],
    };

    /// <summary>
    /// The interval varies by a third: 45 seconds becomes 30 to 60. With two elements in the pool,
    /// an emission is skipped while both are still flying. The side must suit the sign of the
    /// flyer's speed, or it would leave the bounds as soon as it moved.
    /// </summary>
    private static OutdoorSceneEmitter Traffic(float seconds, bool fromTheRight, Func<OutdoorSceneElement> flyer) => new()
    {
        LoopType = EmitFrequencyType.LoopVariance,
        Frequency = seconds,
        FrequencyVariance = seconds / 3,
        IsInMaxPosition = fromTheRight,
        ElementPool = [flyer(), flyer()],
    };

    private static MovingOutdoorElement Drifter(string sprite, float height, float speed, Color light)
    {
        // The variance is 40% of the speed's size, so a flyer never turns round: -22 gives about
        // -31 to -13.
        var element = new MovingOutdoorElement { Speed = speed, SpeedVariance = Math.Abs(speed) * 0.4f };
        var picture = new SpriteRenderer(SpriteCatalog.Current.Get(sprite)) { Color = light };
        // The object stays reachable as the element's Owner, which is how the emitter finds it.
        _ = new SceneObject(sprite) { Y = height, Components = [picture, element] };
        return element;
    }

    private static DynamicOutdoorElement Gull(Color light)
    {
        // Two objects are needed: the outer one holds the height and drifts sideways, while the
        // inner Gull overwrites its own Y on each update to bob by 10 units.
        var gull = new DynamicOutdoorElement(() => new SceneObject("Gull") { Components = [new Gull(light)] })
        {
            Speed = 70,
            SpeedVariance = 18,
        };
        _ = new SceneObject("Flight") { Y = Jitter.Range(170, 280), Components = [gull] };
        return gull;
    }
}

/*
 * Rolls a kind of weather from the climate's weights at random intervals and shows it as two tiled
 * pictures, rain and snow, with a tinted sheet that darkens the sky. Refresh and Change set only
 * the current type and the countdown. The pictures follow in OnUpdate, where Fade moves their
 * alphas a little each frame towards what the type asks for.
 */
namespace Greenstack.Game;

/// <summary>Changes the weather above the roof every few minutes. It is only for show: no rule depends on it.</summary>
public sealed class RandomWeather : Component
{
    public const float ChangeIntervalMin = 30;
    public const float ChangeIntervalMax = 300;

    private const float FadeSeconds = 4;
    private const float DarkestOvercast = 0.38f;

    private readonly SpriteRenderer overcast = new(Sprite.White)
    {
        Color = Palette.Hex(0x3d4684, alpha: 0),
        Size = new Vector2(ShopLayout.Width, OutdoorSceneController.SkyHeight),
    };

    private readonly TiledSky rain = new("outdoor/rain") { Velocity = new Vector2(-140, -700), Alpha = 0 };
    private readonly TiledSky snow = new("outdoor/snow") { Velocity = new Vector2(0, -50), Sway = 12, Alpha = 0 };
    private WeatherWeights weights = new() { NoneWeight = 1 };
    private float secondsToChange;

    public WeatherTypes CurrentWeatherType { get; private set; } = WeatherTypes.None;

    public bool IsRaining => CurrentWeatherType is WeatherTypes.Rain or WeatherTypes.Both;

    public bool IsSnowing => CurrentWeatherType is WeatherTypes.Snow or WeatherTypes.Both;

    /// <summary>Switches to another town's climate, whose weather is there at once.</summary>
    public void Begin(WeatherWeights climate)
    {
        weights = climate;
        Refresh();
        // A step of 1 covers the whole range of alpha, so both pictures reach 0 or 1 in this call
        // instead of over FadeSeconds.
        Fade(1);
    }

    /// <summary>Picks the weather anew.</summary>
    public void Refresh() => Change(weights.Roll());

    public void Change(WeatherTypes weather)
    {
        CurrentWeatherType = weather;
        secondsToChange = Jitter.Range(ChangeIntervalMin, ChangeIntervalMax);
    }

    protected override void OnAttach()
    {
        Rect white = Sprite.White.Bounds;
        // Finds where the stretched sheet's own origin must lie for its lower left corner to land
        // on the shop's left edge at height 0. With white bounds from -0.5 to 0.5, that would be
        // half the sheet's size.
        Vector2 pivot = -white.Min / white.Size * (overcast.Size ?? default);
        Owner.Place(overcast, ShopLayout.Left + pivot.X, pivot.Y);
        Owner.Place(rain);
        Owner.Place(snow);
    }

    protected override void OnUpdate()
    {
        secondsToChange -= FrameTime.Delta;
        if (secondsToChange <= 0)
            Refresh();
        Fade(FrameTime.Delta / FadeSeconds);
    }

    private void Fade(float step)
    {
        rain.Alpha = Math.Clamp(rain.Alpha + (IsRaining ? step : -step), 0, 1);
        snow.Alpha = Math.Clamp(snow.Alpha + (IsSnowing ? step : -step), 0, 1);
        // Follows the alphas, so it needs no fade of its own: full rain gives 0.38, snow alone
        // 0.19, and both together 0.38.
        overcast.Alpha = DarkestOvercast * Math.Max(rain.Alpha, snow.Alpha / 2);
    }
}

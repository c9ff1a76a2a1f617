/*
 * Runs the outdoor scene for long stretches of game time to check its clouds, a town's weather and
 * an emitter that fires a single time.
 */
namespace Greenstack.Tests;

public sealed class OutdoorsTests : IDisposable
{
    private readonly TestGame game = TestGame.Boot();

    private static OutdoorSceneController Outdoors => GameScene.Required.Outdoors;

    public void Dispose() => game.Dispose();

    [Fact]
    public void TheSkyKeepsItsCloudsAndATownItsOwnKindsOfWeather()
    {
        game.TravelTo("7");
        HashSet<WeatherTypes> seen = [];
        for (int minute = 0; minute < 40; minute++)
        {
            // Forty rounds of a minute give both kinds of weather time to occur.
            game.Run(60, frame: 0.3);
            seen.Add(Outdoors.Weather.CurrentWeatherType);
            Assert.Contains(Outdoors.Owner.FindAllBelow<OutdoorSceneElement>(), element => element.Owner.Name.Contains("cloud"));
        }

        // Order sorts by the enum's values, hence Snow before None.
        Assert.Equal([WeatherTypes.Snow, WeatherTypes.None], seen.Order());
    }

    [Fact]
    public void AnEmitterForOnceEmitsOnce()
    {
        var emitter = new OutdoorSceneEmitter
        {
            LoopType = EmitFrequencyType.Once,
            ElementPool = [new SceneObject().Add(new MovingOutdoorElement { Speed = 500 })],
        };
        Outdoors.Owner.AddChildWith(emitter);

        game.Run(10, frame: 0.1);

        Assert.Equal(1, emitter.EmitCount);
        // The element has finished its way within the 10 seconds and is switched off again.
        Assert.False(emitter.ElementPool[0].Owner.Active);
    }
}

/*
 * Checks that skins load for the towns in the settings, that a failed load leaves the current skin
 * in place, that the scene is drawn with the new town's sprites, and which skins are preloaded
 * ahead of an event. xUnit makes a new instance for each case, so each gets its own booted
 * TestGame. Load makes the callback of LoadForNextLocation look synchronous by running the game
 * until it has answered, and the tests then read the managers' static instances.
 */
namespace Greenstack.Tests;

public sealed class LocationSkinTests : IDisposable
{
    private readonly TestGame game = TestGame.Boot();

    public void Dispose() => game.Dispose();

    [Fact]
    public void EveryLocationHasASkinWhoseArtAndMusicExist()
    {
        foreach (string id in GameSettingsManager.Instance.Settings.LocationSettings.Select(location => location.LocationId))
        {
            Assert.True(Load(id), id);
            LocationSkin skin = LocationSkinManager.Instance.CurrentLocationSkin;
            GameEvents.Trigger_LocationChanged();
            // The sprites are thrown away: the lookups run so that the check of game.Complaints at
            // the end can catch missing art.
            SpriteCatalog.Current.Get($"people/worker{skin.workerSkin}-head");
            SpriteCatalog.Current.Get($"people/customer-a{skin.customerSkin}-head");
            if (skin.MusicClipName.Length > 0)
                SoundPlayer.Current.PlayMusic(skin.MusicClipName);
        }

        Assert.Empty(game.Complaints);
    }

    [Fact]
    public void ANewSkinReplacesTheOldOneButAFailedOneDoesNot()
    {
        Assert.True(Load("2"));
        // The failing load comes second, so that the skin of "2" is there to survive it.
        Assert.False(Load("nowhere"));

        Assert.Equal("growroom/wall-2", LocationSkinManager.Instance.CurrentLocationSkin.findSprite("growroom/wall").Name);
        Assert.True(RemoteAssetManager.IsBundleLoaded("locations/2"));
        Assert.False(RemoteAssetManager.IsBundleLoaded("locations/1"));
    }

    [Fact]
    public void TheCartItsRailAndTheBuildingSiteFollowTheLook()
    {
        string[] names = ["cart", "rail", "rail-base", "rail-end", "expansion"];
        foreach (string name in names)
            SpriteCatalog.Current.Add(new Sprite($"growroom/{name}-2", SpriteCatalog.Current.Get($"growroom/{name}").Bounds));
        game.World.Draw(new DrawList());
        game.TravelTo("2");

        DraggableCamera camera = GameScene.Required.DraggableCamera;
        HashSet<string> seen = [];
        // The names drawn at both ends of the camera's range are pooled, as one view need not show
        // the whole shop.
        foreach (float height in (float[])[camera.CameraMinY, camera.CameraMaxY])
        {
            camera.Owner.Y = height;
            game.Step();
            var picture = new DrawList { SpriteLog = [] };
            game.World.Draw(picture);
            seen.UnionWith(picture.SpriteLog.Select(drawn => drawn.Sprite.Name));
        }

        Assert.Empty(names.Select(name => $"growroom/{name}-2").Except(seen));
    }

    [Theory]
    [InlineData(-1, false)]
    [InlineData(1, true)]
    [InlineData(1000, false)]
    public void TheSkinOfAnEventIsFetchedShortlyBeforeItBegins(int hoursToGo, bool isFetched)
    {
        // With 1 the event starts 3600 seconds ahead and its skin is due; with -1 it began an hour
        // ago.
        GameSettingsManager.Instance.Settings.Events =
            [new() { Key = "event-moon", LocationSkinId = "Moon", StartTimestamp = TimeManager.Time + (hoursToGo * 3600) }];

        Assert.Equal(isFetched ? ["1", "2", "Moon"] : ["1", "2"], LocationSkinManager.Instance.GetLocationIdsToPreload());
    }

    private bool Load(string locationId)
    {
        bool? answer = null;
        LocationSkinManager.Instance.LoadForNextLocation(locationId, isLoaded => answer = isLoaded);
        game.RunUntil(() => answer is not null);
        return answer is true;
    }
}

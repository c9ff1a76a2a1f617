/*
 * Exercises the asset code against a private content server: bundles, their manifest, the cache on
 * disk and remote images. Each test gets its own TestGame, which the constructor supplies with one
 * bundle before anything boots, so a test can still bend the server or the disk first. From there
 * a test boots, usually through FinishBoot, and asks for bundles through Load, which steps the
 * game until the answer is in. Restart begins another run on the same stored data, which is how
 * caching is told apart from downloading. Replies set with Answer or Intercept hold until
 * Intercept is cleared.
 */
using System.Net;

namespace Greenstack.Tests;

public sealed class AssetTests : IDisposable
{
    private const string Moon = "locations/moon";

    private readonly TestGame game = new();

    public AssetTests() => Publish(Moon, """{ "Look": "craters" }""");

    public void Dispose() => game.Dispose();

    [Fact]
    public void ABundleIsDownloadedOncePerVersionAndHeldByCount()
    {
        game.FinishBoot();
        Assert.False(RemoteAssetManager.HasBundleCached(Moon));
        Assert.Contains("craters", Load(Moon)?.Json);
        // The second load raises the count to two, so the first Unload below leaves the bundle
        // loaded and only the second lets it go.
        Load(Moon);
        RemoteAssetManager.Unload(Moon);
        Assert.True(RemoteAssetManager.IsBundleLoaded(Moon));
        RemoteAssetManager.Unload(Moon);
        Assert.False(RemoteAssetManager.IsBundleLoaded(Moon));

        // With the download answered by 404, the craters can only come from the copy that the
        // first run cached.
        game.Answer("moon.json", "", HttpStatusCode.NotFound);
        game.Restart().FinishBoot();
        Assert.Contains("craters", Load(Moon)?.Json);

        game.Intercept = null;
        // New content under the same id has to win over the cached copy, which still says craters.
        Publish(Moon, """{ "Look": "cheese" }""");
        game.Restart().FinishBoot();
        Assert.Contains("cheese", Load(Moon)?.Json);
    }

    [Fact]
    public void ABundleArrivesEvenWhereItCantBeCached()
    {
        // A plain file under the folder's name keeps the cache folder from being made, so nothing
        // can be stored.
        File.WriteAllText(DataFolder.Current.FileNamed("bundle-cache"), "a file in the folder's place");
        game.FinishBoot();

        Assert.False(RemoteAssetManager.HasBundleCached(Moon));
        Assert.NotNull(Load(Moon));
    }

    [Fact]
    public void ACachedBundleThatCantBeReadIsDownloadedAgain()
    {
        game.FinishBoot();
        Load(Moon);
        RemoteAssetManager.Unload(Moon);
        string cached = Directory.GetFiles(DataFolder.Current.FileNamed("bundle-cache"), "moon*", SearchOption.AllDirectories)[0];
        // FileShare.None holds the cached file shut until the test ends. The load has to get over
        // the failed read and fetch the bundle anew.
        using var otherProgram = new FileStream(cached, FileMode.Open, FileAccess.ReadWrite, FileShare.None);

        Assert.Contains("craters", Load(Moon)?.Json);
    }

    [Fact]
    public void ABundleIsHeldWithAllItNeedsOrNotAtAll()
    {
        // base and the moon need each other, so loading must cope with a circle. broken also needs
        // absent, which is neither listed nor published.
        Publish("manifest", """
            { "Bundles": { "base": { "Dependencies": ["locations/moon"] }, "locations/moon": { "Dependencies": ["base"] },
                           "broken": { "Dependencies": ["base", "absent"] } } }
            """);
        Publish("base", "{}");
        Publish("broken", "{}");
        game.FinishBoot();

        Assert.Null(Load("broken"));
        // base could be had, but it must not stay loaded on behalf of a bundle that failed.
        Assert.False(RemoteAssetManager.IsBundleLoaded("base"));
        Assert.NotNull(Load(Moon));
        Assert.True(RemoteAssetManager.IsBundleLoaded("base"));
    }

    [Theory]
    [InlineData("", HttpStatusCode.ServiceUnavailable)]
    [InlineData("<html>Sign in</html>", HttpStatusCode.OK)]
    public void APlayerAbroadCanStartWhileTheContentServerFails(string reply, HttpStatusCode status)
    {
        // The first run ends in location 3, so the restart has to come up there although the
        // content server gives nothing usable.
        game.FinishBoot().TravelTo("3");
        game.Answer(LocalAddresses.ContentServer, reply, status);

        game.Restart().FinishBoot();

        Assert.Equal("3", LocationSkinManager.Instance.CurrentLocationSkin.LocationId);
    }

    [Fact]
    public void ABundleArrivesOnceAServerThatFailedAtTheStartIsWell()
    {
        game.Answer("AssetBundles", "", HttpStatusCode.ServiceUnavailable);
        game.FinishBoot();
        Assert.Null(Load(Moon));

        // The failure must not be remembered: the same session can load the bundle as soon as the
        // server answers, without a restart.
        game.Intercept = null;
        Assert.NotNull(Load(Moon));
    }

    [Fact]
    public void ARetriedBootWaitsForASlowManifestIfItNeedsADownload()
    {
        game.FinishBoot().TravelTo("3");
        // Without the cache, location 3 has to be downloaded, and that makes the boot depend on
        // the manifest.
        AssetBundleManager.ClearCache();
        game.Answer("AssetBundles", "", HttpStatusCode.ServiceUnavailable);
        game.Restart().RunUntil(() => PreloaderScene.Instance?.Error is not null);

        TaskCompletionSource<HttpResponseMessage> manifest = new();
        // Only the manifest is held back, and other requests go through. The retry has to wait out
        // these two seconds instead of failing or going on without the bundle.
        game.Intercept = request => $"{request.RequestUri}".Contains("manifest.json") ? manifest.Task : null;
        game.World.Tap("preload-retry");
        game.Run(2);
        TestGame.Deliver(manifest, """{ "Bundles": { "locations/3": {} } }""");

        game.FinishBoot();
    }

    [Fact]
    public void NewDesignDataCanNameAnotherFolderWhileTheManifestOfTheOldOneIsStillUnderWay()
    {
        // Folder 2 says cheese and folder 1 says craters, so the text shows which folder a bundle
        // came from.
        game.Services.ContentServer.Publish("AssetBundles/2/locations/moon.json", """{ "Look": "cheese" }""");
        game.PublishDesign(design => design["Defaults"]![nameof(DefaultSettings.RemoteAssetsVersion)] = "2");
        TaskCompletionSource<HttpResponseMessage> oldManifest = new();
        game.Intercept = request => $"{request.RequestUri}".Contains("1/manifest.json") ? oldManifest.Task : null;
        game.FinishBoot();

        // The late manifest of folder 1 lists no bundles. If it replaced the one of folder 2, the
        // moon could no longer be loaded.
        TestGame.Deliver(oldManifest, """{ "Bundles": {} }""");
        game.Step();

        Assert.Contains("cheese", Load(Moon)?.Json);
    }

    /// <summary>
    /// The cases are a page in place of the bundle, a page in place of the manifest, an id that
    /// climbs out of its folder, and a null among the dependencies. None may stop the boot or leave
    /// a cached bundle.
    /// </summary>
    [Theory]
    [InlineData("moon.json", "<html>Sign in</html>", Moon)]
    [InlineData("manifest.json", "<html>Sign in</html>", Moon)]
    [InlineData("manifest.json", """{ "Bundles": { "../texts/English": {} } }""", "../texts/English")]
    [InlineData("manifest.json", """{ "Bundles": { "locations/1": { "Dependencies": [null] } } }""", Moon)]
    public void AnInvalidBundleOrManifestIsRefusedAndTheBootGoesOn(string address, string reply, string id)
    {
        game.Answer(address, reply);
        game.FinishBoot();

        Assert.Null(Load(id));
        Assert.False(RemoteAssetManager.HasBundleCached(id));
    }

    /// <summary>
    /// An unknown language, a path that climbs with two dots and an absolute path all get the same
    /// 404.
    /// </summary>
    [Theory]
    [InlineData("Texts/1/Texts_German.json", HttpStatusCode.OK)]
    [InlineData("Texts/1/Texts_Klingon.json", HttpStatusCode.NotFound)]
    [InlineData("AssetBundles/1/../texts/German.json", HttpStatusCode.NotFound)]
    [InlineData("/etc/passwd", HttpStatusCode.NotFound)]
    public void TheContentServerStaysInItsFolders(string path, HttpStatusCode status) =>
        Assert.Equal(status, game.Services.ContentServer.Answer(HttpMethod.Get, path, []).StatusCode);

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ARemoteImageKeepsItsPlaceholderUnlessAPictureArrives(bool isPicture)
    {
        game.FinishBoot();

        // A GIF of one pixel.
        byte[] reply = isPicture
            ? Convert.FromBase64String("R0lGODlhAQABAIAAAP///wAAACwAAAAAAQABAAACAkQBADs=")
            : "<html>"u8.ToArray();
        game.Intercept = _ => Task.FromResult(new HttpResponseMessage { Content = new ByteArrayContent(reply) });
        Image image = game.World.Root.AddChild(new Image());
        var loader = RemoteImageLoader.AddToImage(image, "https://example.org/me.gif");
        game.Run(0.1);

        Assert.NotNull(loader.DefaultSprite);
        Assert.Equal(isPicture, image.Sprite != loader.DefaultSprite);
        // Loading has to end either way, with the image standing upright.
        Assert.Equal((false, 0), (loader.IsLoading, image.Rotation));
    }

    private void Publish(string id, string json) => game.Services.ContentServer.Publish($"AssetBundles/1/{id}.json", json);

    private AssetBundle? Load(string id)
    {
        // A list tells an answer of null, which means a failed load, from no answer yet. It must
        // be empty right after the call, because callers may count on the callback coming in a
        // later frame, even for a bundle that is already loaded.
        List<AssetBundle?> answers = [];
        RemoteAssetManager.LoadBundle(id, answers.Add);
        Assert.Empty(answers);
        game.RunUntil(() => answers.Count > 0);
        return answers[0];
    }
}

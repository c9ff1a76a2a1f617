namespace Greenstack.Desktop;

/// <summary>Gives the current world its devices and services, and starts the game in it.</summary>
internal static class GameSetup
{
    /// <summary>Runs once the window is open. The world has its log and its <see cref="DataFolder"/> already.</summary>
    public static void Launch(LaunchOptions options)
    {
        SpriteCatalog.Current.EnablePixels();
        World.Provide<ISoundDevice>(new Speaker());
        World.Provide(new Preferences(options.Data.FileNamed("preferences.json")));

        var page = new TexturePage("test", 2, 1) { PendingPixels = [95, 208, 53, 255, 255, 154, 46, 255] };
        var bounds = new Rect(0, 0, 200, 100);
        var sprite = new Sprite("test", bounds) { Region = new SpriteRegion(page, bounds, Vector2.UnitY, Vector2.UnitX) };
        World.Current.Root.AddChildWith(new SpriteRenderer(sprite)).Owner.Position = new Vector2(20, 840);
    }
}

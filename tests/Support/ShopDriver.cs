namespace Greenstack.Tests;

/// <summary>Takes a running game to other shops, and checks what it shows there.</summary>
public static class ShopDriver
{
    /// <summary>Unlocks a location and goes there, with its own look but without the loading screen.</summary>
    public static void TravelTo(this TestGame game, string locationId)
    {
        bool? isLoaded = null;
        LocationSkinManager.Instance.LoadForNextLocation(locationId, answer => isLoaded = answer);
        game.RunUntil(() => isLoaded is not null);
        Assert.True(isLoaded);
        TravelManager.Instance.finishTravelTo(game.State.Unlocked(locationId).LocationId, hideAllPopups: false);
    }

    /// <summary>
    /// Draws the scene; fails if a sprite has an invalid position or a label shows something that isn't a number.
    /// </summary>
    public static void AssertPictureIsSound(this TestGame game)
    {
        var picture = new DrawList { SpriteLog = [] };
        game.World.Draw(picture);
        Assert.DoesNotContain(picture.SpriteLog, drawn => !float.IsFinite(drawn.Place.Center.Length()));
        Assert.DoesNotContain(game.World.Root.Texts(), text => text.Contains("NaN") || text.Contains("Infinity"));
    }
}

/*
 * Checks that pictures of money change with the place the player travels to.
 */
namespace Greenstack.Tests;

public sealed class CurrencyArtTests : IDisposable
{
    private readonly TestGame game = TestGame.Boot();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The "2" in the offer's Settings is a country, not a location: location 2 keeps the plain
    /// heap, and location 3, which lies abroad, gets the rose one. The welcome picture has no
    /// settings and still changes.
    /// </summary>
    [Theory]
    [InlineData("2", "icons/cash", "goods/cash-3", "goods/idle-cash")]
    [InlineData("3", "icons/cash-rose", "goods/cash-rose-3", "goods/idle-cash-rose")]
    [InlineData("event-beach", "icons/event-coin", "goods/coins-3", "goods/idle-coins")]
    public void PicturesOfMoneyMatchThePlaceWhereThePlayerIs(string locationId, string icon, string heap, string welcome)
    {
        Icon cash = game.World.Root.AddChild(new Icon(null, 20).With(new CurrencySprite()));
        Image offer = game.World.Root.AddChild(
            new Image("Cash-Offer-3").With(new CountrySpecificSprite { Settings = [new("2", "goods/cash-rose-3")] }));
        Image night = game.World.Root.AddChild(new Image("goods/idle-cash").With(new CountrySpecificSprite()));

        TravelManager.Instance.finishTravelTo(locationId);

        Assert.Equal((icon, heap, welcome), (cash.Sprite?.Name, offer.Sprite?.Name, night.Sprite?.Name));
    }
}

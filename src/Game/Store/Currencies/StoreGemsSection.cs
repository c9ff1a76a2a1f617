namespace Greenstack.Game;

/// <summary>The gem packs with their heading, and above them the banner of a sale.</summary>
public sealed class StoreGemsSection : Column
{
    public StoreGemsSection()
    {
        Gap = 18;
        this.Holding(
            new Section("store-gems"),
            new StoreGem2xOfferListItem(),
            StoreTile.Grid(190, 22).With(List),
            new StoreGemOfferwallListItem());
    }

    public StoreGemOffersList List { get; } = new();
}

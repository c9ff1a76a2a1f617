namespace Greenstack.Game;

/// <summary>The store's section for crates: the free one, and below it the chests and the managers' bags.</summary>
public sealed class StoreCratesController : Column
{
    public StoreCratesController()
    {
        Gap = 16;
        this.Holding(
            new Section("store-tab-crates"),
            new FreeCrateUIController(),
            StoreTile.Grid(StoreChestListItem.TileHeight, rowGap: 13).With(new StoreChestList()));
    }

    /// <summary>The bags are the last tiles, so owned chests may push them out of sight.</summary>
    public void ScrollToManagerCrates()
    {
        if (FindAllBelow<StoreChestListItem>() is [.., var bag])
            FindAbove<ScrollView>()?.ScrollTo(bag);
    }
}

namespace Greenstack.Game;

/// <summary>The Elixir that is sold for gems, with its heading.</summary>
public sealed class StoreElixirSection : Column
{
    public StoreElixirSection()
    {
        Gap = 18;
        this.Holding(new Section("store-elixir"), StoreTile.Grid(190).With(new StoreBudOffersList()));
    }
}

namespace Greenstack.Tests;

/// <summary>Everything that a click can cost a player, at one moment.</summary>
public sealed record Purse(int Gems, int Elixir, double Cash, int Goods, int Purchases, bool IsWatching)
{
    public static Purse Of(TestGame game) => new(
        game.State.Gems, game.State.Tokins, game.State.CurrentCountryState.Cash, game.State.InventoryState.Values.Sum(),
        game.State.TotalPurchaseCount, AdManager.Instance.IsVideoShowing);

    /// <summary>Gives enough for everything, but not so much cash that a small price would be lost in rounding.</summary>
    public static void Fill(TestGame game)
    {
        game.State.mFreeGems = game.State.Tokins = 100_000;
        game.State.CurrentCountryState._SetCash(1e14);
        foreach (ConsumableBoostSetting boost in GameSettingsManager.Instance.Settings.ConsumableBoosts)
            game.State.InventoryState[boost.Key] = 9;
        foreach (StrainState strain in game.State.AllStrains.Values)
            game.State.InventoryState[strain.StrainCardItemKey] = 10_000;
    }

    public bool IsLighterThan(Purse before) =>
        Gems < before.Gems || Elixir < before.Elixir || Cash < before.Cash || Goods < before.Goods
        || Purchases > before.Purchases || (IsWatching && !before.IsWatching);
}

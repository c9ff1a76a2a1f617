namespace Greenstack.Tests;

/// <summary>
/// Clicks every button of every screen and of the shop, and looks for what it costs the player. A new screen joins by
/// itself.
/// </summary>
public sealed class PayingButtonTests
{
    private const string Shop = "the shop";

    public static TheoryData<string> Places => [Shop, .. PopupController.GamePopups.Select(type => type.Name)];

    [Theory]
    [MemberData(nameof(Places))]
    public void WhateverSpendsOrStartsAVideoTakesNoRunOfClicks(string place) =>
        Assert.DoesNotContain(FindCostly(place), button => !button.Pays);

    [Theory]
    [InlineData(Shop, "Upgrade table")]
    [InlineData(nameof(PopupChestInfo), "Buy")]
    [InlineData(nameof(PopupStore), "store-boost-use")]
    [InlineData(nameof(PopupTestPurchase), "test-store-buy")]
    [InlineData(nameof(PopupAdOffer), "label-watch")]
    public void EveryKindOfCostIsNoticed(string place, string button) =>
        Assert.Contains(FindCostly(place), found => found.Path.EndsWith(button, StringComparison.Ordinal));

    private static List<(string Path, bool Pays)> FindCostly(string place)
    {
        using TestGame game = TestGame.Boot();
        List<(string, bool)> costly = [];
        for (int index = 0; Open(game, place).FindAllBelow<Button>() is { } buttons && index < buttons.Count; index++)
        {
            (string Path, bool Pays) button = (buttons[index].Path, buttons[index].Pays);
            var before = Purse.Of(game);
            buttons[index].Click();
            game.Run(0.1);

            // Another save may have been restored, which boots the game again.
            if (PopupController.Instance is null)
                game.FinishBoot();
            else if (Purse.Of(game).LacksSomethingOf(before))
                costly.Add(button);
        }

        return costly;
    }

    private static SceneObject Open(TestGame game, string place)
    {
        if (ReplantingModeManager.Instance.IsReplanting)
            ReplantingModeManager.Instance.Toggle();
        PopupController.Required.RemoveAll();
        game.Run(0.2, frame: 0.1);
        Purse.Fill(game);
        if (place == Shop)
        {
            GrowRoomController.Required.Plots[0].AssignStrain(GameSettingsManager.Instance.FindStrain("emerald")!);
            return game.World.Root;
        }

        EveryScreenTests.Open(game, place);
        return PopupController.Required.Find(place)?.Owner ?? new SceneObject();
    }

    private sealed record Purse(int Gems, int Elixir, double Cash, int Goods, int Purchases, bool IsWatching)
    {
        public static Purse Of(TestGame game) => new(
            game.State.Gems, game.State.Tokins, game.State.CurrentCountryState.Cash, game.State.InventoryState.Values.Sum(),
            game.State.TotalPurchaseCount, AdManager.Instance.IsVideoShowing);

        /// <summary>With enough for everything, but not so much cash that a small price is lost in it.</summary>
        public static void Fill(TestGame game)
        {
            game.State.mFreeGems = game.State.Tokins = 100_000;
            game.State.CurrentCountryState._SetCash(1e14);
            foreach (ConsumableBoostSetting boost in GameSettingsManager.Instance.Settings.ConsumableBoosts)
                game.State.InventoryState[boost.Key] = 9;
            foreach (StrainState strain in game.State.AllStrains.Values)
                game.State.InventoryState[strain.StrainCardItemKey] = 10_000;
        }

        public bool LacksSomethingOf(Purse before) =>
            Gems < before.Gems || Elixir < before.Elixir || Cash < before.Cash || Goods < before.Goods
            || Purchases > before.Purchases || (IsWatching && !before.IsWatching);
    }
}

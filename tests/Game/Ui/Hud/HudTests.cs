/*
 * Changes balances, room levels, screens or the language in a booted game and compares what the
 * top bar shows. xUnit creates the class anew for each test case, so a case starts with its own
 * TestGame, which Dispose ends. Balances and income are read after a Step or Run, so that the
 * widgets have had a frame to follow the state. For the bars, Open shows a screen with chosen
 * flags and Lifted turns the canvas layers into a comparable string.
 */
namespace Greenstack.Tests;

public sealed class HudTests : IDisposable
{
    private readonly TestGame game = TestGame.Boot();

    private static HUDController Hud => HUDController.Required;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(-5, "0")]
    [InlineData(245, "245")]
    [InlineData(1_840_000, "1.84 M")]
    [InlineData(184_200, "184.2 K")]
    [InlineData(8.888e200, "888.8 ci")]
    public void CashIsShownInAsManyDigitsAsFit(double cash, string shown)
    {
        // Negative cash reads as 0, 245 stays whole and larger sums get a suffix: 8.888e200 is
        // 888.8 times 10^198, so fewer than four digits stand before the point.
        game.State.CurrentCountryState._SetCash(cash);
        game.Step();

        Assert.Equal([shown], Hud.CashHUD.Texts());
        Assert.Empty(Hud.CashHUD.FindOverflows());
    }

    [Theory]
    [InlineData(1041, "1041")]
    [InlineData(888_888, "888888")]
    [InlineData(1_240_000, "1.2 M")]
    public void EveryGemAndElixirThatIsSpentShows(int balance, string shown)
    {
        Cheats.SetGems(balance);
        Cheats.SetTokins(balance);
        game.Step();

        Assert.Equal([shown, shown], [.. Hud.GemsHUD.Texts(), .. Hud.BudsHUD.Texts()]);
        Assert.Empty(Hud.GemsHUD.FindOverflows().Concat(Hud.BudsHUD.FindOverflows()));
    }

    [Fact]
    public void BalancesFollowSpendingButNotSilentOrForeignCredits()
    {
        Cheats.SetCash(50);
        Cheats.SetGems(30);
        Cheats.SetTokins(20);
        game.Step();

        // Neither credit may show: the first is silent, the second goes to country "2" and not to
        // the current one. Cash stays at 50, while the deductions give 30 - 1 = 29 and 20 - 2 =
        // 18.
        game.State.CurrentCountryState.AddCash(7, silent: true);
        game.State.FindOrCreateCountryState("2").AddCash(900);
        game.State.DeductGems(1, "", "");
        game.State.DeductTokins(2, "");
        game.Step();

        Assert.Equal(["50", "29", "18"], [.. Hud.CashHUD.Texts(), .. Hud.GemsHUD.Texts(), .. Hud.BudsHUD.Texts()]);
    }

    [Fact]
    public void TheIncomeFollowsTheShop()
    {
        game.Run(1);
        Assert.False(Hud.IncomeButton.BlockedBadge.Active);

        GrowLocationState shop = game.State.CurrentLocationState;
        PlotState plot = shop.Plant(1, "emerald");
        game.Step();
        string before = Hud.IdleIncomeHUD.Texts().Single();

        plot.AddLevels(20);
        shop.ProcessingRoom.AddLevels(20);
        shop.Dispensary.AddLevels(20);
        game.Step();

        string after = Hud.IdleIncomeHUD.Texts().Single();
        Assert.NotEqual(before, after);
        // The income shown is the rate of the slowest room, rounded up before formatting: a lowest
        // rate of 12.1 would read as 13/s.
        Assert.Equal($"{Math.Ceiling(RoomRates.Of(shop).Lowest).Readable().TrimEnd()}/s", after);
    }

    [Theory]
    [InlineData(200, 0, 60, "popup-idle-details-tip-processing")]
    [InlineData(200, 60, 0, "popup-idle-details-tip-dispensary")]
    [InlineData(0, 60, 60, "popup-idle-details-tip-grow")]
    public void TheIncomeNamesTheRoomThatLagsFarBehind(int table, int processing, int dispensary, string advice)
    {
        GrowLocationState shop = game.State.CurrentLocationState;
        // The room that gets 0 added levels falls behind the other two, and the advice must name
        // it: 200, 0 and 60 point to processing.
        shop.Plant(1, "emerald").AddLevels(table);
        shop.ProcessingRoom.AddLevels(processing);
        shop.Dispensary.AddLevels(dispensary);
        game.Run(1);
        IdleIncomeHUD income = Hud.IncomeButton;
        Assert.Equal((Palette.Orange, true), (income.IncomeLabel.Tint, income.BlockedBadge.Active));

        game.World.Tap(income);

        Assert.Contains(LocalizationController.Format(advice), PopupController.Required.Owner.Texts());
    }

    [Theory]
    [InlineData("gems", "gems")]
    [InlineData("idle", "idle")]
    [InlineData("idle gems", "backdrop idle gems")]
    [InlineData("cash", "backdrop cash")]
    [InlineData("buds settings", "backdrop buds settings")]
    public void OnlyTheTopScreenLiftsBars(string flags, string lifted)
    {
        // The lower screen asks for settings throughout, yet that bar is lifted only while this
        // screen is on top or the upper one asks for it too. Gems or idle alone come without the
        // backdrop; cash, or idle together with gems, brings it.
        Open<Lower>("settings");
        BasePopup top = Open<Upper>(flags);
        Assert.Equal(lifted, Lifted());

        top.Hide();
        Assert.Equal("settings", Lifted());

        PopupController.Required.HideAll();
        Assert.Equal("", Lifted());
    }

    [Fact]
    public void ReplantingTakesTheMainButtonsAwayEvenAfterAScreenCloses()
    {
        game.Step();
        Vector2 store = Hud.StoreButton.ScreenRect.Center;

        GameEvents.Trigger_ReplantingModeChanged(true);
        Open<Lower>("").Hide();
        game.Run(0.3);
        Assert.NotSame(Hud.StoreButton, UiPointer.Current.HitAt(store));

        GameEvents.Trigger_ReplantingModeChanged(false);
        game.World.TapAt(store);
        Assert.IsType<PopupStore>(PopupController.Required.TopPopup);
    }

    [Fact]
    public void EverythingFitsInEveryLanguage()
    {
        foreach (SupportedLanguage language in Enum.GetValues<SupportedLanguage>().Except([SupportedLanguage.Default]))
        {
            LocalizationController.Instance.SetLanguage(language.ToString());
            // The new table may arrive some frames after the request, and measuring before that
            // would test the previous language again.
            game.RunUntil(() => LocalizationData.TableLanguage == language);
            game.Run(0.3, frame: 0.1);

            Assert.Empty(Hud.Owner.FindOverflows());
        }
    }

    /// <summary>
    /// Fetches the screen hidden, sets its flags and only then shows it, so the flags are in place
    /// when the bars react. They are matched as substrings: "idle gems" sets two, an empty string
    /// none.
    /// </summary>
    private static T Open<T>(string flags)
        where T : BasePopup, new()
    {
        T popup = PopupController.Required.Get<T>(ePopupAppeareance.SHOW_BUT_HIDDEN);
        popup.ShowCashHUD = flags.Contains("cash");
        popup.ShowIdleCashHUD = flags.Contains("idle");
        popup.ShowBudsHUD = flags.Contains("buds");
        popup.ShowGemsHUD = flags.Contains("gems");
        popup.ShowSettings = flags.Contains("settings");
        popup.Show();
        return popup;
    }

    /// <summary>
    /// Joins the names in array order, so expected strings must keep that order, backdrop first. If
    /// no canvas lies above the popup layer, the result is empty.
    /// </summary>
    private static string Lifted()
    {
        (string Name, Canvas Canvas)[] bars =
        [
            ("backdrop", Hud.TopBarBackground), ("cash", Hud.CashHUD), ("idle", Hud.IdleIncomeHUD),
            ("buds", Hud.BudsHUD), ("gems", Hud.GemsHUD), ("settings", Hud.SettingsHUD),
        ];
        return string.Join(' ', bars.Where(bar => bar.Canvas.Layer > SortingLayer.Popup).Select(bar => bar.Name));
    }

    private class Lower : BasePopup
    {
        protected override Widget Build() => new();
    }

    private sealed class Upper : Lower;
}

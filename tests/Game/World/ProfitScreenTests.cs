/*
 * Opens the idle details popup on shops prepared in game.State and checks the texts it lists. Open
 * waits half a second so that the popup has filled in its labels.
 */
namespace Greenstack.Tests;

public sealed class ProfitScreenTests : IDisposable
{
    private readonly TestGame game = TestGame.Boot();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ThePermanentMultiplierIsListedWithTheRateThatItGivesInTheShop(bool hasRegister)
    {
        StrainSetting strain = GameSettingsManager.Instance.Settings.Strains[0];
        Assert.True(game.State.CurrentLocationState.FindOrCreatePlot(1).TryPlant(strain));
        game.State.HasPurchasedPermanentProfitMult = hasRegister;

        List<string> texts = Open();

        // ProfitPerSecond leaves out the permanent multiplier, so the rate in the shop is twice
        // that figure.
        string doubled = (2 * GameStateQuery.Instance.ProfitPerSecond).ToFigure();
        Assert.Equal(hasRegister, texts.Contains($"{doubled} while you are in the shop"));
        Assert.Equal(hasRegister, texts.Contains("Permanent Profit"));
    }

    [Theory]
    [InlineData(1, "The tables hold the rest back. Plant and upgrade them first.")]
    [InlineData(0, "All tables are fully upgraded. Better strains and managers can still help.")]
    public void TheTipForSlowTablesNamesWhatCanStillBeDone(int levelsLeft, string tip)
    {
        GrowLocationState shop = game.State.CurrentLocationState;
        // Cuts the shop down to one table, whose remaining levels alone then decide which tip is
        // shown.
        shop.LocationSetting!.Plots = shop.LocationSetting.Plots[..1];
        PlotState table = shop.Plant(1, "emerald");
        // With 1 left, all levels but one are added; with 0, the table ends fully upgraded.
        table.AddLevels(table.LevelsLeft - levelsLeft);
        // Both rooms are far ahead, which leaves the table as the bottleneck.
        shop.ProcessingRoom.Level = shop.Dispensary.Level = 800;

        Assert.Contains(tip, Open());
    }

    private List<string> Open()
    {
        PopupIdleDetails screen = PopupController.Required.Create<PopupIdleDetails>();
        game.Run(0.5);
        return [.. screen.Owner.Texts()];
    }
}

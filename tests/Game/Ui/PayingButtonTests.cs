/*
 * Boots one game per case and lets FindCostly press the buttons of a place one after another. Open
 * restores the starting point before each press, and a Purse taken before and after tells whether
 * the press cost anything. The first theory then checks the marks of the costly buttons, while the
 * second makes sure that costly ones are found at all.
 */
namespace Greenstack.Tests;

/// <summary>
/// Clicks every button of every screen and of the shop, and checks what that costs the player. New
/// screens are included automatically.
/// </summary>
public sealed class PayingButtonTests
{
    private const string Shop = "the shop";

    public static TheoryData<string> Places => [Shop, .. PopupController.GamePopups.Select(type => type.Name)];

    [Theory]
    [MemberData(nameof(Places))]
    public void EveryButtonThatSpendsOrStartsAVideoIsMarkedAsPaying(string place) =>
        Assert.DoesNotContain(FindCostly(place), button => !button.Pays);

    /// <summary>
    /// Without these known cases the theory above would also pass if FindCostly noticed nothing,
    /// since an empty list contains no unmarked button.
    /// </summary>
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
        // The place is opened and searched anew for each index, because the previous click may
        // have closed or changed it. Path and mark are read before the click for the same reason.
        for (int index = 0; Open(game, place).FindAllBelow<Button>() is { } buttons && index < buttons.Count; index++)
        {
            (string Path, bool Pays) button = (buttons[index].Path, buttons[index].Pays);
            var before = Purse.Of(game);
            buttons[index].Click();
            game.Run(0.1);

            // Another save may have been restored, which reboots the game.
            if (PopupController.Instance is null)
                game.FinishBoot();
            else if (Purse.Of(game).IsLighterThan(before))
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
        // With an empty purse a purchase would be refused, and its button would look free.
        Purse.Fill(game);
        if (place == Shop)
        {
            GrowRoomController.Required.Plots[0].AssignStrain(GameSettingsManager.Instance.FindStrain("emerald")!);
            return game.World.Root;
        }

        EveryScreenTests.Open(game, place);
        // A screen that can't be found yields an object without buttons, which ends the caller's
        // loop.
        return PopupController.Required.Find(place)?.Owner ?? new SceneObject();
    }
}

/*
 * Runs one test case per popup type, and in it goes through the languages in a single game. For
 * each language it waits for the texts, clears the popups, opens the screen through Openers or by
 * name, draws it, collects its faults and presses Escape. Since the game is not booted again in
 * between, an opener runs many times on the state it left behind and must still work then.
 */
using Greenstack.Game;

namespace Greenstack.Tests;

/// <summary>
/// Opens every screen of the game in every language. A new screen joins by itself. One window size stands for all:
/// screens are laid out and texts measured in units, which the window only scales.
/// </summary>
public sealed class EveryScreenTests
{
    /// <summary>For the screens that must be handed something to show; any other is simply created. Sorted by name.</summary>
    private static readonly Dictionary<string, Action<TestGame>> Openers = new()
    {
        [nameof(CraftTablePrototype)] = _ => TemplateKitTests.OpenCraftTable(),
        [nameof(ItemUnlocked)] = _ => TemplateKitTests.OpenItemUnlocked(),
        [nameof(ManagerDetailsPrototype)] = _ => TemplateKitTests.OpenManagerDetails(),
        [nameof(PopupAutoSort)] = game =>
        {
            // There must be plants before sorting is offered. The cooldown of 80,000 seconds,
            // about 22 hours, puts a long time on the screen.
            PlantThree(game);
            TimerManager.Instance.SetTimeLeft(TimerIds.AUTO_REPLANT_AD_COOLDOWN, 80_000);
            ReplantButtonController.ShowAutoSort();
        },
        [nameof(PopupConfirmPurchase)] = _ => GrowRoomExpandUI.Required.OnSkipWaitClick(),
        [nameof(PopupIdleIncome)] = _ => PopupController.Required.Create<PopupIdleIncome>().ShowIncome(2_505_599, 888.8e33),
        [nameof(PopupMessage)] = _ => PopupMessage.Show("A long letter", string.Join(' ', Enumerable.Repeat("and so on", 300))),
        [nameof(PopupPickStrainForPlot)] = _ =>
            PopupController.Required.Get<PopupPickStrainForPlot>().ShowForPlot(GrowRoomController.Required.Plots[0], null),
        [nameof(PopupStrainDetails)] = _ => PopupController.Required.Create<PopupStrainDetails>().SetItem(Strain("cottontuft")),
        [nameof(PopupStrainInfo)] = _ => PopupStrainInfo.ShowFor(Strain("phoenixplume")),
        [nameof(PopupStrainUnlocked)] = _ => PopupStrainUnlocked.ShowFor(Strain("cottontuft")),
        [nameof(PopupStrainUpgraded)] = _ => PopupController.Required.Get<PopupStrainUpgraded>().ShowForStrain(Strain("rose")),
        [nameof(PopupSwapItem)] = game => PopupController.Required.Get<PopupSwapItem>().ShowForPlot(PlantThree(game)),
    };

    /// <summary>The screens that the back key must leave open.</summary>
    private static readonly HashSet<string> Unclosable =
    [
        nameof(PopupForceUpgrade),
        nameof(PopupMustBeOnline),
    ];

    /// <summary>
    /// Names and not types, because the openers, Create, Find and IsVisible are all used with the
    /// name.
    /// </summary>
    public static TheoryData<string> Screens => [.. PopupController.GamePopups.Select(type => type.Name)];

    [Theory]
    [MemberData(nameof(Screens))]
    public void OpensFitsAndClosesInEveryLanguage(string screen)
    {
        using TestGame game = TestGame.Boot();
        PopupController popups = PopupController.Required;
        foreach (SupportedLanguage language in Enum.GetValues<SupportedLanguage>().Except([SupportedLanguage.Default]))
        {
            LocalizationController.Instance.SetLanguage(language.ToString());
            // The table does not have to change at once. Opening the screen sooner could measure
            // texts of the language before.
            game.RunUntil(() => LocalizationData.TableLanguage == language);
            // Escape leaves the unclosable screens open, so they have to be removed here before
            // the next language.
            popups.RemoveAll();
            game.Step();

            // Half a second in five coarse frames lets the screen open fully before it is
            // measured.
            Openers.GetValueOrDefault(screen, _ => popups.Create(screen))(game);
            game.Run(0.5, frame: 0.1);
            // The list is thrown away; the point is that drawing gets through without an
            // exception.
            game.World.Draw(new DrawList());

            // Checked first, as a screen that closed by itself could not be searched for faults
            // below.
            Assert.True(popups.IsVisible(screen), $"{screen} didn't stay open in {language}.");
            List<string> faults = FindFaults(popups.Find(screen)!.Owner);
            Assert.True(faults.Count == 0, $"In {language}:\n{string.Join('\n', faults)}");

            game.World.PressKey(Key.Escape);
            // Works both ways: an ordinary screen must have closed, and one named in Unclosable
            // must still be there.
            Assert.Equal(Unclosable.Contains(screen), popups.IsVisible(screen));
        }
    }

    private static StrainSetting Strain(string key) => GameSettingsManager.Instance.FindStrain(key)!;

    /// <summary>
    /// Plants at 1, 2 and 3 with levels 100, 200 and 300, so that the plants differ, and returns
    /// the first plot for screens that are opened for one.
    /// </summary>
    private static PlotComponent PlantThree(TestGame game)
    {
        for (int index = 1; index <= 3; index++)
            game.State.CurrentLocationState.Plant(index, "emerald", level: 100 * index);
        return GrowRoomController.Required.Plots[0];
    }

    /// <summary>
    /// An empty list means that the screen passed. Missing sprites come from the catalog as a
    /// whole, so a name may have been asked for outside this screen. Labels without a text id are
    /// skipped, while inactive ones are checked too.
    /// </summary>
    private static List<string> FindFaults(SceneObject screen) =>
    [
        .. screen.FindOverflows(),
        .. SpriteCatalog.Current.MissingNames.Select(name => $"There is no sprite '{name}'."),
        .. screen.FindAllBelow<UILocSheet>(includeInactive: true)
            .Where(label => label.TextID is not null && LocalizationController.GetText(label.TextID) is null)
            .Select(label => $"There is no text '{label.TextID}'."),
    ];
}

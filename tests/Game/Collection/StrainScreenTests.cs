/*
 * Plays the strain collection and its details screen in a booted game. The constructor puts rose
 * and violet at level 1, and xUnit makes a new instance for each test case, so every case has its
 * own game, which Dispose ends. OpenDetails hands out cards and tokins and taps through to one
 * strain. The tests then buy, leave or restart, and compare level, cards, tokins and gems with
 * what the purchase may take.
 */
namespace Greenstack.Tests;

public sealed class StrainScreenTests : IDisposable
{
    private readonly TestGame game = TestGame.Boot();

    public StrainScreenTests()
    {
        Rose.Level = 1;
        game.State.FindOrCreateStrainState("violet").Level = 1;
    }

    private static PopupController Popups => PopupController.Required;

    private StrainState Rose => game.State.FindOrCreateStrainState("rose");

    public void Dispose() => game.Dispose();

    [Fact]
    public void TappingOnThroughTheCelebrationBuysOneLevelOnly()
    {
        OpenDetails("rose", cards: 100, tokins: 1000);
        // Taken once, so that the later taps hit the same point whatever screen lies there by
        // then.
        Vector2 button = game.World.FindWidget("label-level-up").ScreenRect.Center;

        // One tap buys, two count as its double click, two skip steps, one closes, and the last two are strays.
        for (int tap = 0; tap < 8; tap++)
        {
            game.World.TapAt(button);
            game.Run(0.1);
        }

        // Read after the purchase, with Rose at level 2: the settings of a level hold the price of
        // reaching it.
        StrainLevelSettings paid = Rose.CurrentLevelSettings!;
        Assert.Equal((2, 100 - paid.CardsRequired, 1000 - paid.TokinCost), (Rose.Level, Rose.StrainCardCount, game.State.Tokins));
        Assert.IsType<PopupStrainDetails>(Popups.TopPopup);
        Assert.Contains("Level 3", Popups.TopPopup.Owner.Texts());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheDetailsLeadBackToTheCollectionUnlessAllScreensAreClosed(bool closesAll)
    {
        OpenDetails("rose", cards: 0, tokins: 0);
        if (closesAll)
        {
            Popups.HideAll();
        }
        else
        {
            // The collection is hidden first, so going back has to bring it up again and can't
            // merely uncover it.
            Popups.Hide(nameof(PopupStrains));
            game.Run(1);
            Popups.BackButtonAction();
        }

        game.Run(1);

        Assert.Equal(closesAll ? null : typeof(PopupStrains), Popups.TopMostPopup?.GetType());
    }

    [Fact]
    public void ACardShinesOnlyWhileItsLevelCanBePaid()
    {
        OpenDetails("rose", cards: 100, tokins: 0);
        Assert.Empty(Popups.Owner.FindAllBelow<CardShine>());

        // Violet is unlocked too but was given no cards, so the tokins make just one card shine.
        Cheats.SetTokins(1000);
        Popups.BackButtonAction();
        game.Run(1);

        CardShine shine = Assert.Single(Popups.Owner.FindAllBelow<CardShine>());
        Assert.Equal("rose", shine.FindAbove<PopupStrainsListItem>()?.Strain?.Key);
    }

    [Fact]
    public void ALevelOutlivesACrashInTheMiddleOfItsCelebration()
    {
        OpenDetails("rose", cards: 100, tokins: 1000);
        game.World.Tap("label-level-up");
        // Stops in the middle of the celebration. The amounts noted next are already reduced by
        // the price, and have to be in the save although the game is killed.
        game.Run(0.2);
        (int cards, int tokins) = (Rose.StrainCardCount, game.State.Tokins);

        game.Restart(killed: true).FinishBoot();

        Assert.Equal((2, cards, tokins), (Rose.Level, Rose.StrainCardCount, game.State.Tokins));
    }

    [Theory]
    [InlineData(0, 2)]
    [InlineData(1, 1)]
    public void MissingCardsAreOfferedForGemsAndBoughtOnlyWithEnoughOfThem(int gemsShort, int expectedLevel)
    {
        OpenDetails("rose", cards: 0, tokins: 1000);
        // Rose has no cards, so all the required ones must be bought. The cast applies before the
        // multiplication, so a fraction of the gem cost is dropped for each card.
        int price = (int)GameSettingsManager.Instance.Defaults.CommonCardGemCost * Rose.CardsRequiredForNextLevel;
        // Leaves price - gemsShort gems: with 100 gems, a price of 30 and 1 short, 71 are taken
        // and 29 stay.
        game.State.DeductGems(game.State.Gems - price + gemsShort, "test", "test");

        game.World.Tap("label-level-up");
        game.Run(0.5);
        Assert.Contains("Not enough cards", game.World.Root.Texts());
        game.World.Tap("Pay");

        Assert.Equal((expectedLevel, 0), (Rose.Level, Rose.StrainCardCount));
        Assert.Equal(gemsShort == 0 ? 0 : price - gemsShort, game.State.Gems);
    }

    [Theory]
    [InlineData("rose", 1, 100, 0, "Not enough Elixir")]
    [InlineData("rose", 5, 0, 10, "The level also takes")]
    [InlineData("sunbaron", 1, 0, 1000, "Sunbaron needs more cards")]
    [InlineData("rose", 99, 1000, 100_000, "Rose is already at max level")]
    public void ARefusedLevelSaysWhyAndCostsNothing(string key, int level, int cards, int tokins, string reason)
    {
        StrainState strain = game.State.FindOrCreateStrainState(key);
        // Caps 99 at the highest level in the settings, and keeps the capped value in level too,
        // because the comparison at the end needs it.
        strain.Level = level = Math.Min(level, GameSettingsManager.Instance.Settings.StrainLevelSettings.Max(row => row.Level));
        OpenDetails(key, cards, tokins);

        game.World.Tap(strain.isMaxLevel ? "label-max-level" : "label-level-up");

        Assert.Contains(game.World.Root.Texts(), text => text.StartsWith(reason, StringComparison.Ordinal));
        Assert.Equal((level, cards, tokins), (strain.Level, strain.StrainCardCount, game.State.Tokins));
    }

    [Fact]
    public void TheCollectionPutsStrainsWithCardsFirstAndTheRestByRarity()
    {
        // Makes rose the one strain ready for a level, hence the 1 on the button. It also keeps
        // rose first in both sort orders below, while the strains behind it change.
        Rose.AwardCards(Rose.CardsRequiredForNextLevel, "test");
        game.Step();
        Assert.Contains("1", HUDController.Required.StrainsButton.Texts());

        game.World.Tap("hud-strains");
        game.Run(0.5);
        UnlockedStrainList list = Popups.Owner.FindBelow<UnlockedStrainList>()!;
        Assert.Equal(["rose", "frost", "violet"], list.currentDisplayItems.Take(3).Select(item => item.Strain!.Key));

        game.World.Tap("Sort");
        Assert.Equal(["rose", "emerald"], list.currentDisplayItems.Take(2).Select(item => item.Strain!.Key));
    }

    [Fact]
    public void OnlyAFirstCardIsPresentedAndOnlyWhenNoScreenIsInTheWay()
    {
        Popups.Create<PopupQuitGame>();
        // Rose is unlocked by the constructor, so this isn't its first card. Of the two for
        // geodette only the first one is, so three awards lead to one popup.
        Rose.AwardCards(1, "test");
        game.State.FindOrCreateStrainState("geodette").AwardCards(1, "test");
        game.State.FindOrCreateStrainState("geodette").AwardCards(1, "test");
        game.Run(0.5);
        Assert.IsType<PopupQuitGame>(Popups.TopPopup);

        game.World.PressKey(Key.Escape);
        game.Run(1);
        Assert.Equal("geodette", Popups.Find<PopupStrainUnlocked>()?.StrainSetting?.Key);

        game.World.Tap("label-great");
        game.Run(1);
        // Nothing may follow the one presentation; a popup queued for the other cards would show
        // up here.
        Assert.Null(Popups.TopPopup);
    }

    [Fact]
    public void ALevelEarnsAtOnceWhatTheDetailsPromised()
    {
        PlotState table = game.State.CurrentLocationState.Plant(1, "rose", level: 60);
        OpenDetails("rose", cards: 100, tokins: 1000);
        double before = table.ProfitPerSecond;
        // Read before the tap, while the last row still shows the rate of the level to be bought.
        // The text is rounded, hence the 1% below.
        string promise = Popups.Owner.FindAllBelow<ComparisonRow>()[^1].NextLabel.Text;

        game.World.Tap("label-level-up");

        Assert.True(table.ProfitPerSecond > before);
        Assert.InRange(table.ProfitPerSecond / NumberFormat.Parse(promise.Replace("/s", "")), 0.99, 1.01);
    }

    /// <summary>
    /// Adds the cards to those the strain has, but sets the tokins to the given number. The taps
    /// start at the main screen's button, so no popup may cover it.
    /// </summary>
    private void OpenDetails(string key, int cards, int tokins)
    {
        game.State.FindOrCreateStrainState(key).AwardCards(cards, "test");
        Cheats.SetTokins(tokins);
        game.World.Tap("hud-strains");
        game.Run(0.5);
        game.World.Tap(key);
        game.Run(0.5);
    }
}

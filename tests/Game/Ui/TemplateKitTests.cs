/*
 * Checks the building blocks that popups are made of: value rows, titles, lists, the treasure
 * crate, timers, the typewriter and the pointing hand. Each test gets a freshly booted game, and
 * the static helpers fill a popup with sample content through PopupController.Required, so they
 * need that boot first. Tests then change a part, let frames run and compare what the part shows.
 */
namespace Greenstack.Tests;

public sealed class TemplateKitTests : IDisposable
{
    private readonly TestGame game = TestGame.Boot();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// There are two rows, so -1 and 2 lie just outside and change nothing. In row 0 the null
    /// picture and the empty title keep their old values while "12" replaces "x2". In row 1 the
    /// i18nData placeholders do count as given and clear both texts, but the null picture still
    /// keeps the icon.
    /// </summary>
    [Fact]
    public void AValueRowKeepsValuesThatAreNotGivenAndUnknownRowsAreIgnored()
    {
        ManagerDetails details = OpenManagerDetails();

        details.setObjectValueData(-1, null, "no", "no");
        details.setObjectValueData(2, null, "no", "no");
        details.setObjectValueData(0, null, "", "12");
        details.setObjectValueData(1, null, new i18nData("id", "default"), new i18nData("id", "default"));

        Assert.Equal(
            [("Speed", "12", "icons/booster-speed"), ("", "", "icons/booster-duration")],
            details.FakeFixedPopupObjectDescription
                .Select(row => (row.Title.text, row.subtitleText.text, row.itemImage.Sprite?.Name)));
        Assert.Equal(0.66f, details.LayoutAlpha, tolerance: 0.01f);
    }

    /// <summary>
    /// An i18nData title leaves the title object active, while an empty string hides it. The tip's
    /// text is set early but appears only after the tap on upperButton.
    /// </summary>
    [Fact]
    public void ATitleHidesWhatIsEmptyAndUnfoldsItsTipOnATap()
    {
        UI_Title title = OpenManagerDetails().Title;
        title.setTitle("Mine");
        title.setTooltipText("A tip");
        game.Run(0.5);
        Assert.Equal(("Mine", true, false), (title.titleText.text, title.SubtitleGameobject.Active, title.infoTipBeingShown));

        game.World.Tap(title.upperButton);
        Assert.Contains("A tip", title.Texts());

        title.setTitle(new i18nData("id", "default"));
        Assert.Equal((true, false), (title.titleText.Active, title.SubtitleGameobject.Active));
        title.setTitle("");
        Assert.False(title.titleText.Active);
    }

    /// <summary>
    /// Position 1 is the top of the list and 0 the bottom. Twenty rows at 0.5 hide some on both
    /// sides and get both shadows, while two rows fit and get none even at 0.5.
    /// </summary>
    [Theory]
    [InlineData(2, 0.5f, false, false)]
    [InlineData(20, 1, false, true)]
    [InlineData(20, 0.5f, true, true)]
    [InlineData(20, 0, true, false)]
    public void AListIsShadedWhereMoreRowsAreHidden(int rows, float position, bool above, bool below)
    {
        ObjectList layout = PopupController.Required.Create<ListPopup>().Layout;
        UI_ListObjects list = layout.ListComponent;
        for (int i = 0; i < rows; i++)
            list.addComponentToTheList(layout.InstanceListElement("Title", "", "Words", Picture("icons/gem")));
        // One frame passes with the rows in place before the list is scrolled, and another before
        // the shadows are read.
        game.Step();

        list.ScrollRectRT.VerticalPosition = position;
        game.Step();

        Assert.Equal((above, below), (list.UpperShadowScroll.Active, list.BottomShadowScroll.Active));
        Assert.Empty(layout.Owner.FindOverflows());
    }

    [Fact]
    public void TheCrateReportsTheEndOfEachOpening()
    {
        int finished = 0;
        UI_Treasure treasure = OpenItemUnlocked().TreasureMechanic;
        // OpenItemUnlocked has already begun the first opening, but no frame has run since, so
        // this handler still hears its end. The replay adds the second call.
        treasure.onAnimationFinished += () => finished++;
        game.Run(1);
        treasure.playTreasureAnimation();
        game.Run(1);
        Assert.Equal(2, finished);
    }

    /// <summary>
    /// 86,402 seconds are one day and two seconds. The day part appears only when there is one, and
    /// a negative time keeps its sign.
    /// </summary>
    [Theory]
    [InlineData(90, "00:01:30")]
    [InlineData(86_402, "1.00:00:02")]
    [InlineData(-5, "-00:00:05")]
    public void ATimerShowsDaysHoursMinutesAndSeconds(int seconds, string expected)
    {
        var timer = new UI_Timer();
        timer.setText(seconds);
        Assert.Equal(expected, timer.TimeText.text);
    }

    /// <summary>
    /// Before any frame has run the label holds the whole text; after 0.3 seconds at a pace of 0.2
    /// it shows two letters.
    /// </summary>
    [Theory]
    [InlineData(0, "Hello")]
    [InlineData(0.3, "He")]
    public void SkippingTheTypewriterShowsAllAndCallsBackOnce(double secondsBefore, string typed)
    {
        int calls = 0;
        UILabel label = game.World.Root.AddChild(new UILabel());
        UITypewriterText typewriter = UITypewriterText.Animate(label, "Hello", 0.2f, () => calls++);
        game.Run(secondsBefore);
        Assert.Equal(typed, label.text);

        typewriter.SkipToEnd();
        // Two seconds would be enough to type the five letters, so typing that went on after the
        // skip would show up as a second callback.
        game.Run(2, frame: 0.1);

        Assert.Equal(("Hello", 1), (label.text, calls));
    }

    /// <summary>
    /// In 1.4 seconds the hand ends near 9, which fits a path of 21: 15 to the far end and 6 back.
    /// A hand that followed the scaled time would still be at 0.
    /// </summary>
    [Fact]
    public void TheHandTurnsBackAtItsEndsWhileTimeStandsStill()
    {
        SceneObject root = game.World.Root;
        SceneObject end = root.AddChild(new SceneObject { X = 15 });
        SceneObject hand = root.AddChildWith(new UnscaleTimeAnimationHand(root.AddChild(new SceneObject()), end)).Owner;
        FrameTime.Scale = 0;

        game.Run(1.4);

        Assert.Equal(9, hand.X, tolerance: 0.6f);
    }

    /// <summary>
    /// Fills both value rows with known texts and icons; the row test relies on these as the old
    /// values that must survive.
    /// </summary>
    internal static ManagerDetails OpenManagerDetails()
    {
        ManagerDetails details = PopupController.Required.Create<ManagerDetailsPrototype>().Layout;
        details.Showcase.setImage(Picture("people/manager-06-bust"));
        details.setShowcaseTitle("Ilvane");
        details.setShowcaseSubtitle("Botanist");
        details.setFakeFixedTitle("Level 3");
        details.FakeFixedPopupLoadingBar.LoadingBarFiller.Fill = 0.6f;
        details.setObjectValueData(0, Picture("icons/booster-speed"), "Speed", "x2");
        details.setObjectValueData(1, Picture("icons/booster-duration"), "Duration", "5 min");
        return details;
    }

    internal static void OpenCraftTable() => PopupController.Required.Create<CraftTablePrototype>().Layout.AdviceObject
        .setFirstCardData(new cardExtendedArgs("Violet", "+12", 2, 10, 4, Picture("plants/plant-violet"), null, null));

    /// <summary>
    /// displayACard comes last because it starts the opening whose end the crate test counts.
    /// </summary>
    internal static ItemUnlocked OpenItemUnlocked()
    {
        ItemUnlocked popup = PopupController.Required.Create<ItemUnlocked>();
        popup.setFakeTitleText("Amber");
        popup.setFakeSubtitleText("Common");
        popup.FakeFixedPopupCard.setImage(Picture("plants/plant-amber"));
        popup.TreasureMechanic.displayACard(popup.FakeFixedPopupCard, null, 3);
        return popup;
    }

    private static Sprite Picture(string name) => SpriteCatalog.Current.Get(name);

    /// <summary>
    /// A popup with nothing but an ObjectList as its layout, so that the list can be tested without
    /// a real screen around it.
    /// </summary>
    private sealed class ListPopup : LayoutPopup<ObjectList>;
}

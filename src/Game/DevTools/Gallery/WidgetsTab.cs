/*
 * Shows samples of the interface kit, with each control bound to working values. Sample wraps a
 * build function into an exhibit, and Each makes such exhibits from the public static fields of a
 * class by reflection, skipping those that are null or of another type. Fixed samples are listed
 * by hand where a widget needs particular arguments. The controls read and write the fields of
 * this tab, so their values outlast the widgets that show them.
 */
namespace Greenstack.Game;

/// <summary>The kit that screens are built from, alive: buttons answer, bars fill, lists scroll.</summary>
internal sealed class WidgetsTab : IGalleryTab
{
    /// <summary>
    /// A text key rather than the text itself, which is how Price passes it on.
    /// </summary>
    private const string Word = "label-ok";

    private static readonly Tone[] BarTones = [Tone.Green, Tone.Gold, Tone.Blue, Tone.Red, Tone.Violet];

    /// <summary>
    /// Shared by both Segment samples. "Max" in the first one stores 2, which the standing one
    /// reads as 2 % 2 = 0 and shows as "x1". "Max" in the standing one stores 1, which is "x10" in
    /// the first.
    /// </summary>
    private int choice;
    private bool isOn = true;
    private float level = 0.6f;

    public string Title => "Widgets";

    /// <summary>
    /// Controls is the one group that isn't static, because its samples capture this tab's fields.
    /// </summary>
    public IReadOnlyList<GallerySection> ListSections(Gallery gallery) =>
    [
        new("buttons", Columns: 3, RowHeight: 120, [.. Buttons()]),
        new("controls", Columns: 2, RowHeight: 170, [.. Controls()]),
        new("marks", Columns: 3, RowHeight: 120, [.. Marks()]),
        new("panels", Columns: 2, RowHeight: 170, [.. Panels()]),
        new("windows", Columns: 1, RowHeight: 300, [.. Each<WindowFrame>(typeof(WindowFrame), SampleWindow)]),
        new("text", Columns: 2, RowHeight: 100, [.. Each<TextStyle>(typeof(TextStyles), SampleText)]),
        new("colours", Columns: 4, RowHeight: 100, [.. Each<Color>(typeof(Palette), Swatch)]),
    ];

    /// <summary>
    /// The widget is built inside the exhibit's function, so each build of the exhibit gets its own
    /// instance and none is shared between parents.
    /// </summary>
    private static Exhibit Sample(string name, Func<Widget> build) =>
        new(name, () => new Widget { Children = [build().Pin(Anchor.Center)] });

    /// <summary>
    /// One exhibit for each public static field of a class, so that anything added to the kit appears by itself.
    /// </summary>
    private static IEnumerable<Exhibit> Each<T>(Type owner, Func<T, Widget> build, string? shownAs = null) =>
        from field in owner.GetFields()
        where field.IsStatic
        from value in new[] { field.GetValue(null) }.OfType<T>()
        select Sample($"{shownAs ?? owner.Name}.{field.Name}", () => build(value));

    /// <summary>
    /// Rises from 0 to just under 1 in four seconds, then starts over: at 10 seconds, 10 / 4 = 2.5
    /// leaves 0.5. The remainder is taken in double before the cast, so a long run doesn't make the
    /// steps coarse. Bars that use it move in step, since they read the same clock.
    /// </summary>
    private static float Swelling() => (float)(FrameTime.RealNow / 4 % 1);

    /// <summary>
    /// The third argument of Each replaces the class name in the caption, which gives "TextButton,
    /// Tone.Green". RoundButton's string fields are its faces, so a new one gets a sample without a
    /// change here.
    /// </summary>
    private static IEnumerable<Exhibit> Buttons() =>
    [
        .. Each<Tone>(typeof(Tone), tone => new TextButton(tone, Word).Wide(140), "TextButton, Tone"),
        Sample("TextButton with icon", () => new TextButton(Tone.Blue, Word, icon: "icons/tv").Wide(140)),
        Sample("TextButton, disabled", () => new TextButton(Tone.Green, Word) { Interactable = false }.Wide(140)),
        Sample("PriceButton", () => Price(null, isAffordable: true)),
        Sample("PriceButton with word", () => Price(Word, isAffordable: true)),
        Sample("PriceButton, too dear", () => Price(Word, isAffordable: false)),
        Sample("ColorButton", () => new ColorButton(Tone.Violet) { Children = [new Icon("ui/sym-swap", 30)] }),
        Sample("GameButton", () => new GameButton("ui/btn-info")),
        .. Each<string>(typeof(RoundButton), face => new RoundButton(face, "icons/gift")),
    ];

    /// <summary>
    /// The price is fixed at 12,500, and affordability comes from the argument instead of a
    /// balance, so both looks can be shown at any time. A null key gives the button without a word.
    /// </summary>
    private static PriceButton Price(string? textKey, bool isAffordable) =>
        new PriceButton(Tone.Orange, "hud/icon-cash", () => 12_500, null, textKey) { AffordableWhen = () => isAffordable }
            .Sized(140, 60);

    /// <summary>
    /// What a Badge shows depends on the function it gets: one that returns a number makes a count,
    /// one that returns a bool only switches the mark on or off.
    /// </summary>
    private static IEnumerable<Exhibit> Marks() =>
    [
        .. BarTones.Select(tone => Sample($"Bar, {tone.Name}", () => new Bar(tone, Swelling).Wide(140))),
        Sample("Bar, thin", () => new Bar(Tone.Green, Swelling, isThin: true).Wide(140)),
        Sample("Pill.Dark", () => new Pill(new Label("12.5 K", TextStyles.Currency), "hud/icon-cash")),
        Sample("Pill.OnPaper", () => new Pill(new Label("250", TextStyles.Figure), "hud/icon-gem", Pill.OnPaper)),
        Sample("Pill.Timer", () => new Pill(new Label("4:59", TextStyles.Currency), look: Pill.Timer)),
        Sample("Badge with count", () => OnTile(new Badge(() => 12))),
        Sample("Badge", () => OnTile(new Badge(() => true))),
        Sample("Badge with picture", () => OnTile(new Badge("ui/badge-up", () => true))),
        Sample("Ribbon.Best", () => OnTile(Ribbon.Best(Word))),
        Sample("Ribbon.Free", () => OnTile(Ribbon.Free(Word))),
        Sample("Ribbon.New", () => OnTile(Ribbon.New(Word))),
        Sample("Ribbon.Sale", () => OnTile(Ribbon.Sale(Word))),
        Sample("Icon", () => new Icon("icons/crown", 56)),
        Sample("Spinner", () => new Spinner(48)),
        Sample("Rays", () => new Rays(80) { Color = Palette.Orange }),
    ];

    /// <summary>
    /// Sample centres whatever it is given. With a tile around it, the tile is centred and the mark
    /// keeps its own place on it.
    /// </summary>
    private static Panel OnTile(Widget mark) => new Panel(Panel.Tile).Holding(mark).Sized(110, 52);

    /// <summary>
    /// Panel and Stage looks are strings, so Each picks up their public string fields. The stages
    /// by rarity go through Stage.Of for each value of the enum, and a new rarity appears by
    /// itself.
    /// </summary>
    private static IEnumerable<Exhibit> Panels() =>
    [
        .. Each<string>(typeof(Panel), look => new Panel(look).Sized(210, 100)),
        .. Each<string>(typeof(Stage), SampleStage),
        .. Enum.GetValues<RarityLevels>().Select(rarity => Sample($"Stage.Of({rarity})", () => SampleStage(Stage.Of(rarity)))),
        Sample("Section", () => new Section(Word).Wide(210)),
        Sample("Divider", () => new Divider().Wide(210)),
        Sample("TournamentRewardsGroup", () => new TournamentRewardsGroup(new TournamentEventRewardSetting
        {
            RankMin = 2,
            RankMax = 3,
            Rewards = [new() { mRewardType = RewardDropTypes.Gems, mRewardValue = "60" }],
        }).Wide(200)),
    ];

    private static Stage SampleStage(string look) => new Stage(look).Holding(new Icon("icons/gift", 64)).Sized(230, 120);

    /// <summary>
    /// At a zoom of 0.9 the height of 230 comes to 207, which fits the row of 300.
    /// </summary>
    private static Window SampleWindow(WindowFrame frame) => new(frame, "popup-quit-title")
    {
        BlocksRays = false,
        Height = 230,
        Zoom = 0.9f,
    };

    private static ColorFill Swatch(Color color) => new ColorFill(color).Sized(80, 48);

    /// <summary>
    /// White text would vanish on the light inset, so it gets the violet one. The test is for exact
    /// white: a style that is only nearly white gets the light panel.
    /// </summary>
    private static Widget SampleText(TextStyle style) => new Panel(style.Color == Color.White ? Panel.InsetViolet : Panel.Inset)
    {
        Padding = 4,
        Children = [new Label("Greenstack 1,250", style)],
    }.Sized(240, 52);

    private IEnumerable<Exhibit> Controls() =>
    [
        Sample("OnOffSwitch", () => new OnOffSwitch(() => isOn, () => isOn = !isOn)),
        Sample("CheckBox", () => new CheckBox()),
        Sample("Segment", () => new Segment(["x1", "x10", "Max"], () => choice, index => choice = index).Sized(220, 44)),
        Sample("Segment, standing", () =>
            new Segment(["x1", "Max"], () => choice % 2, index => choice = index, Axis.Vertical).Sized(80, 96)),
        Sample("GameSlider", () => new GameSlider(() => level, value => level = value).Wide(210)),
        Sample("InputField", () => new InputField().Wide(220)),
        Sample("ScrollList", () => new ScrollList(SampleRows()).Sized(210, 116)),
    ];

    /// <summary>
    /// The seven gaps alone take 70 of the list's height of 116, so eight rows overflow it and
    /// there is something to scroll.
    /// </summary>
    private static Column SampleRows() => new()
    {
        Gap = 10,
        Children = [.. Enumerable.Range(1, 8).Select(row => new Label($"Row {row}", TextStyles.Name))],
    };
}

/*
 * Builds the exhibits for components that react to the shape of the view, for controls and for
 * ready-made layouts. Each Piece pairs a name with a function that furnishes a stand, and nothing
 * is made until that function runs. Pieces react through the stand: OnTap for taps, OnRefresh for
 * what must be kept up to date, and IsSecondTurn for a choice between two settings. The helpers at
 * the end assign OnTap or OnRefresh outright, so a piece that uses one must not set the same hook
 * itself.
 */
using static Greenstack.Game.Stand;

namespace Greenstack.Game;

/// <summary>Controls and ready-made layouts.</summary>
internal sealed partial class SparesTab
{
    /// <summary>
    /// IsSecondTurn is read while a piece is being furnished, so the other setting shows only when
    /// its function runs again.
    /// </summary>
    private static IEnumerable<Exhibit> ViewShape() =>
    [
        Piece(nameof(TabletScale), stand =>
            stand.Put(Gem).Add(new TabletScale { IsTablet = stand.IsSecondTurn, ScaleIfTablet = 1.2f, DefaultScale = 0.7f })),
        Piece(nameof(TabletResolutionModifiers), stand => stand.Put(Gem).Add(new TabletResolutionModifiers
        {
            IsTablet = stand.IsSecondTurn,
            TabletPosition = new Vector2(40, 0),
            DefaultPosition = new Vector2(-40, 0),
        })),
        Piece(nameof(TabletResolution), stand =>
        {
            if (stand.IsSecondTurn)
                stand.Add(new TabletResolution());
            // The same on both turns, so that any difference comes from the TabletResolution
            // alone.
            stand.Put(Gem).Add(new TabletScale { IsTablet = true, ScaleIfTablet = 1.2f, DefaultScale = 0.7f });
        }),
        Piece(nameof(ResposiveList), stand =>
        {
            // Only the size changes with the turn. The two lists have one entry each and must stay
            // equally long if more are added.
            Vector2 size = stand.IsSecondTurn ? new(130, 50) : new(60, 80);
            stand.Hold(new Panel(Panel.TileGold)).Add(new ResposiveList { aspectRatios = [new(9, 16)], sizes = [size] });
        }),
        Piece(nameof(GridLayoutResposive), stand =>
        {
            Grid grid = stand.Hold(new Grid { Columns = 3, Children = [.. Medals.Select(_ => new Panel(Panel.TileGold))] });
            Vector2 size = new(stand.IsSecondTurn ? 30 : 48);
            grid.Add(new GridLayoutResposive { aspectRatios = [(9, 16, 0.01f)], sizes = [size] });
        }),
        Piece(nameof(CanvasSafeAreaSizer), stand =>
        {
            Panel plate = stand.Hold(new Panel(Panel.TileGold).Sized(60, 40));
            // On the first turn the plate keeps its 60 by 40; only here is it stretched and handed
            // to the sizer.
            if (stand.IsSecondTurn)
                stand.Add(new CanvasSafeAreaSizer { SafeAreaTransform = plate.Stretch() });
        }),
    ];

    private static IEnumerable<Exhibit> Controls() =>
    [
        Piece(nameof(LabeledIcon), stand =>
        {
            LabeledIcon gems = stand.Hold(new LabeledIcon(Gem, 44, TextStyles.Figure));
            CountTaps(stand, gems.Label);
        }),
        Piece(nameof(TabSettings), stand =>
        {
            // Only the first icon starts active, which matches the state that a tap on the first
            // button would bring about.
            TabSettings[] tabs = [.. Medals.Select((medal, i) =>
                new TabSettings(medal, new Button(medal).Sized(30), new Icon(medal, 50) { Active = i == 0 }))];
            Row bar = new Row { Gap = 16, Justify = Alignment.Center }.Holding([.. tabs.Select(tab => tab.Button)]);
            stand.Hold(bar, y: -30);
            foreach (TabSettings tab in tabs)
            {
                stand.Hold((Widget)tab.Container, y: 18);
                // Sets all the tabs at each click, so exactly one is active afterwards. The loop
                // variable is new in each round, so each button keeps its own tab.
                tab.Button.Clicked += () => Array.ForEach(tabs, other => other.Active = other == tab);
            }
        }),
        Piece(nameof(SettingsButtonController), stand =>
        {
            stand.Hold(new TextButton(Tone.Violet, "popup-settings-title")).Add(new SettingsButtonController());
            SayTopScreen(stand);
        }),
        Piece(nameof(DeselectObjectButton), stand =>
        {
            stand.Hold(new DeselectObjectButton().Sized(80)).Holding(new Icon("icons/off", 60));
            SayTopScreen(stand);
        }),
        Piece(nameof(ResizeCamButton), stand => stand.Hold(new Button("icons/room-add")).Add(new ResizeCamButton())),
        Piece(nameof(LocLabel), stand =>
        {
            UILabel label = stand.Hold(new UILabel(TextStyles.Name) { text = "Once the game runs" });
            // Without a settings manager the label keeps the text above, which tells the viewer
            // why nothing is translated.
            if (GameSettingsManager.InstanceOrNull is not null)
                stand.Add(new LocLabel(label));
        }),
        Piece(nameof(UISheetLabel), stand =>
            stand.Hold(new UILabel(TextStyles.Name) { text = "Not in the table" }).Add(new UISheetLabel("gallery"))),
        Piece(nameof(UITypewriterText), stand =>
            UITypewriterText.Animate(stand.Hold(new UILabel(TextStyles.Name)), "Every jar was empty.", 0.08f, null)),
        Piece(nameof(UI_TimerClock), stand =>
        {
            UI_TimerClock clock = stand.Hold(new UI_TimerClock());
            clock.setTitle("Since the tap");
            // The cast drops the fraction, so an Age of 2.9 shows as 2.
            stand.OnRefresh = () => clock.setText((int)stand.Age);
        }),
        Piece(nameof(UI_ItemCount), stand => Count(stand, new UI_ItemCount())),
        Piece(nameof(UI_ItemLevelUp), stand => Count(stand, new UI_ItemLevelUp())),
        Piece(nameof(UI_ButtonYesNo), stand =>
        {
            UI_ButtonYesNo question = stand.Hold(new UI_ButtonYesNo().Wide(230));
            question.setText("Yes");
            question.setSecundaryButtonText("No");
            question.mainButton.Clicked += () => stand.Say("Yes!");
            question.NegativeButton.mainButton.Clicked += () => stand.Say("No!");
        }),
    ];

    private static IEnumerable<Exhibit> Layouts() =>
    [
        Piece(nameof(UI_AdviceAndButton), stand =>
        {
            UI_AdviceAndButton advice = stand.Hold(new UI_AdviceAndButton().Wide(230));
            advice.addAdviceAndButton("Tap the button for more advice.", "More");
            // The ! takes the button reference for set, so this has to stay after
            // addAdviceAndButton.
            advice.buttonWithImageReference!.mainButton.Clicked += () => advice.createAdvice("Plant every table first.");
        }),
        Piece(nameof(SmallBox), stand =>
        {
            var box = new SmallBox(new UI_ButtonYesNo());
            // Has to precede the setters, because Show is what calls Build on the box.
            Show(stand, box);
            box.setImage(SpriteCatalog.Current.Get(Gem));
            box.setAdviceText("Keep the gem?");
            box.setButtonText("Yes");
            box.setSecundaryButtonText("No");
            box.ConfirmationButton.mainButton.Clicked += () => box.setAdviceText("Kept!");
        }),
        Piece(nameof(ObjectList), stand => ShowFilled(stand, new ObjectList())),
        Piece(nameof(ItemGrid), stand => ShowFilled(stand, new ItemGrid())),
        Piece(nameof(CardGrid), stand => ShowFilled(stand, new CardGrid())),
    ];

    /// <summary>
    /// Asks again at each refresh, so the text follows screens that open or close later. A missing
    /// controller and an empty one read the same.
    /// </summary>
    private static void SayTopScreen(Stand stand) => stand.OnRefresh = () =>
        stand.Say(PopupController.Instance?.TopMostPopup is { } screen ? $"Open: {screen.GetType().Name}" : "No screen is open");

    /// <summary>
    /// Also serves UI_ItemLevelUp, which is passed as a UI_ItemCount.
    /// </summary>
    private static void Count(Stand stand, UI_ItemCount row)
    {
        stand.Hold(row.Wide(180)).ItemIcon.SetSprite(Gem);
        row.Title.text = "Taps";
        CountTaps(stand, row.Amount);
    }

    /// <summary>
    /// The counter lives in the closure, so each stand counts for itself and starts at 0 when
    /// furnished again. It is raised before it is shown: the first tap gives 1.
    /// </summary>
    private static void CountTaps(Stand stand, UILabel label)
    {
        int taps = 0;
        label.text = "0";
        stand.OnTap = () => label.text = $"{++taps}";
    }

    /// <summary>
    /// Shrinks the built layout to fit a cell and titles it with its runtime type, such as
    /// CardGrid.
    /// </summary>
    private static void Show(Stand stand, TitledLayout layout)
    {
        stand.Hold(layout.Build()).Zoom = 0.46f;
        layout.setTitleText(layout.GetType().Name);
    }

    private static void ShowFilled(Stand stand, ListLayout layout)
    {
        // Builds the layout before its ListComponent is used below.
        Show(stand, layout);
        // The remainder starts the medals over when they run out, so the number of medals needn't
        // be 12.
        for (int i = 0; i < 12; i++)
            layout.ListComponent.addComponentToTheList(
                layout.InstanceListElement($"No. {i + 1}", "", "", SpriteCatalog.Current.Get(Medals[i % Medals.Length])));
    }
}

/*
 * Shows one strain's figures for its current and next level, and sells that level. The opener
 * creates the popup and calls SetItem, which stores the strain and refreshes. Showing the popup, a
 * strain upgrade or an award of cards refreshes it again. Both upgrade handlers hand the purchase
 * to StrainUpgrade, and a successful one comes back as the upgrade event, so they need not refresh
 * anything themselves.
 */
namespace Greenstack.Game;

/// <summary>A strain that the player has found: what it earns, what its next level brings, and the button that buys it.</summary>
public sealed class PopupStrainDetails : BasePopup
{
    private const string InUseLOC = "label-inUseSlash";

    /// <summary>Four rows; more countries scroll.</summary>
    private const float TallestProductionList = 176;

    private static readonly TextStyle StatStyle = new() { Size = 15 };

    private readonly Window window = new(WindowFrame.Large) { Padding = new Edges(26, 58, 26, 34), Gap = 13 };
    private readonly StrainStage stage = new(new Vector2(125, 176), plantZoom: 2);
    private readonly UILabel StatsInUseLabel = new(StatStyle);
    private readonly UILabel DurationLabel = new(StatStyle);
    private readonly ComparisonRow profit = new("icons/cash", "label-strain-worth");
    private readonly ComparisonRow seeds = new("icons/replant", "label-strain-seeds");
    private readonly UILocSheet[] nextLevelHeadings = [new(null), new(null)];
    private readonly ProductionRows production = new();
    private readonly ProfitOutlook outlook = new();
    private readonly UILocSheet earnedWhere = new("label-strain-earned-where", TextStyles.Footnote);
    private readonly PriceButton upgradeButton;
    private readonly TextButton maxButton;

    public PopupStrainDetails()
    {
        ShowTopBar();
        // Reads the state when asked, so the button follows whichever strain SetItem stored last.
        upgradeButton = LevelPurchase.CreateButton(() => stage.Info.State, UpgradeTapped);
        maxButton = new TextButton(Tone.Gold, "label-max-level", UpgradeTapped);
    }

    /// <summary>
    /// The stage's info component holds the strain for the whole screen; only the production rows
    /// keep a second reference.
    /// </summary>
    public StrainSetting? strainSetting => stage.Info.StrainSetting;

    /// <summary>Closing this screen leads back to the collection, even if that has been closed in the meantime.</summary>
    public bool ShowStrainsOnClose { get; set; }

    public void SetItem(StrainSetting strain)
    {
        // Both references must change together, or the country rows would go on showing the
        // previous strain.
        stage.Info.StrainSetting = production.Strain = strain;
        Refresh();
    }

    public void Refresh()
    {
        // Before SetItem there is no strain, so a refresh from OnShow or an event changes nothing.
        if (strainSetting is not { } strain || stage.Info.State is not { } state)
            return;
        stage.Info.Refresh();
        window.Title.text = strain.Name;
        StatsInUseLabel.text = LocalizationController.Format(InUseLOC, state.CurrentPlacementCount, state.MaxSeedsAvailable);
        DurationLabel.text = StrainFigures.GrowTime(strain, state.CurrentPropertyLevelSettings);

        // Both tables get the same heading. At level 4 the number passed is 5.
        foreach (UILocSheet heading in nextLevelHeadings)
            heading.SetText(state.isMaxLevel ? "label-max-level" : "label-next-level", state.Level + 1);
        profit.Icon.Sprite = Money.CashIcon();
        // Both figures are a BaseBudValuePerSecond, of the current and of the next property row,
        // so they compare directly. Without a next row, null is passed in place of a figure.
        profit.Show(
            StrainFigures.Rate(state.BaseProductionPPS),
            state.NextPropertyLevelSettings is { } yield ? StrainFigures.Rate(yield.BaseBudValuePerSecond) : null);
        // The limits come from the level rows, not the property rows used for the profit, so each
        // line decides for itself whether there is a next figure. A missing current row gives an
        // empty text.
        seeds.Show(
            $"{state.CurrentLevelSettings?.PlacementLimit}",
            state.NextLevelSettings is { } next ? $"{next.PlacementLimit}" : null);
        RefreshProductionRows();
        // The gain is weighted by the strain's share of this shop's base production. If its
        // multiplier goes from 2 to 3 and it makes half of that production, the result is 1 + 0.5
        // * 0.5 = 1.25. A strain that does not grow here yields 1, which fails the test, so null
        // is passed.
        outlook.Show(ManagerRoles.GrowRoom, state.NextLevelGain(LocationState) is > 1 and var gain ? gain : null);

        // The outlook is only about this shop, while the level may pay in another.
        bool growsElsewhere = GameStateQuery.AssignedPlotsNonEventLocations.Exists(
            plot => plot.StrainKey == strain.Key && plot.LocationState != LocationState);
        // Must follow outlook.Show, since it reads the text that call leaves behind. The footnote
        // needs a shop where another room is, or would become, slower than the tables. Even then
        // it stays hidden if the strain grows only in this shop and the outlook already has
        // something to say.
        earnedWhere.Active = (growsElsewhere || outlook.text.Length == 0) && state.IsHeldBackSomewhere();

        // The two buttons lie at the same place, so exactly one may be active.
        maxButton.Active = state.isMaxLevel;
        upgradeButton.Active = !state.isMaxLevel;
    }

    public void RefreshProductionRows() => production.Refresh();

    /// <summary>What the button does, without its guard against stray taps.</summary>
    public void UpgradeClicked()
    {
        if (strainSetting is { } strain)
            new StrainUpgrade(strain).Buy();
    }

    public override void OnShow() => Refresh();

    public override void OnHide()
    {
        // A collection that is still visible is not created a second time.
        if (ShowStrainsOnClose && !popupController.IsVisible(nameof(PopupStrains)))
            popupController.Create<PopupStrains>();
        // The wish holds for one closing only; whoever opens the screen next has to set it again.
        ShowStrainsOnClose = false;
    }

    protected override void OnWake()
    {
        base.OnWake();
        // Neither listener checks which strain the event is about, so a change to another strain
        // refreshes this screen too.
        Listen(GameEvents.OnStrainUpgraded, _ => Refresh());
        Listen(GameEvents.OnStrainCardsAwarded, (_, _) => Refresh());
    }

    protected override Widget Build()
    {
        // The ribbon, bud image and progress bar are handed to the info component so that its
        // Refresh can fill them. They must be assigned before the tree below is built, because it
        // places them by reading them back from there.
        StrainInfoComponent card = stage.Info;
        card.RarityText = new RarityRibbon();
        card.BudImage = new Icon(null, 28);
        card.ProgressBar = CardProgress.Standalone(194);
        return window.Holding(
            stage.Tall(196).Holding(
                card.RarityText.CenterAt(322, 35),
                Stat(card.BudImage, "label-strain-planted", StatsInUseLabel).At(234, 67),
                Stat(new Icon("icons/clock", 28), "label-strain-grows-in", DurationLabel).At(234, 119),
                new GameButton("ui/btn-info", () => PopupStrainInfo.ShowFor(strainSetting)) { Name = "Info", TouchMargin = 8 }
                    .CenterAt(24, 172)),
            ComparisonRow.Table("label-one-plant", nextLevelHeadings[0], new Column().Holding(profit, seeds)),
            ComparisonRow.Table(
                "label-all-your-tables",
                nextLevelHeadings[1],
                new ScrollList(new Column().With(production), default(Edges)) { MaxHeight = TallestProductionList }),
            outlook,
            earnedWhere,
            new Widget().Tall(60).Holding(
                card.ProgressBar.At(12, 16),
                upgradeButton.At(220, 3, 208, 58),
                maxButton.At(220, 3, 208, 58)));
    }

    private static Image Stat(Image icon, string captionKey, UILabel figure)
    {
        var caption = new UILocSheet(captionKey, TextStyles.OnPaper(12.5f) with { Color = Palette.QuietOnDark });
        caption.Align = figure.Align = TextAlign.Left;
        return new Image(Pill.Dark).Sized(177, 41).Holding(
            icon.CenterAt(22, 21),
            caption.At(44, 13, Anchor.Left).Wide(122),
            figure.At(44, 28, Anchor.Left).Wide(122));
    }

    private void UpgradeTapped()
    {
        if (strainSetting is { } strain)
            new StrainUpgrade(strain).Buy();
    }

    /// <summary>
    /// Lists a row for each unlocked country, including those where the strain does not grow; such
    /// a row shows 0.
    /// </summary>
    private sealed class ProductionRows()
        : UIListController<PopupStrainDetailsCountryProductionRow, CountryState>(PopupStrainDetailsCountryProductionRow.Create)
    {
        public StrainSetting? Strain { get; set; }

        public override IReadOnlyList<CountryState> GetDataItems() => [.. GameStateQuery.AllUnlockedCountries];

        public override void RefreshDisplayItem(PopupStrainDetailsCountryProductionRow displayItem, CountryState dataItem)
        {
            // Strain and country must be set before the row refreshes, since it computes its
            // figures from both.
            displayItem.strainSetting = Strain;
            displayItem.CountryId = dataItem.CountryId;
            displayItem.Refresh();
        }
    }
}

/*
 * Shows one of three variants to a player who is out of seeds: a note during an event, strains to
 * level up once the cards for one are there, or else a crate from the store. Build makes all three
 * under fixed names, and Refresh picks one by name whenever the popup is shown, then updates the
 * texts, the crate and the strain list. The buttons beneath them all lead to GoToStrains, which
 * swaps this popup for the strains page.
 */
namespace Greenstack.Game;

/// <summary>
/// Replaces the picker when no strain has a free seed, and shows how to get more: with a level, or from a crate.
/// </summary>
public sealed class PopupNoSeeds : BasePopup
{
    private const string EventRoot = "Event-Selected-Root";
    private const string DefaultRoot = "Default-Root";
    private const string UpgradeRoot = "Upgrade-Root";
    private const string NoPlansLOC = "popup-no-items-upgrade";
    private const string UpgradeAllLOC = "label-level-them-up";

    private readonly UILocSheet UpgradeDescription = Explanation(null);
    private readonly SeedCrateOffer CrateOffer = new();
    private readonly TransformToggle SeedStateToggle = new();
    private readonly ReadyStrainList readyStrains = new();
    private readonly TextButton upgradeButton;

    public PopupNoSeeds() => upgradeButton = new TextButton(Tone.Green, UpgradeAllLOC, GoToStrains) { TextSize = 22 };

    public void Refresh()
    {
        // The count only words the upgrade variant and has no part in choosing it. It can be 0
        // there, when the cards are complete but no level can be paid for, and the button then
        // just names the strains page.
        int readyCount = StrainStateQuery.PayableStrainsCount;
        // The order matters: an event wins even if a strain has its cards.
        SeedStateToggle.Show(
            EventManager.IsCurrentLocationEvent ? EventRoot
            : StrainStateQuery.HasStrainRequiredCards ? UpgradeRoot
            : DefaultRoot);
        if (SeedStateToggle.activeContentName == DefaultRoot)
            ShowTopBar();
        (string description, string caption) = readyCount switch
        {
            0 => ("page-help-cards", "label-my-strains"),
            1 => ("popup-no-items-upgrade-one", "label-level-up"),
            _ => (NoPlansLOC, UpgradeAllLOC),
        };
        UpgradeDescription.SetText(description, readyCount);
        upgradeButton.Caption.SetText(caption);
        // Hides its own widget if the store has no chest to offer, so the default variant then
        // keeps only its text and button.
        CrateOffer.Refresh();
        readyStrains.Refresh();
    }

    public void GoToStrains()
    {
        Hide();
        popupController.Create<PopupStrains>();
    }

    public override void OnShow()
    {
        Refresh();
        AnalyticsManager.Send("out_of_seeds_popup");
    }

    protected override Widget Build() => new Window(WindowFrame.Medium, "popup-no-seeds-title")
    {
        Padding = new Edges(26, 64, 26, 34),
        Children =
        [
            new EmptyPotsPicture(),
            new Widget().With(SeedStateToggle).Holding(
                Variant(EventRoot, Explanation("popup-no-seeds-event"), StrainsButton()),
                Variant(
                    DefaultRoot,
                    Explanation("popup-no-seeds-crate"),
                    new Widget().Tall(170).With(CrateOffer),
                    StrainsButton()),
                Variant(
                    UpgradeRoot,
                    UpgradeDescription,
                    new Panel(Panel.Inset).Tall(130).Holding(new Row { Gap = 44, Justify = Alignment.Center }.With(readyStrains)),
                    upgradeButton.Tall(56))),
        ],
    };

    private static UILocSheet Explanation(string? textKey) =>
        new(textKey, TextStyles.OnPaper(15.5f, FontWeight.SemiBold) with { LineSpacing = 1.4f }) { Wrap = true };

    /// <summary>
    /// The name is what SeedStateToggle selects by, so it has to be one of the root constants that
    /// Refresh passes.
    /// </summary>
    private static Column Variant(string name, params ReadOnlySpan<SceneObject> content) =>
        new Column { Name = name, Gap = 16 }.Holding(content);

    /// <summary>
    /// Makes a new button on each call, because two of the variants hold one of their own.
    /// </summary>
    private TextButton StrainsButton() => new TextButton(Tone.Violet, "label-my-strains", GoToStrains, "ui/sym-cards").Tall(50);

    /// <summary>
    /// The first strains whose next level the player can pay for or, if there are none, that have the cards for it.
    /// </summary>
    private sealed class ReadyStrainList() : UIListController<StrainInfoComponent, StrainSetting>(CreateCard)
    {
        private const int MostCards = 3;

        public override IReadOnlyList<StrainSetting> GetDataItems()
        {
            // Asked once for the whole list, so payable and unpayable strains never mix. With
            // cards for five strains and money for two of them, two cards appear; with money for
            // none, the first three of the five do.
            bool arePayable = StrainStateQuery.HasStrainAvailableToUpgrade;
            return
            [
                .. StrainStateQuery.AllStrainSettings
                    .Where(strain =>
                        GameState.FindStrainState(strain.Key) is { HasCardsForLevelUp: true, isMaxPropertyLevel: false } known
                        && known.CanAffordLevelUp == arePayable)
                    .Take(MostCards),
            ];
        }

        public override void RefreshDisplayItem(StrainInfoComponent displayItem, StrainSetting dataItem) =>
            displayItem.Show(dataItem);

        /// <summary>
        /// Static because it is handed to the base constructor, where no instance can be used yet.
        /// </summary>
        private static MiniStrainCard CreateCard() =>
            new MiniStrainCard(1.35f).Holding(new Icon("ui/badge-up", 20).CenterAt(56, 67));
    }
}

/*
 * Builds one titled grid per country and fills the grids when the screen is shown. Every refresh
 * passes through RefreshManagerList, which has each list redraw its cards and then takes the
 * header's count from those cards. Upgrades and a return to the top of the popup stack trigger it
 * again.
 */
namespace Greenstack.Game;

/// <summary>All managers, found or not, in one section per country. The country that the player is in comes first.</summary>
public sealed class PopupManagerCollection : BasePopup
{
    private readonly CollectionHeader header = new("icons/cards-manager", "label-managers-found");
    private readonly Column sections = new() { Gap = 9, Padding = new Edges(0, 11) };

    public PopupManagerCollection()
    {
        ShowTopBar();
        Entrance = PopupEntrance.SlideUp;
        TapAnywhereToHide = false;
    }

    public void RefreshManagerList()
    {
        List<PopupManagerCollectionList> lists = Owner.FindAllBelow<PopupManagerCollectionList>(includeInactive: true);
        lists.ForEach(list => list.Refresh());

        List<PopupManagerCollectionListItem> cards = [.. lists.SelectMany(list => list.currentDisplayItems)];
        // Counts the cards just refreshed, so this has to come after the lists. With 12 cards, 5
        // of them unlocked, the header gets 5 and 12.
        header.Show(cards.Count(card => card.Manager is { IsUnlocked: true }), cards.Count);
    }

    public override void OnShow() => RefreshManagerList();

    protected override void OnStart()
    {
        Listen(GameEvents.OnManagerUpgraded, _ => RefreshManagerList());

        // Crates opened in the store on top of this screen may have unlocked somebody.
        Listen(GameEvents.OnPopupStateChanged, () =>
        {
            // The event also reports changes of other popups, so the lists are reloaded only while
            // this screen is on top.
            if (popupController.TopMostPopup == this)
                RefreshManagerList();
        });
    }

    protected override Widget Build()
    {
        // False sorts before true, so the current country leads. The sort is stable, so the others
        // keep the order in which the design data first names them.
        foreach (string countryId in Countries())
        {
            var title = new Section(null);
            // A country without a design row gets the general heading for managers.
            title.Caption.text = GameSettingsManager.FindCountry(countryId)?.Name
                ?? LocalizationController.Format("feature-managers");
            sections.Holding(title, PopupManagerCollectionListItem.CreateGrid().With(new PopupManagerCollectionList(countryId)));
        }

        return new Window(WindowFrame.Full, "feature-managers")
        {
            Padding = new Edges(14, 76, 14, 0),
            Gap = 4,
            Children =
            [
                header.Holding(new ManagerCratesButton().At(306, 7)),
                new ScrollList(sections, new Edges(14, 0)).Flexible(),
            ],
        };
    }

    /// <summary>Events only have their own copies of managers.</summary>
    private static IEnumerable<string> Countries() => EventManager.IsCurrentLocationEvent
        ? [""]
        : GameSettingsManager.Settings.Managers
            .Where(manager => !manager.IsEventManager)
            .Select(manager => manager.CountryId)
            .Distinct()
            .OrderBy(countryId => countryId != GameState.CurrentCountryId);
}

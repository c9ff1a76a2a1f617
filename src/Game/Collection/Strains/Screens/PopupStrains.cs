/*
 * Shows two lists in one scroll area, unlocked strains above the locked ones by location, with a
 * count in the header. Everything goes through Refresh, which runs on showing, sorting, upgrades,
 * card awards and when this becomes the topmost popup again.
 */
namespace Greenstack.Game;

/// <summary>The collection: the strains found so far, then those that each location still hides.</summary>
public sealed class PopupStrains : BasePopup
{
    private readonly UnlockedStrainList unlocked = new();
    private readonly StrainsAllLocationsList locked = new();
    private readonly CollectionHeader header = new("icons/cards-strain", "label-strains-found");

    public PopupStrains()
    {
        ShowTopBar();
        Entrance = PopupEntrance.SlideUp;
        TapAnywhereToHide = false;
    }

    public void Refresh()
    {
        unlocked.Refresh();
        locked.Refresh();
        // Counted after both lists have refreshed, since the numbers come from what they now
        // display. With 12 found and locked sections of 3 and 5, the header gets 12 and 20.
        int found = unlocked.currentDisplayItems.Count;
        int all = found + locked.currentDisplayItems.Sum(section => section.StrainsList.ListCount);
        header.Show(found, all);
    }

    public void ToggleSort()
    {
        // An order that was never set counts as high to low, and Flipped turns null into low to
        // high, so the first tap does reverse the list.
        GameState.StrainSortOrder = StrainSortOptions.Flipped(GameState.StrainSortOrder);
        Refresh();
        // Resets the scroll position, as the old one would now point at different strains.
        Content.FindBelow<ScrollView>()?.VerticalPosition = 1;
    }

    public override void OnShow() => Refresh();

    protected override void OnStart()
    {
        Listen(GameEvents.OnStrainUpgraded, _ => Refresh());
        Listen(GameEvents.OnStrainCardsAwarded, (_, _) => Refresh());

        // Elixir may have been bought in the store on top of this screen.
        Listen(GameEvents.OnPopupStateChanged, () =>
        {
            // The event also comes when another popup opens above; a refresh is only wanted when
            // this one is on top.
            if (popupController.TopMostPopup == this)
                Refresh();
        });
    }

    protected override Widget Build() => new Window(WindowFrame.Full, "popup-strains-title")
    {
        Padding = new Edges(14, 76, 14, 0),
        Gap = 4,
        Children =
        [
            new GameButton("ui/btn-back", Hide) { Name = "Back", ClickSound = null, TouchMargin = 8 }.CenterAt(34, 32),
            header.Holding(
                new SortButton(() => UnlockedStrainList.IsDescending, "label-rarest-first", "label-common-first", ToggleSort)
                    .At(316, 7).Wide(190)),
            new ScrollList(Sections(), new Edges(14, 0)).Flexible(),
        ],
    };

    private Column Sections() => new()
    {
        Gap = 9,
        Padding = new Edges(0, 11),
        Children =
        [
            new Section("label-my-strains"),
            PopupStrainsListItem.CreateGrid().With(unlocked),
            new Column().With(locked),
        ],
    };
}

/*
 * Runs the packing of seeds for an event. ShowEventStrainSelect begins with an empty bag, rows in
 * the left list fill it, cards in the right list empty it, and GoToActiveEvent hands its contents
 * to EventManager. Lists, rows and cards all read the bag through this screen, so a change to the
 * bag or to the sort order shows only after Refresh. The start button goes through
 * CheckStartingSeeds, which may open the warning popup first.
 */
namespace Greenstack.Game;

/// <summary>Where the player packs their own seeds for an event. Nothing is kept unless they start.</summary>
public sealed class PopupEventStrainSelect : BasePopup
{
    private const string Helper = "pell";
    private const float FlightSeconds = 0.25f;

    private readonly UILabel SeedCount = new(new TextStyle { Size = 22 });
    private readonly UILocSheet farewell = new(null, TextStyles.OnPaper(20, FontWeight.SemiBold)) { Wrap = true };
    private readonly BustPuppet helper = new(Helper);

    public PopupEventStrainSelect()
    {
        ShowTopBar();
        Entrance = PopupEntrance.SlideUp;
        TapAnywhereToHide = false;
        // Both lists keep this screen rather than a bag, so they go on working when
        // ShowEventStrainSelect replaces the bag.
        EventStrainList = new PickUnlockedEventStrainList(this);
        SelectedEventStrainList = new PickSelectedEventStrainList(this);
    }

    public override float FootHeight => HUDController.MainBarHeight;

    public EventSetting? CurrentEventSetting { get; private set; }

    /// <summary>
    /// Never null, so the lists and the layout can read it before an event is shown. With capacity
    /// 0 it counts as full.
    /// </summary>
    public SeedBag Bag { get; private set; } = new(0);

    public PickUnlockedEventStrainList EventStrainList { get; }

    public PickSelectedEventStrainList SelectedEventStrainList { get; }

    public int SelectedSeedCount => Bag.Total;

    public int MaxSeedsForEvent => Bag.Capacity;

    public void ShowEventStrainSelect(EventSetting es)
    {
        CurrentEventSetting = es;
        // Whatever was packed during an earlier showing is dropped here.
        Bag = new SeedBag(es.MaxSeeds);
        AnalyticsManager.Send("event_strain_select_show", new()
        {
            ["event_id"] = es.Key,
            ["player_max_seeds"] = StrainStateQuery.MaxSeedsAvailable,
        });
        // The order lives in GameState and outlasts this popup, so it is reset at each showing,
        // before Refresh sorts the lists by it.
        GameState.EventStrainSortOrder = EventStrainSortOptions.HighToLow;
        Show();
        Refresh();
    }

    /// <summary>
    /// Packs as many of the strain's seeds as fit, not just one. With 12 left and room for 5, it
    /// packs 5 and the row stays with 7.
    /// </summary>
    public void ChooseCard(PickEventStrainListItem item)
    {
        if (Bag.IsFull || item.CurrentSeedCount <= 0)
        {
            OverlayMessageManager.Say(Bag.IsFull ? "event-seeds-maxed" : "event-seeds-none-left");
            return;
        }

        // Strain and position are read before Refresh, which may give this row another strain or
        // take it away.
        StrainSetting strain = item.EventStrainSetting;
        Vector2 from = item.Card.ScreenRect.Center;
        Bag.Pack(strain);
        SoundManager.Play("Card-Common");
        Refresh();
        FlyToBag(strain, from);
    }

    /// <summary>
    /// Takes out a single seed, whereas ChooseCard packs all that fit. If none is packed, there is
    /// neither a sound nor a refresh.
    /// </summary>
    public void DeselectCard(StrainSetting strain)
    {
        if (!Bag.TryUnpackOne(strain))
            return;
        SoundManager.Play("DeleteManager");
        Refresh();
    }

    /// <summary>
    /// Searches the cards as of the last refresh; null if the strain has no card there.
    /// </summary>
    public SelectedStrainCard? GetSelectedStrain(StrainSetting strain) =>
        SelectedEventStrainList.currentDisplayItems.FirstOrDefault(card => card.SelectedStrainSetting == strain);

    public void ToggleSort()
    {
        GameState.EventStrainSortOrder = StrainSortOptions.Flipped(GameState.EventStrainSortOrder);
        Refresh();
    }

    /// <summary>Starts, unless there is room left in the bag that the player could fill.</summary>
    public void CheckStartingSeeds()
    {
        // With 8 of 10 seeds packed and a strain still listed, the warning opens; with 8 of 10 and
        // nothing left to pack, the event starts at once. An empty bag goes on to GoToActiveEvent,
        // which tells the player that seeds are needed. The list's count is that of its last
        // refresh.
        if (Bag.Total > 0 && !Bag.IsFull && EventStrainList.TotalStrains > 0)
            popupController.Get<PopupEventSeedWarning>().ShowSeedWarning();
        else
            GoToActiveEvent();
    }

    /// <summary>The journey to the event closes this screen.</summary>
    public void GoToActiveEvent()
    {
        // The empty bag is turned away here because CheckStartingSeeds lets it through. If no
        // event is open at this moment, nothing happens.
        if (Bag.Total <= 0)
            OverlayMessageManager.Say("event-seeds-needed");
        else if (EventManager.FirstOpenEvent is { } open)
            EventManager.StartPickStrainsEvent(open.Key, Bag.Seeds);
    }

    public void Refresh()
    {
        EventStrainList.Refresh();
        SelectedEventStrainList.Refresh();
        // This colour reaches only the packed total, since the markup in the text keeps the
        // capacity white.
        SeedCount.color = Bag.IsFull ? Palette.GainOnDark : Color.White;
        SeedCount.text = $"{Bag.Total}<color=white>/{Bag.Capacity}</color>";
        // Seen only while the left list is empty. That can happen with a full bag or with room to
        // spare, hence two texts.
        farewell.SetText(Bag.IsFull ? "event-seeds-all-packed" : "event-seeds-no-more");
        helper.Show(Helper, Bag.IsFull ? "happy" : BustPuppet.DefaultMood);
    }

    protected override Widget Build()
    {
        var sort = new SortButton(
            () => GameState.EventStrainSortOrder == EventStrainSortOptions.HighToLow,
            "label-highest-profit",
            "label-lowest-profit",
            ToggleSort);
        var start =
            new TextButton(Tone.Green, "event-start", CheckStartingSeeds) { TextSize = 25, GreyWhen = () => Bag.Total == 0 };
        // The advisor lies over the left list and appears only when that has no rows. The bag's
        // hint does the same for an empty bag.
        return new Window(WindowFrame.Full, "event-seeds-title") { MaxHeight = Screen.Height }.Holding(
            sort.At(14, 78, 308, 44),
            new ScrollList(new Column { Gap = 10, Components = [EventStrainList] }).At(14, 139, 308, 666),
            new AdvisorStage(helper, zoom: 1.03f, x: 150, sunk: 0, EventBanner.OnDark).At(14, 139, 308, 656)
                .Holding(new Panel("ui/bubble-right").At(16, 84, 276, 104).Holding(farewell))
                .ShownWhen(() => EventStrainList.TotalStrains == 0),
            new Image(Panel.InsetViolet).At(336, 80, 190, 44).Holding(
                new Icon("icons/replant", 30).CenterAt(22, 22),
                new UILocSheet("label-strain-seeds", TextStyles.OnDark with { Color = Palette.QuietOnDark })
                {
                    Align = TextAlign.Left,
                }
                    .At(42, 22, Anchor.Left).Wide(70),
                SeedCount.Pin(Anchor.Right, -12)),
            BuildBag().At(336, 139, 190, 656),
            new Image("hud/nav-bar") { CatchesPointer = true }.Pin(Anchor.Bottom),
            start.Sized(320, 62).Pin(Anchor.Bottom, 0, -15));
    }

    protected override void OnUpdate()
    {
        // The event can run out while the player is packing. Every popup is then closed, including
        // a seed warning on top of this one.
        if (IsVisible && CurrentEventSetting is { HasEventEnded: true })
            popupController.HideAll();
    }

    private Image BuildBag() => new Image(Panel.InsetViolet).Holding(
        new UILocSheet("event-seeds-bag", TextStyles.OnDark with { Size = 16 }).CenterAt(95, 20).Wide(170),
        new ScrollList(new Column { Gap = 10, Components = [SelectedEventStrainList] }, new Edges(9, 4)).At(9, 42, 172, 604),
        new Column { Gap = 16, Justify = Alignment.Center }.At(12, 0, 166, 630).ShownWhen(() => Bag.Total == 0).Holding(
            new Icon("growroom/basket-0", 92),
            new UILocSheet("event-seeds-hint", TextStyles.OnDark with { Color = Palette.QuietOnDark }) { Wrap = true }));

    /// <summary>
    /// Only decoration, as the bag has already changed. It has to follow Refresh, which creates the
    /// card in the right list that serves as the destination.
    /// </summary>
    private void FlyToBag(StrainSetting strain, Vector2 from)
    {
        if (GetSelectedStrain(strain)?.FindBelow<MiniStrainCard>() is not { } place)
            return;
        // The destination card may be new and not yet laid out, so its position is valid only
        // after this.
        Content.ForceLayout();
        MiniStrainCard card =
            Content.AddChild(new MiniStrainCard { Offset = from }.Pin(Anchor.BottomLeft, handle: Anchor.Center));
        card.Info.Show(strain);
        card.TweenOffset(place.ScreenRect.Center, FlightSeconds).Eased(Ease.OutCubic).OnComplete(card.Destroy);
    }
}

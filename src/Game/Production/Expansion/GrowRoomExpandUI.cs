/*
 * Derives what the roof site offers from the location's record each time it is asked, so there is
 * no state of its own to keep in step. `RoomState` names the current offer, and the click handlers
 * act on it by asking the record to start, skip or finish the expansion. Finishing, whether after
 * the wait or through `SkipWait`, goes through `OnFinishExpansionClick`, which passes the new room
 * to `GrowRoomController`. The record has to change first, since the controller adds a room that
 * is already counted there.
 */
namespace Greenstack.Game;

/// <summary>
/// The building site on the roof. It sells the next room, counts down while that is being built, and opens it. When no room is
/// left to build, it offers the renovation. Everything that it knows is in the location's record.
/// </summary>
public sealed class GrowRoomExpandUI : Singleton<GrowRoomExpandUI>
{
    private const string TitleID = "popup-title-confirm-purchase";
    private const string ToExpandID = "popup-spendToExpand-wData";
    private const string AddEveryTableID = "add-item-to-every-table";
    private const string UnlockLocationID = "unlock-location";

    public enum RoomStates
    {
        Renovation,
        Purchase,
        EpxansionReady,
        ExpansionGoing,
        ExtraRenovation,
        None,
    }

    /// <summary>
    /// The first matching arm wins, so the order matters: a blocked renovation hides everything
    /// else about the next room, and an expansion that is both started and ready counts as ready.
    /// </summary>
    public RoomStates RoomState => NextPlotGroupSetting switch
    {
        null => LocationState.IsMaxPrestigeLevel ? RoomStates.None : RoomStates.ExtraRenovation,
        _ when isRenovationBlocked => RoomStates.Renovation,
        _ when IsExpansionReady => RoomStates.EpxansionReady,
        _ when HasStartedExpansion => RoomStates.ExpansionGoing,
        _ => RoomStates.Purchase,
    };

    public PlotGroupSetting? NextPlotGroupSetting => GameSettingsManager.NextPlotGroupSetting;

    public string ExpansionTimerKey => LocationState.ExpansionTimerKey;

    public bool HasStartedExpansion => LocationState.HasStartedExpansion;

    public bool IsExpansionReady => LocationState.IsExpansionReady;

    public bool IsAvailable => LocationState.IsExpansionAvailable;

    public bool CanAfford => LocationState.CanAffordExpansion;

    public bool CanBuy => RoomState == RoomStates.Purchase && IsAvailable && CanAfford && HasMetRequirements;

    public bool HasMetRequirements => LocationState.HasMetExpansionRequirements;

    /// <summary>The next room needs a renovation that hasn't been done.</summary>
    public bool isRenovationBlocked => LocationState.IsExpansionRenovationBlocked;

    public bool OffersRenovation => RoomState is RoomStates.Renovation or RoomStates.ExtraRenovation;

    public double TimeLeft => TimerManager.GetTimeLeft(ExpansionTimerKey);

    public int GemCost => LocationState.ExpansionSkipCost;

    /// <summary>
    /// Without a next prestige the cost is the largest double, which keeps `CanAffordRenovation`
    /// false for any smaller amount of cash.
    /// </summary>
    public double GetNextRenovationCost => LocationState.NextPrestige?.Cost ?? double.MaxValue;

    public bool CanAffordRenovation => CountryState.Cash >= GetNextRenovationCost;

    public bool isWaitingForAdToPlay => VideoButton.IsWaiting;

    /// <summary>
    /// Created on first read, because an initializer couldn't refer to the instance methods that it
    /// is given.
    /// </summary>
    internal WatchButton VideoButton =>
        field ??= new WatchButton(AdPlacements.GrowExpand, ShortenWait, textKey: null) { OnPress = OnVideoClick };

    private ExpansionSite Site => field ??= new ExpansionSite(this);

    private string? RequiredPlaceName =>
        EventManager.CurrentLocationEventSetting?.Title ?? LocationState.ExpansionRequiredLocation?.LocationSetting?.Name;

    public static void OnRenovationClicked() => PopupPrestige.ShowFor(GameState.CurrentLocationId);

    public void OnVideoClick() => VideoButton.Watch();

    public void OnPurchaseClicked()
    {
        // A press while an expansion is already under way does nothing, so it can't start a second
        // one.
        if (NextPlotGroupSetting is not { } next || HasStartedExpansion)
            return;

        // Only the first obstacle is reported: tables, then requirements, then cash. The cash
        // offer receives this same method, so a callback from it repeats all the checks.
        if (!IsAvailable)
            OverlayMessageManager.Say(AddEveryTableID);
        else if (!HasMetRequirements)
            OverlayMessageManager.Say(UnlockLocationID, RequiredPlaceName, next.RenoUnlockReq);
        else if (LocationState.TryStartExpansion())
            SoundManager.Play("Store-Collect-Reward");
        else
            LazyPurchase.OfferCash(next.Cost, OnPurchaseClicked);
    }

    public void OnSkipWaitClick()
    {
        if (isWaitingForAdToPlay)
            return;

        (GrowLocationState askedAt, int gems) = (LocationState, GemCost);
        string terms = LocalizationController.Format(ToExpandID, gems, PopupConfirmPurchase.GemsWord(gems));
        if (StrainStateQuery.TotalSeedsAvailable <= 0)
            terms += $"\n{LocalizationController.Format(askedAt.IsEventLocation ? "popup-no-seeds-event" : "popup-no-seeds-crate")}";
        // The question holds only for the same location, a wait still running and a price no
        // higher than quoted. Asked at 12 gems, it still holds at 10 but not at 13.
        PopupController.Required.Get<PopupConfirmPurchase>().Confirm(
            gems,
            LocalizationController.Format(TitleID),
            terms,
            AssetManager.FindSprite("icons/room-add"),
            SkipWait,
            holdsWhile: () => IsAlive && askedAt == LocationState && RoomState == RoomStates.ExpansionGoing && GemCost <= gems);
    }

    public void OnFinishExpansionClick()
    {
        // Read before `FinishExpansion`, because afterwards the record counts the new room and its
        // roof would be one room too high.
        float floor = ShopLayout.RoofY(LocationState);
        if (LocationState.FinishExpansion() is not { } next)
            return;

        ReplantingModeManager.Instance.IsReplanting = false;
        Site.Celebrate();
        GrowRoomController.Required.AddPlotGroupFromPurchase(next);
        SoundManager.Play("ExpandArea");
        GameScene?.Shake();
        // The old roof is the new room's floor. The view moves to one row above it in the same
        // time that the room takes to rise.
        GameScene?.DraggableCamera.ScrollTo(floor + ShopLayout.RowHeight, GrowRoomController.RiseSeconds);
    }

    /// <summary>Pulses the button that the site is showing.</summary>
    public void HighlightButton()
    {
        if (Site.FindBelow<Button>() is { } button)
            ButtonShine.Highlight(button);
    }

    protected override void OnAttach() => Owner.AddChild(Site);

    private void ShortenWait() => LocationState.ShortenExpansion();

    private void SkipWait()
    {
        // On failure the expansion keeps running, and the gem offer uses the price of this moment,
        // not the one quoted.
        if (!LocationState.TrySkipExpansion())
        {
            LazyPurchase.OfferGems(GemCost);
            return;
        }

        SoundManager.Play("Skip-Cooldown");
        OnFinishExpansionClick();
    }
}

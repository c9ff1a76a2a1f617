namespace Greenstack.Game;

/// <summary>
/// What the ordinary store and an event's store share: one long list under an awning, with anchors to scroll to.
/// </summary>
public abstract class BaseStorePopup : BasePopup
{
    private const float HeadHeight = 64;

    /// <param name="timedBoosts">The kind that works where this store is.</param>
    /// <param name="crates">The section for crates, if the store sells any.</param>
    protected BaseStorePopup(ConsumableBoostType timedBoosts, Widget? crates = null)
    {
        ShowTopBar();
        ButtonToAnchor = new PopupStoreButtonToAnchor(new ScrollView(Shelves))
        {
            Offset = 55,
            DailyPromotionTransform = Shelves,
            ChestTransform = crates,
            BoostTransform = StoreBoostList.Section(timedBoosts),
            CoinsTransform = StoreBoostList.Section(ConsumableBoostType.InstantIncome),
            GemsTransform = new StoreGemsSection(),
            ElixirTransform = new StoreElixirSection(),
        };
    }

    public PopupStoreButtonToAnchor ButtonToAnchor { get; }

    public StoreBoostController Boosts { get; } = new();

    /// <summary>Scrolled to in the next frame, or when the screen is next shown.</summary>
    public PopupStoreGoToSelection AnchorSaved { get; private set; } = PopupStoreGoToSelection.none;

    private Column Shelves { get; } = new() { Gap = 18, Padding = new Edges(14, 65, 14, 22) };

    public void GoToAnchor(PopupStoreGoToSelection anchor) => ButtonToAnchor.GoToAnchor(anchor);

    /// <summary>Scrolls in the next frame, after the sections of a new screen have filled themselves.</summary>
    public void GoToAnchorOnShow(PopupStoreGoToSelection anchor)
    {
        AnchorSaved = anchor;
        StartRoutine(Routine.Delay(Wait.NextFrame, GoToSavedAnchor));
    }

    public override void OnShow() => GoToSavedAnchor();

    public override void OnHide() => AnchorSaved = PopupStoreGoToSelection.none;

    /// <summary>Puts the list into the store's window.</summary>
    /// <param name="footHeight">How much space the list leaves free below.</param>
    /// <param name="promotions">The store's own offers, which go above the sections.</param>
    protected Window Furnish(Window window, string awning, float footHeight, params ReadOnlySpan<SceneObject> promotions)
    {
        Shelves.With(Boosts).Holding(promotions).Holding([.. ButtonToAnchor.Sections]);
        float listHeight = Screen.Height - HUDController.TopBarHeight - HeadHeight - footHeight;
        return window.Holding(
            ButtonToAnchor.ListToMove.At(0, HeadHeight, Screen.Width, listHeight),
            new Image(awning) { CatchesPointer = true }.At(0, HeadHeight - 2),
            new StoreOfferwallIcon().CenterAt(34, 32));
    }

    private void GoToSavedAnchor()
    {
        GoToAnchor(AnchorSaved);
        AnchorSaved = PopupStoreGoToSelection.none;
    }
}

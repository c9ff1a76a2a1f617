/*
 * GetDataItems fetches the matching records, keeps them in a field and writes their sum into the
 * heading; RefreshDisplayItem then fills one line per record. The emptiness and single-boost
 * checks and the heading's clock all work from that field, so they are only as recent as the last
 * refresh.
 */
namespace Greenstack.Game;

/// <summary>
/// Fills a panel with the running boosts of one kind, under a heading with their sum. A single boost gets no line of its own,
/// since the heading shows its time.
/// </summary>
public sealed class PopupBoostDetailsList(ConsumableBoostType boostDetailType)
    : UIListController<PopupBoostDetailsListItem, ConsumableBoostState>(() => new PopupBoostDetailsListItem())
{
    private readonly UILocSheet titleLabel = new(null, TextStyles.Name) { Align = TextAlign.Left };
    /// <summary>
    /// A separate list made by ActiveBoosts, so removing a record from the game state doesn't
    /// shorten it. The records themselves are shared, and their time left stays current.
    /// </summary>
    private List<ConsumableBoostState> _LastActiveBoosts = [];

    public bool isEmpty => _LastActiveBoosts.Count == 0;

    public bool isOnlyOne => _LastActiveBoosts.Count == 1;

    private bool IsGrowth => boostDetailType == ConsumableBoostType.GrowthMultiplier;

    public override IReadOnlyList<ConsumableBoostState> GetDataItems()
    {
        _LastActiveBoosts = ConsumableBoostManager.Instance.ActiveBoosts(GameState.CurrentLocationId, boostDetailType);
        // Boosts of 2 and 3 give 5. An empty list gives 0, but PopupBoostDetails then hides the
        // whole panel.
        float sum = _LastActiveBoosts.Sum(boost => boost.Setting?.Multiplier ?? 0);
        titleLabel.SetText(IsGrowth ? "popup-boosts-from-growth" : "popup-boosts-from-boosts", sum);
        return _LastActiveBoosts;
    }

    public override void RefreshDisplayItem(PopupBoostDetailsListItem displayItem, ConsumableBoostState dataItem)
    {
        displayItem.Show(dataItem);
        // Needs GetDataItems to have run first, since the count comes from the list stored there.
        displayItem.Active = !isOnlyOne;
    }

    protected override void OnAttach()
    {
        layoutGroup = new Column();
        Row heading = new Row { Gap = 10, Height = 38 }.Holding(
            new Icon(IsGrowth ? "icons/event-boost" : "icons/lightning", 36).Wide(40),
            titleLabel.Flexible(),
            PopupBoostDetailsListItem.Clock(() => _LastActiveBoosts[0].TimeLeft).ShownWhen(() => isOnlyOne));
        Owner.AddChild(new Column().Holding(heading, layoutGroup));
    }
}

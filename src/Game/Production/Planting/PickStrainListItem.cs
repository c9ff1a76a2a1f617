/*
 * Ties one strain to a row with its profit at the selected plot and a button. Strain and IsBest
 * have to be set before Refresh, which copies them and the strain's state into the row. With the
 * picker's own button, a click either hands the strain to the popup above or explains why it can't
 * be planted.
 */
namespace Greenstack.Game;

/// <summary>A strain offered for the grow room's selected plot, with what it would earn there.</summary>
public sealed class PickStrainListItem : BaseComponent
{
    private readonly StrainRow row;
    private readonly Ribbon best = Ribbon.Best("label-best");
    private bool hasSeeds;

    private PickStrainListItem(Button selectButton)
    {
        SelectButton = selectButton;
        SelectButton.Pays = true;
        row = new StrainRow(selectButton).Holding(best.Pin(Anchor.Top, 39, 2, Anchor.Center));
        best.Active = false;
        row.Add(this);
    }

    public StrainSetting? Strain { get; set; }

    public Button SelectButton { get; }

    public StrainInfoComponent Info => row.Info;

    /// <summary>Makes the row golden.</summary>
    public bool IsBest { get; set; }

    public double ProfitPerSecond => ProfitOf(Strain);

    private static PlotComponent? SelectedPlot => GrowRoomController.Instance?.SelectedPlot;

    /// <summary>A row with the picker's "Plant" button.</summary>
    public static SceneObject Create()
    {
        var button = new TextButton(Tone.Green, "label-plant") { TextSize = 19 };
        var item = new PickStrainListItem(button);
        button.Clicked += item.Clicked;
        // The button only looks disabled here. It still takes clicks for an unlocked strain, so
        // that Clicked can show its message.
        button.GreyWhen = () => !item.hasSeeds;
        return item.Owner;
    }

    /// <summary>A row with the button of another screen. That button finds its strain on the item above it.</summary>
    public static SceneObject Create(Button selectButton) => new PickStrainListItem(selectButton).Owner;

    public void Refresh()
    {
        // Without a strain or a selected plot, the row keeps what it showed before.
        if (Strain is null || SelectedPlot is not { } plot)
            return;
        StrainState state = GameState.FindOrCreateStrainState(Strain.Key);
        hasSeeds = state.IsUnderPlacementLimit;
        Info.Show(Strain);
        row.Name = Strain.Key;
        // Having no seeds outweighs being best: such a row looks locked, though its ribbon still
        // shows.
        row.Background.SetSprite(!hasSeeds ? Panel.RowLocked : IsBest ? Panel.RowSelected : Panel.Row);
        best.Active = IsBest;
        SelectButton.Interactable = state.IsUnlocked;
        // On a planted plot, the profit of the strain growing there is passed along for
        // comparison.
        if (hasSeeds && plot.IsAssigned)
            row.ShowProfit(ProfitPerSecond, now: ProfitOf(plot.StrainSetting));
        else
            row.ShowProfit(ProfitPerSecond, hasSeeds ? Palette.GainText : Palette.Text);
    }

    public void Clicked()
    {
        if (Strain is null)
            return;
        // Looks the state up again, since it may have changed after the last Refresh.
        StrainState state = GameState.FindOrCreateStrainState(Strain.Key);
        if (state.IsUnderPlacementLimit)
            Owner.FindAbove<PopupPickStrainForPlot>()?.OnStrainSelected(Strain);
        else
            OverlayMessageManager.Say(
                state.isMaxLevel || LocationState.IsEventLocation
                    ? "popup-itemSwapOutOfPlans-event"
                    : "popup-itemSwapOutOfPlans");
    }

    /// <summary>
    /// Gives 0 when there is no strain or no plot to reckon with.
    /// </summary>
    private static double ProfitOf(StrainSetting? strain) => strain is not null && SelectedPlot?.PlotSetting is { } plot
        ? StrainStateQuery.ExactProfitPerSecondAtPlot(strain.Key, plot)
        : 0;
}

/*
 * Follows the replanting mode for one table: OnAttach builds the button, profit pill and
 * highlight, then Refresh switches the owner on or off with each mode change. A tap that isn't a
 * scroll opens PopupSwapItem, as long as the table has a strain.
 */
namespace Greenstack.Game;

/// <summary>
/// Replaces a planted table's upgrade button while replanting. It shows the table's profit, and leads to the strains.
/// </summary>
public sealed class PlotReplantButton(PlotComponent plot) : PlotControl(plot)
{
    private readonly ColorButton button = new(Tone.Violet) { Name = "Replant table" };

    public Button Button => button;

    public void ReplantButtonClicked()
    {
        if (Plot.IsAssigned)
            PopupController.Required.Get<PopupSwapItem>().ShowForPlot(Plot);
    }

    protected override void OnAttach()
    {
        base.OnAttach();
        button.Clicked += () =>
        {
            if (!IsScrollPress)
                ReplantButtonClicked();
        };
        Mount(button).AddChild(new Icon("ui/sym-swap", 39).Pin(Anchor.Center, 0, -2.5f));
        Canvas.AddChild(new LevelPill(() => Plot.Stats.ProfitPerSecond, StrainFigures.Rate));
        Owner.PlaceSprite("growroom/table-highlight", TableLayout.Table.X, TableLayout.Table.Y, TableLayout.GlowOrder);

        Listen(GameEvents.OnReplantingModeChanged, Refresh);
        // The event reports only changes, so a table attached in the middle of replanting has to
        // ask for the current mode itself.
        Refresh(ReplantingModeManager.Instance.IsReplanting);
    }

    private void Refresh(bool isReplanting)
    {
        Owner.Active = isReplanting;
        if (IsActiveInScene)
            Canvas.TweenZoom(1, 0.2f).From(0.7f).Eased(Ease.OutBack);
    }
}

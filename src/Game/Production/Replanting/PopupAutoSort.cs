/*
 * Compares the room's present output with that of the best arrangement and offers to sort the
 * tables, free or for a video. Refresh runs at each showing and sets the figures, the examples and
 * isInOrder. From that flag and GrowRoomState.IsSortFree, the ShownWhen conditions in Build pick
 * what stands at the bottom: the reason not to sort, the cooldown with the video button, or the
 * free button. Both buttons end in ActivateSort, which redraws the tables and closes the popup.
 */
namespace Greenstack.Game;

/// <summary>Moves the best strains to the best tables in one step, free of charge once in a while.</summary>
public sealed class PopupAutoSort : BasePopup
{
    private const int MostExamples = 3;

    private readonly Row examples = new() { Gap = 2, Justify = Alignment.Center, Align = Alignment.Start };
    private readonly UILabel currentPPS = new(TextStyles.Figure with { Size = 20 });
    private readonly UILabel sortedPPS = new(TextStyles.Gain with { Size = 24 });
    private readonly Icon trend = new("ui/trend-up", 24);
    private readonly UILocSheet whyNot = new(null, TextStyles.Name) { Wrap = true };
    private readonly ProfitOutlook outlook = new();
    /// <summary>
    /// Written only by Refresh, so it describes the room as it was then; call Refresh again if
    /// strains move while the popup is open.
    /// </summary>
    private bool isInOrder;

    /// <summary>
    /// With no planted table or just one there is nothing to exchange, so the text asks for more
    /// tables; from two on it says that sorting changes nothing. The panel and the refusal in
    /// ActivateSort share it.
    /// </summary>
    private string WhyNotKey => LocationState.AssignedPlotCount < 2 ? "label-minTablesForSort" : "label-sort-nothing";

    /// <summary>
    /// Created on first use and then kept, so SkipCooldownClicked and the layout work with the same
    /// button.
    /// </summary>
    private WatchButton VideoButton => field ??=
        new WatchButton(AdPlacements.AutoReplant, () => ActivateSort(triggeredFromAd: true), "button-sort")
        {
            Name = "Sort for a video",
            OnPress = SkipCooldownClicked,
        };

    public void SkipCooldownClicked() => VideoButton.Watch();

    public void ShowAutoPopup() => Show();

    public override void OnShow() => Refresh();

    public void Refresh()
    {
        double now = LocationState.GrowRoom.ProductionPerSecond;
        double sorted = GameStateQuery.GetOptimizedGrowRoomOutput(forceRefresh: true);
        currentPPS.text = StrainFigures.Rate(now);
        sortedPPS.text = StrainFigures.Rate(sorted);

        // A gain too small to change the formatted rate doesn't count: if both figures read the
        // same, the arrow and the gain colour would contradict them.
        bool helps = sorted > now && currentPPS.text != sortedPPS.text;
        sortedPPS.color = helps ? Palette.GainText : Palette.Text;
        trend.Alpha = helps ? 1 : 0;
        isInOrder = !LocationState.GrowRoom.IsOutOfOrder();
        whyNot.SetText(WhyNotKey);
        // The outlook gets a factor, not a difference: 200 now and 250 sorted give 1.25. It gets
        // null when there is no gain to show.
        outlook.Show(ManagerRoles.GrowRoom, helps ? sorted / now : null);
        ShowExamples();
    }

    /// <param name="triggeredFromAd">If true, a video has paid for the sort, and the free one's cooldown stays as it is.</param>
    public void ActivateSort(bool triggeredFromAd)
    {
        // The sort happens inside this condition. A refusal leaves the popup open and skips the
        // redraw and the success message.
        if (!LocationState.GrowRoom.TrySort(isPaid: triggeredFromAd))
        {
            OverlayMessageManager.Say(WhyNotKey);
            return;
        }

        // The records are sorted even if no scene or no component for a table is there to redraw,
        // so missing ones are passed over.
        LocationState.AssignedPlots.ForEach(plot => GameScene?.FindPlot(plot.Index)?.ShowReplanting());
        OverlayMessageManager.Say("label-autoSwapToast");
        Hide();
    }

    protected override Widget Build() => new Window(WindowFrame.Medium, "popup-title-autoSort")
    {
        Padding = new Edges(25, 66, 25, 42),
        Children =
        [
            new Panel(Panel.Inset) { Height = 130, Padding = 4, Children = [examples] },
            new UILocSheet("popup-autoSort-description", TextStyles.OnPaper(14)) { Wrap = true, MinHeight = 20 },
            new Panel { Padding = new Edges(16, 6, 16, 10), Gap = 0 }.Holding(
                Line("label-now", currentPPS, new Widget().Wide(24)),
                new Divider(),
                Line("label-sort-after", sortedPPS, trend)),
            whyNot.Tall(58).ShownWhen(() => isInOrder),
            outlook,
            BuildCooldown().ShownWhen(() => !isInOrder && !GrowRoomState.IsSortFree),
            new TextButton(Tone.Green, "button-sort", () => ActivateSort(false)).Tall(58)
                .ShownWhen(() => !isInOrder && GrowRoomState.IsSortFree),
        ],
    };

    private static Row Line(string key, UILabel figure, Widget mark) => new Row { Gap = 5, Padding = new Edges(4, 0, 0, 0) }
        .Tall(50).Holding(new UILocSheet(key, TextStyles.Name with { Size = 15 }), new Spacer(), figure, mark);

    private Column BuildCooldown()
    {
        var clock = new CountdownLabel(static () => GrowRoomState.SortCooldownLeft, Bar.TextStyle with { Size = 14 });
        return new Column { Gap = 9 }.Holding(
            new Row { Gap = 24, Justify = Alignment.Center, Height = 40 }.Holding(
                new UILocSheet("label-sort-freeAgain", TextStyles.OnPaper(15)),
                new Pill(clock, look: Pill.Timer) { MinWidth = 124 }),
            VideoButton.Tall(58));
    }

    private static Column Example(PlotState plot, StrainSetting strain)
    {
        var badge = new Image($"cards/sub-{strain.Rarity.ToString().ToLowerInvariant()}").Pin(Anchor.Center);
        var level = new Label(
            LocalizationController.Format("label-level-short", plot.Level), TextStyles.Figure with { Size = 14 });
        return new Column { Width = 80, Gap = 2, Align = Alignment.Center }.Holding(
            new Widget().Sized(76).Holding(badge, new Icon(strain.BudImageName, 42).Pin(Anchor.Center, 0, -2)),
            new Row { Gap = 3 }.Holding(new Icon("icons/table", 26), level));
    }

    private void ShowExamples()
    {
        // The old examples must be gone before the loop, which puts a swap icon before each
        // example unless the row is empty; leftovers would put one in front of the first.
        examples.DestroyChildrenImmediate();

        // Takes the end of the order and turns it round: of five pairs it shows the fifth, fourth
        // and third. With fewer than three pairs it shows them all.
        foreach ((PlotState plot, StrainSetting strain) in LocationState.GrowRoom.BestOrder().TakeLast(MostExamples).Reverse())
        {
            if (examples.Children.Count > 0)
                examples.AddChild(new Icon("ui/sym-swap", 32).Tall(76));
            examples.AddChild(Example(plot, strain));
        }
    }
}

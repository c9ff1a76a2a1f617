/*
 * Puts the replant button and the mode's two bars on the HUD and keeps them in step with
 * ReplantingModeManager. Toggle only flips the mode; the event that follows moves the bars, so
 * they also react when something else ends the mode. Popup changes during replanting make Refresh
 * check again whether sorting would help, and the badge reads the stored answer.
 */
namespace Greenstack.Game;

/// <summary>
/// The button that starts replanting, and the mode's two bars: the tables' total above, sorting and "Done" below.
/// </summary>
public sealed class ReplantButtonController : BaseComponent
{
    private const float SlideSeconds = 0.2f;
    private const float BarHeight = HUDController.MainBarHeight;
    /// <summary>
    /// Goes 12 further than the bar's height because the bar's picture starts 10 above its top
    /// edge, which would otherwise stay in sight.
    /// </summary>
    private const float SlideWay = BarHeight + 12;

    private readonly Widget totalPlate = new Row { Gap = 8, Padding = new Edges(10, 0, 18, 0), CatchesPointer = true };
    private readonly Widget lowerBar = new() { CatchesPointer = true };
    private readonly TextButton autoSortButtonRoot = new(Tone.Violet, "popup-title-autoSort", ShowAutoSort, "ui/sym-sort-down");
    /// <summary>
    /// Holds the last answer for the badge, so the forced check runs only on Refresh and not
    /// whenever the badge asks.
    /// </summary>
    private bool wouldSortingHelp;

    /// <summary>
    /// Also false while there is no game state at all.
    /// </summary>
    public static bool ShouldShowButton => GameStateOrNull is { HasCompletedIntroTutorial: true };

    public RoundButton SwapButton { get; } =
        new(RoundButton.Violet, "icons/replant", Toggle) { Name = "Replant", ClickSound = null };

    public static void Toggle() => ReplantingModeManager.Instance.Toggle();

    public static void ShowAutoSort() => PopupController.Required.Get<PopupAutoSort>().ShowAutoPopup();

    /// <summary>Checks again whether the sorting button needs its badge.</summary>
    public void Refresh() => wouldSortingHelp = LocationState.GrowRoom.ShouldShowAutoSort(forceRefresh: true);

    protected override void OnAttach()
    {
        Owner.Holding(
            new TableToolDrawer().Holding(SwapButton.CenterAt(38, 835).ShownWhen(() => ShouldShowButton)),
            BuildTotalPlate(),
            BuildLowerBar());
        // Switched off without an animation; the bars then wait for the first mode change.
        totalPlate.Active = lowerBar.Active = false;
    }

    protected override void OnStart()
    {
        Listen(GameEvents.OnReplantingModeChanged, OnReplantingModeChanged);
        Listen(GameEvents.OnPopupStateChanged, RefreshWhileReplanting);
    }

    private Widget BuildTotalPlate() => totalPlate.At(96, 67, 349, 62).Holding(
        new Image("ui/tooltip").Stretch(),
        new Icon("icons/replant", 40),
        new Column { Justify = Alignment.Center, Align = Alignment.Start }.Flexible().Holding(
            new UILocSheet("label-allTables", TextStyles.OnDark with { Color = Palette.QuietOnDark }),
            new MultipliersLabel(TextStyles.OnDark with { Size = 12, Color = Palette.QuietOnDark }) { Align = TextAlign.Left }),
        new NumberLabel(
            () => LocationState.GrowRoom.ProductionPerSecond, StrainFigures.Rate, TextStyles.Currency with { Size = 22 }));

    private Widget BuildLowerBar()
    {
        autoSortButtonRoot.TextSize = 18;
        autoSortButtonRoot.Icon.Sized(34);
        return lowerBar.At(0, Screen.Height - BarHeight, Screen.Width, BarHeight).Holding(
            new Image("hud/nav-bar").At(0, -10),
            autoSortButtonRoot.At(16, 14, 245, 63).Holding(new Badge(() => wouldSortingHelp)),
            new TextButton(Tone.Green, "label-done", Toggle) { TextSize = 23, ClickSound = null }.At(279, 14, 245, 63));
    }

    // Strains only change tables through screens, so it is enough to look again when one closes.
    private void RefreshWhileReplanting()
    {
        // Outside the mode the badge is out of sight, so the check can be left out.
        if (ReplantingModeManager.Instance.IsReplanting)
            Refresh();
    }

    private void OnReplantingModeChanged(bool isReplanting)
    {
        // The mode is already updated when this event arrives, so this checks on the way in,
        // before the bar appears, and does nothing on the way out.
        RefreshWhileReplanting();
        // After a quick toggle the closing animation may still be running. Left alone, its
        // OnComplete would switch off a bar that has just been opened again.
        lowerBar.KillTweens();
        totalPlate.KillTweens();
        // On the way out the bars stop catching touches at once, although they remain visible for
        // another 0.2 seconds.
        lowerBar.BlocksRays = totalPlate.BlocksRays = isReplanting;
        if (!isReplanting)
        {
            // The bar is switched off only when the slide ends, otherwise the slide wouldn't be
            // seen.
            lowerBar.TweenOffset(new Vector2(0, -SlideWay), SlideSeconds).OnComplete(() => lowerBar.Active = false);
            totalPlate.TweenFade(0, SlideSeconds).OnComplete(() => totalPlate.Active = false);
            return;
        }

        totalPlate.Active = lowerBar.Active = true;
        lowerBar.TweenOffset(Vector2.Zero, SlideSeconds).From(new Vector2(0, -SlideWay));
        totalPlate.TweenFade(1, SlideSeconds).From(0);
        autoSortButtonRoot.KillTweens();
        autoSortButtonRoot.TweenZoom(1, 0.5f).From(0.1f).Eased(Ease.OutBounce);
    }
}

/*
 * Shows what the next purchase from a table's upgrade button would do. Poll asks the control how
 * many levels it would sell, and derives price, affordability and the milestone flag from that one
 * number. The widgets built in the constructor read these fields through their lambdas, so the
 * face, price, count and glow agree with each other.
 */
namespace Greenstack.Game;

/// <summary>The look of a <see cref="PlotUpgradeButton"/>: the face on its button, and the level above it.</summary>
internal sealed class PlotUpgradeDisplay : Widget
{
    private readonly PlotUpgradeButton control;
    private readonly Image buttonSprite = new();
    private readonly Image glow = new UpgradeGlow();
    private readonly LevelPill pill;
    private int levels;
    private double price;
    private bool canAfford;
    private bool reachesMilestone;

    public PlotUpgradeDisplay(PlotUpgradeButton control)
    {
        this.control = control;
        pill = new LevelPill(() => State.Level, level => LocalizationController.Format("label-level-short", level));
        pill.Caption.Wide(46).Pin(Anchor.Center, -4, -3.5f);
        pill.AddChild(new Icon("icons/elixir", 23).Pin(Anchor.Center, 31, -3).ShownWhen(() => levels > 0 && PaysTokins));
        this.Stretch().Holding(pill, control.Button);

        var count = new NumberLabel(() => levels, count => $"x{count}", TextStyles.On(Tone.Green, 12));
        control.Button.Holding(
            glow.Pin(Anchor.Center).ShownWhen(() => reachesMilestone),
            buttonSprite.Pin(Anchor.Center, 0, 1.5f),
            new ButtonShine(() => canAfford),
            new PlotPriceLabel(Tone.Green, () => price, price => price.ToFigure()).ShownWhen(() => levels > 0),
            count.Pin(Anchor.Center, 26.5f, -10).ShownWhen(() => canAfford && ButtonGrowUpgradeOption.IsMax),
            new UILocSheet("label-maxed", TextStyles.On(Tone.Gold, 19)).Sized(52, 24).Pin(Anchor.Center, 0, -2.5f)
                .ShownWhen(() => levels == 0),
            new Icon("ui/star", 28).Pin(Anchor.Center, -38, -23).ShownWhen(() => reachesMilestone));
    }

    private PlotState State => control.Plot.PlotState;

    private bool PaysTokins => State.LocationState.LocationSetting?.TokinsPerMilestone > 0;

    protected override void Poll()
    {
        PlotState state = State;
        levels = control.NumberOfUpgradeLevels;
        price = state.GetUpgradePriceForNextLevels(levels);
        // The cash needs its own check, because Max offers one level even when that is too dear.
        // With no level left, the button must not count as affordable, whatever the price comes
        // to.
        canAfford = levels > 0 && control.CountryState.Cash >= price;
        buttonSprite.SetSprite(levels == 0 ? "hud/btn-upgrade-max" : canAfford ? "hud/btn-upgrade" : "hud/btn-upgrade-disabled");

        bool previews = ButtonGrowUpgradeOption.IsMax && levels > 0;
        pill.ProgressFill.Fill = state.GetNextLevelUpgradeProgress();
        pill.NextFill.Fill = previews ? state.GetNextLevelUpgradeProgress(state.Level + levels) : 0;
        // Example: at level 8 with the next milestone at 10 and cash for five levels, Max is cut
        // to 2, and 8 + 2 hits the milestone. With cash for one level it stops at 9, and the glow
        // and star stay hidden.
        reachesMilestone = previews && canAfford && state.Level + levels == state.NextLevelMilestone?.Level;
        glow.Alpha = ButtonShine.GlowAlpha;
    }
}

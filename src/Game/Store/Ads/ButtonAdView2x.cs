/*
 * IsRunning switches the chip between two faces: the invitation with the video's factor, and the
 * rays, countdown and bar of a running boost. The figures of the video boost come from
 * AdBoostOffer. HudActiveBoost supplies the total factor and the count of owned boosts, and it
 * also handles the press.
 */
namespace Greenstack.Game;

/// <summary>
/// The HUD's boost chip: it offers a video, or shows with a bar what is left of its boost. The disc has the factor of all boosts,
/// and the countdown tells how long that lasts.
/// </summary>
public sealed class ButtonAdView2x : HudChip
{
    private const float RayDegreesPerSecond = 20;

    private static readonly TextStyle InvitationStyle = FigureStyle with { Size = 17, Color = Palette.Gold };

    private readonly Icon spinningRays = new("ui/burst", 68) { Color = Palette.Gold };

    public ButtonAdView2x()
        : base(RoundButton.Boost, "hud/icon-boost")
    {
        Name = "Boost";
        Clicked += ButtonPressed;
        // The rays take over the disc's position among the children instead of staying at the end.
        AddChild(spinningRays.CenterAt(21, 27).ShownWhen(() => IsRunning)).SetSiblingIndex(Disc.SiblingIndex);
        Words.Holding(
            new Row { Gap = 3, Justify = Alignment.Center }.ShownWhen(() => !IsRunning).Holding(
                new Icon("ui/sym-ad", 25),
                new NumberLabel(() => AdBoostOffer.Multiplier, factor => $"{(float)factor}x", InvitationStyle)),
            new CountdownLabel(() => FactorTimeLeft, FigureStyle with { Size = 13.5f }) { ReadableParts = 2 }
                .ShownWhen(() => IsRunning),
            new Bar(Tone.Gold, () => AdBoostOffer.ShareLeft, isThin: true).Wide(56).ShownWhen(() => IsRunning));

        // The label starts empty and is handed to HudActiveBoost, while the chip places it and
        // shows it only for a factor above 1.
        var factor = new Label("", TextStyles.Outlined(15, Tone.Orange.Deep, 3.6f));
        ActiveBoost = Add(new HudActiveBoost(ConsumableBoostType.ProfitMultiplier, factor));
        this.Holding(
            factor.CenterAt(21, 41).ShownWhen(() => ActiveBoost.Factor > 1),
            Shrunk(new Badge(() => ActiveBoost.OwnedCount), 38, 12),
            Shrunk(new Badge(() => IsEnabled && !IsRunning), 103, 12));
    }

    public HudActiveBoost ActiveBoost { get; }

    private static bool IsRunning => AdBoostOffer.TimeLeft >= 1;

    /// <summary>
    /// The combined factor changes as soon as either boost ends, so the shorter time counts: with
    /// 3600 and 600 seconds left, it is 600. The bar still shows the video boost alone.
    /// </summary>
    private static double FactorTimeLeft => Math.Min(
        AdBoostOffer.TimeLeft, ConsumableBoostManager.Instance.ProfitMultiplierTimeLeft(LiveState.Required.CurrentLocationId));

    public void ButtonPressed() => ActiveBoost.Clicked();

    protected override void Poll()
    {
        base.Poll();
        // The angle follows from the clock, not from the number of polls, so hidden rays can skip
        // it. A full turn takes 18 seconds; at 20 seconds, -400 becomes -40 degrees.
        if (spinningRays.Active)
            spinningRays.Rotation = (float)(-FrameTime.RealNow * RayDegreesPerSecond % 360);
    }
}

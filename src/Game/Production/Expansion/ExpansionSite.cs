/*
 * Draws the building site for the next room: the offer, the wait, the finished room and the
 * renovation. The constructor builds all the views at once, and each is visible only while the
 * state that Poll copies from the panel matches it. Labels and buttons read prices, times and
 * permissions from the panel through functions, so they follow it without being told, and clicks
 * go straight back to it. The renovation line is the costlier text, so it is rewritten only when
 * its inputs change.
 */
using System.Globalization;
using RoomStates = Greenstack.Game.GrowRoomExpandUI.RoomStates;

namespace Greenstack.Game;

/// <summary>
/// The look of <see cref="GrowRoomExpandUI"/>: one view for each of its states, standing on its lower left corner.
/// </summary>
internal sealed class ExpansionSite : WorldCanvas
{
    private const float Middle = 186;

    /// <summary>A wait that is shorter than this is over sooner than a video.</summary>
    private const double VideoSeconds = 30;

    private const string ExpandCountLOC = "label-expandRoom";

    private static readonly TextStyle SignStyle = TextStyles.Figure with { Size = 15.5f, Color = Palette.Hex(0x7a3410) };

    private static readonly ParticleStyle Shower = new()
    {
        Sprites = Confetti.Pieces,
        Burst = 60,
        Area = new Vector2(340, 60),
        Lifetime = (1.2f, 1.9f),
        Speed = (120, 420),
        Direction = (20, 160),
        Rotation = (0, 360),
        Spin = (-300, 300),
        Gravity = 420,
        Drag = 1.4f,
        Sway = 8,
    };

    private readonly GrowRoomExpandUI panel;
    private readonly UILocSheet renoDescription =
        new(null, TextStyles.On(Tone.Orange, 14) with { OutlineColor = SignStyle.Color });
    /// <summary>
    /// None matches no view, so nothing is shown before the first Poll.
    /// </summary>
    private RoomStates state = RoomStates.None;
    /// <summary>
    /// The inputs of the renovation line as last written, which DescribeRenovation compares with
    /// the present ones.
    /// </summary>
    private (LocationPrestigeSetting? Row, bool CanAfford, int RoomBehindIt, string? Texts) described;

    public ExpansionSite(GrowRoomExpandUI panel)
        : base(372, 120, SortingLayer.Default)
    {
        this.panel = panel;
        Handle = Anchor.BottomLeft;
        Pivot = Anchor.Bottom;
        this.Holding(
            BuildPurchase().ShownWhen(() => state == RoomStates.Purchase),
            BuildWait().ShownWhen(() => state == RoomStates.ExpansionGoing),
            BuildReady().ShownWhen(() => state == RoomStates.EpxansionReady),
            BuildRenovate().ShownWhen(() => state is RoomStates.Renovation or RoomStates.ExtraRenovation));
    }

    private GrowLocationState Location => panel.LocationState;

    /// <summary>
    /// The first room isn't counted as an expansion, so with none added the next room is number 2.
    /// </summary>
    private int NextRoom => Location.ExpansionsAdded + 2;

    private int MostRooms => GameSettingsManager.Instance.GetMaxAvailableRooms(panel.LocationState);

    /// <summary>
    /// Zero when there is no next plot group; BuildWait has to guard its division against that.
    /// </summary>
    private double BuildSeconds => panel.NextPlotGroupSetting?.TimeCost ?? 0;

    /// <summary>Throws confetti at the site's present place. It stays there when the site moves up.</summary>
    public void Celebrate()
    {
        var confetti = new ParticleEmitter(Shower) { Layer = SortingLayer.Foreground, PlaysOnEnable = true };
        // The effect belongs to the scene and not to this canvas, so it has to be destroyed
        // separately once the emitter has run its time. It is positioned before the emitter is
        // added, because that one plays as soon as it is enabled.
        SceneObject effect = GameScene.Required.Owner.AddChild(new SceneObject("ExpandAnim"));
        effect.WorldPosition = ToWorld(Rect.Center);
        effect.Add(confetti).After(confetti.Duration, effect.Destroy);
    }

    protected override void Poll()
    {
        RoomStates before = state;
        state = panel.RoomState;
        // A change between two real states gives a short stretch, mostly upwards. Leaving None is
        // only the first reading, so it passes without one.
        if (state != before && before != RoomStates.None)
            this.PunchScale(new Vector2(0.02f, 0.07f), 0.35f);
    }

    private static Widget Backdrop(string name, string picture)
    {
        var site = new Image();
        // Looked up at each refresh rather than once, so the picture follows a change of the
        // location's skin.
        site.OnRefresh = () => site.Sprite = LocationSkinManager.Instance.CurrentLocationSkin.findSprite(picture);
        return new Widget().Named(name).Stretch().Holding(site.At(-5, -1));
    }

    private static T OnSign<T>(T label)
        where T : Label => label.Sized(150, 24).CenterAt(Middle, 20);

    // Both numbers are in one figure, so that the label notices a change of either.
    private NumberLabel RoomCountTitle() => OnSign(new NumberLabel(
        () => (NextRoom * 1000) + MostRooms,
        _ => LocalizationController.Format(ExpandCountLOC, NextRoom, MostRooms),
        SignStyle));

    private Widget BuildPurchase()
    {
        var buy = new PriceButton(Tone.Orange, "icons/cash", () => panel.NextPlotGroupSetting?.Cost ?? 0, panel.OnPurchaseClicked)
        {
            Name = "Build room",
            TextSize = 20,
            GreyWhen = () => !panel.CanBuy,
        };
        buy.Icon.OnRefresh = () => buy.Icon.Sprite = Money.CashIcon();
        // The lock and the grey look are decided separately: the lock stands for availability and
        // requirements, while grey and shine follow CanBuy.
        buy.Holding(
            new ButtonShine(() => panel.CanBuy),
            new Badge("ui/badge-lock", () => !panel.IsAvailable || !panel.HasMetRequirements));

        var time = new CountdownLabel(() => BuildSeconds, Bar.TextStyle with { Size = 13.5f }) { ReadableParts = 2 };
        var timeCost = new Pill(time, look: Pill.Timer) { MinWidth = 80, MaxWidth = 98, Padding = new Edges(28, 0, 8, 0) };
        return Backdrop("Purchase", "growroom/expansion").Holding(
            RoomCountTitle(),
            buy.Sized(124, 60).CenterAt(Middle, 77),
            timeCost.CenterAt(310, 68));
    }

    private Widget BuildWait()
    {
        // The share of the building time that has passed: with 150 of 600 seconds left it is 0.75.
        // A build without a duration counts as full, which avoids dividing by zero.
        var progress = new Bar(Tone.Green, () => BuildSeconds > 0 ? (float)(1 - (panel.TimeLeft / BuildSeconds)) : 1);
        progress.AddChild(new CountdownLabel(() => panel.TimeLeft) { ReadableParts = 4 });

        // The panel owns this button, and the view only restyles and places it. Its caption is
        // switched off to make room for the line with the time saved.
        WatchButton watch = panel.VideoButton.Named("Video");
        watch.TextSize = 17;
        watch.Icon.Sized(28);
        watch.Caption.Active = false;
        // Shows what a video would take off, but no more than is left: if a video were worth 600
        // seconds and 200 remained, it would show 200.
        watch.AddLine(new CountdownLabel(
            () => Math.Min(panel.TimeLeft, GrowLocationState.ExpansionSecondsPerVideo), TextStyles.On(Tone.Blue, 17))
        {
            ReadableParts = 1,
            Pattern = "-{0}",
        });
        var skip = new GemButton(() => panel.GemCost, panel.OnSkipWaitClick) { Name = "Skip wait", TextSize = 19 };
        // The two buttons hide for different reasons: the video at 30 seconds or less, and the
        // skip while an ad is awaited.
        return Backdrop("Wait", "growroom/expansion-building").Holding(
            RoomCountTitle(),
            progress.Wide(218).CenterAt(Middle + 4, 56),
            watch.Sized(106, 44).CenterAt(Middle - 52, 95).ShownWhen(() => panel.TimeLeft > VideoSeconds),
            skip.Sized(106, 44).CenterAt(Middle + 60, 95).ShownWhen(() => !panel.isWaitingForAdToPlay),
            new ExpansionBuilder());
    }

    private Widget BuildReady()
    {
        var open = new TextButton(Tone.Green, "button-open-room", panel.OnFinishExpansionClick)
        {
            TextSize = 23,
            ClickSound = null,
        };
        Widget pulse = new Widget().Sized(150, 60).CenterAt(Middle, 79).Holding(open.Holding(new ButtonShine(() => true)));
        // Swings between 1 and 1.05 once a second, since a full turn of the sine takes one second.
        // The wrapper is zoomed, so the button's own zoom isn't overwritten.
        pulse.OnRefresh = () => pulse.Zoom = 1.025f + (0.025f * (float)Math.Sin(FrameTime.Now * Math.Tau));

        // Turns the burst into a steady trickle of 6 a second. Lifetime, direction, drag and sway
        // still come from Shower, so changing those there alters both effects.
        var sparks = new ParticleEmitter(Shower with
        {
            Sprites = [.. Confetti.Pieces, "ui/spark", "ui/spark", "ui/spark-small"],
            Burst = 0,
            Rate = 6,
            Area = new Vector2(380, 110),
            Speed = (10, 40),
            Spin = (-90, 90),
            Gravity = 20,
        })
        { PlaysOnEnable = true };
        return Backdrop("Ready", "growroom/expansion-ready").Holding(
            new Widget().CenterAt(Middle, 40).With(sparks),
            OnSign(new NumberLabel(
                () => NextRoom,
                room => LocalizationController.Format("label-roomReady", room),
                SignStyle with { Color = Color.White })),
            pulse);
    }

    private Widget BuildRenovate()
    {
        var renovate = new PriceButton(
            Tone.Orange, "icons/renovate", () => panel.GetNextRenovationCost, GrowRoomExpandUI.OnRenovationClicked)
        {
            Name = "Renovate",
            TextSize = 20,
            AffordableWhen = () => panel.CanAffordRenovation,
        };
        // Runs at each refresh, so the method itself has to find out whether anything changed.
        renoDescription.OnRefresh = DescribeRenovation;
        return Backdrop("Renovation", "growroom/expansion").Holding(
            OnSign(new UILocSheet("label-renovate", SignStyle)),
            renovate.Sized(156, 52).CenterAt(Middle, 70).Holding(new ButtonShine(() => panel.CanAffordRenovation)),
            renoDescription.Sized(220, 20).CenterAt(Middle, 108));
    }

    private void DescribeRenovation()
    {
        string? title = LocalizationController.GetText("popup-title-map-renovate");
        // The room number is 0 in ExtraRenovation, which also picks the wording below. The title
        // is included so that a change of language rewrites the line.
        var now = (Location.NextPrestige, panel.CanAffordRenovation, state == RoomStates.Renovation ? NextRoom : 0, title);
        if (now == described)
            return;

        described = now;
        // The gain over the present multiplier, not the new multiplier itself: going from 4 to 10
        // gives 2.5. Without a next prestige row, 1 stands in for its multiplier.
        double factor = (described.Row?.Multiplier ?? 1) / Location.PrestigeProfitMultiplier;
        // Below 1000 there is at most one decimal, always with a point, so 2 is written "2" and
        // 2.5 "2.5".
        string figure = factor < 1000 ? factor.ToString("0.#", CultureInfo.InvariantCulture) : factor.Readable();
        // The order matters: being able to pay wins over everything, then comes the room that the
        // renovation leads to. The profit boost is named only when neither applies.
        renoDescription.text = described.CanAfford ? LocalizationController.Format("label-renovationAvailable")
            : described.RoomBehindIt > 0 ? LocalizationController.Format("label-renovation-for-room", NextRoom)
            : LocalizationController.Format(
                "label-with-value", title, LocalizationController.Format("label-profitBoost-wData", figure));
    }
}

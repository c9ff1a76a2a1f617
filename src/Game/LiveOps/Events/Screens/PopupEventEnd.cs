/*
 * Shows how the player did in an event, or stands in it while it runs. ShowForEvent stores the
 * record, opens the window and calls Refresh, which derives the cup, effects, crate icon and the
 * host's words from the highest trophy earned. HasEnded switches between two modes: a running
 * event can be closed and shows a clock, while an ended one has no close button and offers the
 * claim. OnUpdate closes the window once the rewards are collected.
 */
namespace Greenstack.Game;

/// <summary>
/// The result of an event: its best cup and the button that claims its crate. A running event shows its current standing.
/// </summary>
public sealed class PopupEventEnd : BasePopup
{
    private const string Host = "diziz";
    private const float CupSize = 262;

    private readonly Window window = new(WindowFrame.Event) { Width = 496, Gap = 14 };
    private readonly EventBanner EventHeadBanner = new(zoom: 1.9f);
    private readonly Image TrophyEarnedImage = new();
    private readonly TransformToggle TTParticlesFX = new();
    private readonly UILocSheet DescriptionLabel = new(null, TextStyles.Heading);
    private readonly UILocSheet HostLabel = new(null, TextStyles.Name) { Wrap = true };
    private readonly BustPuppet host = new(Host);
    private readonly TextButton claimButton;

    public PopupEventEnd()
    {
        // The general tap-to-close is off so that the handler below can decide: a tap on the
        // overlay closes the window while it has a close button, which Refresh grants to a running
        // event but not to an ended one.
        TapAnywhereToHide = false;
        // Refresh replaces this icon with that of the crate for the trophy earned.
        claimButton = new TextButton(Tone.Green, "event-claim", ClaimRewards, "Trophy1-Icon") { TextSize = 23 };
        Overlay.Clicked += () =>
        {
            if (window.HasCloseButton)
                Hide();
        };
    }

    public bool UseLargeIcon { get; set; } = true;

    public EventState? EventState { get; private set; }

    public EventSetting? EventSetting => EventState?.EventSetting;

    private bool HasEnded => EventState is { HasEventEnded: true };

    /// <summary>Shows the screen at once, whereas <see cref="EventScreens.ShowEndWhenQuiet"/> waits for its turn.</summary>
    public void ShowForEvent(EventState evState)
    {
        // Set before Show and Refresh, since EventSetting, HasEnded and the clock all read it.
        EventState = evState;
        Show();
        Refresh();
        // The record's event may be missing from the design data. The banner is then not loaded,
        // and OnUpdate closes the window.
        if (EventSetting is { } ev)
            EventHeadBanner.Load(ev, skin => skin.EventBeginBanner);
        TrophyEarnedImage.TweenZoom(1, 0.5f).From(0.3f).Eased(Ease.OutBack);
    }

    public void Refresh()
    {
        if (EventState is not { } record)
            return;
        // This one string picks the badge sprite, the effect, the crate and the host's text. A new
        // trophy therefore needs a sprite, a Celebration of the same name in Build, and a text key
        // ending in it.
        string trophy = EventTrophyType.ClearStringForTrophy(record.HighestTrophyEarned);
        bool hasCup = trophy != EventTrophyType.None;
        TrophyEarnedImage.Sprite = AssetManager.FindSprite($"UI_Body_Badge {trophy}{(UseLargeIcon && hasCup ? " Large" : "")}");
        // Without a cup the badge is drawn smaller, at 262 * 0.75 = 196.5, and its sprite name
        // gets no "Large" ending.
        TrophyEarnedImage.Sized(hasCup ? CupSize : CupSize * 0.75f);
        TTParticlesFX.Show(trophy);
        claimButton.Icon.Sprite = AssetManager.FindSprite($"{EventTrophyType.GetCrateType(trophy)}-Icon");

        // The overlay's click handler reads this too, so it governs both ways of closing by hand.
        window.HasCloseButton = !HasEnded;
        window.Title.text = EventSetting?.Title;
        DescriptionLabel.SetText(HasEnded ? "popup-event1End" : "event-still-on", EventSetting?.Title);
        HostLabel.SetText(HasEnded ? $"event-over-host-{trophy}" : hasCup ? "event-on-host-cup" : "event-on-host-none");
        host.Show(Host, hasCup ? "happy" : BustPuppet.DefaultMood);
    }

    public void ViewRewards() => PopupEventRewards.ShowFor(EventSetting);

    /// <summary>A running event can't be claimed, or players could join and claim it again and again.</summary>
    public void ClaimRewards()
    {
        if (EventState is not { HasEventEnded: true } record)
            return;
        // The record was captured by the check above, so it can still be passed on after the
        // window is hidden.
        Hide();
        EventManager.CollectRewardsForEvent(record);
    }

    protected override Widget Build()
    {
        EventHeadBanner.Picture.Color = Palette.Hex(0xd9a0f5);
        // TTParticlesFX shows the child whose name matches the trophy string from Refresh, so the
        // names here must be the EventTrophyType values. The plain glow serves a player without a
        // cup.
        Widget effects = new Widget().Stretch().With(TTParticlesFX).Holding(
            new Icon("ui/glow", 330) { Name = EventTrophyType.None }.Pin(Anchor.Center),
            Celebration(EventTrophyType.Trophy1, confetti: 6),
            Celebration(EventTrophyType.Trophy2, confetti: 10),
            Celebration(EventTrophyType.Trophy3, confetti: 16),
            Celebration(EventTrophyType.Trophy4, confetti: 24));
        // The effects are added before the trophy so that it stands in front of them.
        EventHeadBanner.Scene.Holding(effects, TrophyEarnedImage.Pin(Anchor.Center));
        claimButton.Icon.Sized(40);
        // The claim button and the wait panel share one place in the last row, and their opposite
        // conditions leave exactly one visible.
        return window.Holding(
            EventHeadBanner.Tall(286),
            DescriptionLabel.Tall(34),
            new AdvisorStage(host, zoom: 0.56f, x: 88, sunk: 102).Tall(150)
                .Holding(new Panel("ui/bubble-left").At(168, 18, 258, 104).Holding(HostLabel)),
            new Row { Gap = 12 }.Holding(
                new TextButton(Tone.Violet, "event-rewards", ViewRewards).Sized(162, 62),
                claimButton.Tall(62).Flexible().ShownWhen(() => HasEnded),
                BuildWait().Tall(62).Flexible().ShownWhen(() => !HasEnded)));
    }

    /// <summary>
    /// Either pattern is enough to close the window. A null EventState matches neither.
    /// </summary>
    protected override void OnUpdate()
    {
        // While the screen is open, the event may be settled or dropped from the design data.
        if (IsVisible && EventState is { HasCollectedRewards: true } or { EventSetting: null })
            Hide();
    }

    /// <param name="confetti">How many pieces are in the air.</param>
    private static Widget Celebration(string trophy, int confetti)
    {
        // The burst is a whole-number half and the rate a fraction: 6 pieces give a burst of 3 and
        // a rate of 2.4, and 24 give 12 and 9.6.
        ParticleStyle falling = Confetti.Drift(420, 260) with { Burst = confetti / 2, Rate = confetti / 2.5f };
        // Starts inactive so that the emitter, which plays when enabled, waits until the toggle
        // picks this trophy.
        return new Widget { Name = trophy, Active = false }.Pin(Anchor.Center).Holding(
            new Rays(520) { Color = Palette.Hex(0xfff0b0), Alpha = 0.7f }.Pin(Anchor.Center),
            new Icon("ui/glow", 340) { Color = Palette.Hex(0xfff0b0) }.Pin(Anchor.Center),
            new SceneObject { Components = [new ParticleEmitter(falling) { PlaysOnEnable = true }] });
    }

    /// <summary>
    /// Fills the claim button's place while the event runs. It looks like a grey button but takes
    /// no taps, and counts down the time remaining.
    /// </summary>
    private ColorButton BuildWait()
    {
        var clock = new CountdownLabel(() => EventState?.TimeRemaining ?? 0, TextStyles.On(Tone.Grey, 19));
        return new ColorButton(Tone.Grey) { Interactable = false, Padding = new Edges(10, 0, 10, 6) }.Holding(
            new Column { Justify = Alignment.Center }.Holding(
                new UILocSheet("label-eventEndTime", TextStyles.On(Tone.Grey, 14)),
                new Row { Gap = 4, Justify = Alignment.Center, Children = [new Icon("icons/clock", 22), clock] }));
    }
}

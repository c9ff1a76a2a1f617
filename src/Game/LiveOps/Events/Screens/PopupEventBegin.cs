/*
 * Announces a coming or open event and offers the way into it. CheckToShowInterstitial queues
 * ShowInterstitial with EventScreens, which picks the event that is due, marks it as seen and
 * opens the popup through ShowForEvent. That starts loading the event's skin, and OnSkinArrived
 * then fills in the texts and lists or shows the failure notice. The state of LoadingToggle,
 * together with IsLive, decides which blocks of the window are visible.
 */
namespace Greenstack.Game;

/// <summary>Announces an event with its place, rewards and strains, and lets the player in once it has begun.</summary>
public sealed class PopupEventBegin : BasePopup
{
    /// <summary>An event with no more time left than this isn't worth announcing unasked.</summary>
    private const int HOUR_IN_SECONDS = 3600;

    /// <summary>
    /// These three are both the states of LoadingToggle and the names Build gives to the children
    /// it switches between, so the two uses must stay in step.
    /// </summary>
    private const string Loading = "Loading";
    private const string Loaded = "Loaded";
    private const string Error = "Error";

    private readonly Window window = new(WindowFrame.Event) { Width = 496, MaxHeight = 860, Gap = 10 };
    private readonly EventBanner _eventBanner = new(zoom: 1.15f);
    private readonly UILocSheet _eventDescription = new(null, TextStyles.Body with { Size = 16 }) { Wrap = true };
    private readonly UILocSheet failureHint = new(null) { Wrap = true };
    private readonly TransformToggle LoadingToggle = new(Loading);
    private readonly AssignedEventStrainList strainList = new();

    /// <summary>The event to announce unasked. At another event, or while a prize waits, there is none.</summary>
    public static EventSetting? EventToShowInterstitialFor
    {
        get
        {
            // An ineligible player, one who is already at an event, or one with a prize to collect
            // gets no announcement.
            if (GameStateOrNull is not { } state || !EventManager.IsPlayerEligible
                || EventManager.IsCurrentLocationEvent || EventManager.EventWithUncollectedRewards is not null)
                return null;
            // An open event goes before a coming one, but needs more than 3600 seconds left: at
            // exactly 3600 it is passed over and the next event is considered.
            // FindOrCreateEventState means that merely reading this property can add a record for
            // the event.
            if (EventManager.FirstOpenEvent is { TimeRemaining: > HOUR_IN_SECONDS } open
                && !state.FindOrCreateEventState(open.Key).HasSeenEventStartedInterstitial)
                return open;
            // A coming event qualifies until its countdown has been announced or the player has
            // joined it.
            return EventManager.NextAvailableEvent is { } next
                && state.FindOrCreateEventState(next.Key) is { HasSeenEventCountdownInterstitial: false, HasJoinedEvent: false }
                    ? next
                    : null;
        }
    }

    public EventSetting? EventSetting { get; private set; }

    public PopupEventRewardsCashGoalList RewardList { get; } = new(() => new EventRewardCard());

    private bool IsLoaded => LoadingToggle.activeContentName == Loaded;

    /// <summary>
    /// False without an event and when no time remains, so the countdown block stands in for the
    /// start button in those cases.
    /// </summary>
    private bool IsLive => EventSetting is { TimeRemaining: > 0 };

    /// <summary>Announces an event once while it is coming up, and once while it is open.</summary>
    public static void CheckToShowInterstitial() =>
        EventScreens.Instance?.InviteWhen(static () => QuietMoment.IsForInvitation, ShowInterstitial);

    /// <summary>Opens the announcement that is due, if there is one.</summary>
    public static void ShowInterstitial()
    {
        // The choice is made here and not when the invitation was queued, because the wait can be
        // long and the due event may have changed meanwhile. EventScreens also calls this every
        // few seconds, so finding nothing due is the normal case.
        if (EventToShowInterstitialFor is not { } due)
            return;
        EventState record = GameState.FindOrCreateEventState(due.Key);
        // Two separate flags let the same event be announced twice, once while it is coming and
        // once when it is open. Without setting them, the next look would find the same event due
        // again.
        if (due.IsEventLive)
            record.HasSeenEventStartedInterstitial = true;
        else
            record.HasSeenEventCountdownInterstitial = true;
        QuietMoment.NoteInvitation();
        PopupController?.Get<PopupEventBegin>().ShowForEvent(due);
    }

    public void ShowForEvent(EventSetting ev)
    {
        // The clocks and visibility conditions read EventSetting, so it is set before the window
        // shows.
        EventSetting = ev;
        Show();
        window.Title.text = ev.Title;
        // Going back to Loading hides the details of an event shown earlier. It must precede Load,
        // whose callback sets the final state, Loaded or Error.
        LoadingToggle.Show(Loading);
        _eventBanner.Load(ev, skin => skin.EventBeginBanner, OnSkinArrived);
    }

    /// <summary>
    /// Serves the retry button by running the whole opening again for the same event, and does
    /// nothing before an event has been set.
    /// </summary>
    public void Reload()
    {
        if (EventSetting is not null)
            ShowForEvent(EventSetting);
    }

    public void ShowRewards() => PopupEventRewards.ShowFor(EventSetting);

    /// <summary>
    /// Checks eligibility first, then whether the event is live, and answers a failed check with a
    /// message while the popup stays open. After that the event type picks the way in: choosing
    /// strains on another screen, or starting directly with assigned ones. With another type
    /// nothing happens.
    /// </summary>
    public void InitiateEventStrains()
    {
        if (EventSetting is not { } ev)
            return;
        if (!EventManager.IsPlayerEligible)
        {
            OverlayMessageManager.Say("event-not-unlocked");
        }
        else if (!ev.IsEventLive)
        {
            OverlayMessageManager.Say("event-not-started", ev.Title, TimeSpan.FromSeconds(ev.TimeUntilStart).ToReadableString());
        }
        else if (ev.EventType == EventTypes.PickStrains)
        {
            // The announcement closes before the selection screen opens, so the two don't stack.
            Hide();
            popupController.Get<PopupEventStrainSelect>().ShowEventStrainSelect(ev);
        }
        else if (ev.EventType == EventTypes.AssignedStrains)
        {
            Hide();
            EventManager.StartAssignedStrainsEvent(ev.Key);
        }
    }

    /// <param name="x">From 0 at the first reward to 1 at the last.</param>
    public void HorizontalScrollTo(float x, float time, float delay)
    {
        // Does nothing while the popup is hidden or if the list isn't inside a scroll view.
        if (!IsVisible || RewardList.Owner.FindAbove<ScrollView>() is not { } view)
            return;
        // Stops a scroll that is still running, since two tweens would both write the position.
        view.KillTweens();
        // The tween starts after the delay, so without this the row would stay at its old position
        // until then.
        view.HorizontalPosition = 0;
        Tweens.Value(view, 0, x, time, share => view.HorizontalPosition = share).Eased(Ease.InOutCubic).Delayed(delay);
    }

    protected override Widget Build()
    {
        var endsIn = new CountdownLabel(() => EventSetting?.TimeRemaining ?? 0) { ReadableParts = 4, TextID = "event-ends-in" };
        Widget art = new Column().With(LoadingToggle).Holding(
            Notice(new Spinner(64)).Named(Loading),
            _eventBanner.Tall(178).Named(Loaded),
            Notice(
                new Icon("icons/offline", 104),
                new UILocSheet("event-load-failed", TextStyles.Heading),
                failureHint).Named(Error));
        Pill clock = new Pill(endsIn, look: Pill.Timer).Pin(Anchor.Bottom, handle: Anchor.Center);
        // Each block has its own condition. A loaded event that hasn't begun shows details and the
        // countdown, a live one shows details and the start button, and a failed load shows the
        // retry button in place of the details.
        return window.Holding(
            new Column().Holding(art, clock.ShownWhen(() => IsLive)),
            BuildDetails().ShownWhen(() => IsLoaded),
            Footer(new TextButton(Tone.Green, "preload-retry", Reload, "ui/sym-refresh"), gap: 22)
                .ShownWhen(() => LoadingToggle.activeContentName == Error),
            new UILocSheet("event-not-unlocked", TextStyles.Name) { Wrap = true }
                .ShownWhen(static () => !EventManager.IsPlayerEligible),
            Footer(
                new TextButton(Tone.Green, "event-start", InitiateEventStrains)
                {
                    GreyWhen = static () => !EventManager.IsPlayerEligible,
                },
                gap: 4).ShownWhen(() => IsLoaded && IsLive),
            BuildCountdown().ShownWhen(() => !IsLive));
    }

    protected override void OnUpdate()
    {
        // Closes the popup when its event has no time left and no other event is coming. While one
        // is coming the popup stays, so a countdown isn't cut off.
        if (IsVisible && EventSetting is not null && !IsLive && EventManager.NextAvailableEvent is null)
            Hide();
    }

    private static Panel Notice(params ReadOnlySpan<SceneObject> content) =>
        new Panel(Panel.Inset) { Gap = 10 }.Tall(252).Holding(content);

    private static Row Footer(TextButton button, float gap)
    {
        button.TextSize = 25;
        return new Row { Justify = Alignment.Center, Padding = new Edges(0, gap, 0, 0), Children = [button.Sized(290, 62)] };
    }

    private static UILocSheet Heading(string textKey) => new(textKey, TextStyles.Figure) { Align = TextAlign.Left };

    private Column BuildDetails()
    {
        var showAll = new TextButton(Tone.Violet, "event-show-all", ShowRewards, "ui/sym-list") { TextSize = 16, MinWidth = 132 };
        // The list sits on the row inside the scroll view, and HorizontalScrollTo climbs from the
        // list's owner to find that view. Keep this nesting, or scrolling silently stops working.
        var rewards = new Row { Gap = 10, Padding = new Edges(8, 12), Components = [RewardList] };

        // Spaced so that the edge of the view cuts through a card, which shows that there are more.
        var strains = new Row { Gap = 16, Padding = new Edges(2, 0), Components = [strainList] };
        _eventDescription.Padding = new Edges(12, 10, 12, 0);
        return new Column { Gap = 8 }.Holding(
            _eventDescription,
            new Row().Holding(Heading("event-rewards").Flexible(), showAll.Tall(44)),
            new Image(Panel.InsetDark).Tall(164).Holding(new ScrollView(rewards, Axis.Horizontal).Stretch(new Edges(4, 0))),
            new Column { Gap = 10, Padding = new Edges(0, 4, 0, 0) }
                .Holding(Heading("event-you-play-with"),
                    new ScrollView(strains, Axis.Horizontal) { ClipMargin = new Edges(8, 10) })
                .ShownWhen(() => strainList.currentDisplayItems.Count > 0));
    }

    private Panel BuildCountdown()
    {
        var startsIn = new CountdownLabel(() => EventSetting?.TimeUntilStart ?? 0, TextStyles.Heading)
        {
            ReadableParts = 4,
            TextID = "event-starts-in",
            EndedID = "label-event-over",
        };
        return new Panel(Panel.Inset).Tall(62)
            .Holding(new Row { Gap = 10, Justify = Alignment.Center, Children = [new Icon("icons/clock", 38), startsIn] });
    }

    private void OnSkinArrived(LocationSkin? skin)
    {
        // The skin can arrive after the player has closed the popup, and then there is nothing to
        // fill.
        if (!IsVisible || EventSetting is not { } ev)
            return;
        LoadingToggle.Show(skin is null ? Error : Loaded);
        if (skin is null)
        {
            // The details stay hidden after a failure, so the lists are left as they were.
            failureHint.SetText(DeviceStateManager.WhyNoAnswer("event-load-failed-hint"));
            return;
        }

        _eventDescription.SetText(skin.EventTextLabel);
        // Each list reads its rows through its EventSetting, which therefore has to be set before
        // Refresh.
        strainList.EventSetting = ev;
        strainList.Refresh();
        RewardList.EventSetting = ev;
        RewardList.Refresh();
        // Comes after the refresh because the share is worked out from the built cards. With 10
        // goals, the one at index 5 gives (5 + 2) / 10 = 0.7, while the first three give 0 and the
        // row stays at its start.
        HorizontalScrollTo(RewardList.ShareThatShows(ev.ItemRewardKey), time: 0.5f, delay: 0.15f);
    }
}

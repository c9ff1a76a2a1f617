namespace Greenstack.Services;

/// <summary>The stand-ins for Firebase, the two sign-ins and the reminders on one device.</summary>
public sealed class SocialServices
{
    private readonly PlayerEndpoints players;

    internal SocialServices(DataFolder files, LocalBackend backend, TimeProvider clock)
    {
        players = backend.Players;
        Inbox = InboxIn(files.Path);
        Firebase = new LocalFirebaseAuth(players.Tokens);
        Facebook = new SimulatedFacebook(files.FileNamed("facebook-session.txt"));
        // Creating it already logs the reminders that were missed. Pending ones are written to the
        // file only when it is disposed.
        Reminders = new ReminderSchedule(files.FileNamed("reminders.json"), clock);
    }

    public LinkInbox Inbox { get; }

    public LocalFirebaseAuth Firebase { get; }

    public SimulatedFacebook Facebook { get; }

    public ReminderSchedule Reminders { get; }

    /// <summary>The inbox of the game whose services keep their files in that folder. The game needn't be running.</summary>
    public static LinkInbox InboxIn(string servicesFolder) => new(Path.Combine(servicesFolder, "inbox"));

    internal void Install()
    {
        World.Provide(this);
        // One object serves both contracts, so a sign-in also raises the messaging token event.
        World.Provide<IFirebaseAuth>(Firebase);
        World.Provide<ICloudMessaging>(Firebase);
        // It needs this very Firebase object, whose current user and Fails switch decide on
        // access.
        World.Provide<IRealtimeDatabase>(new LocalRealtimeDatabase(Firebase, players.Pushes, Inbox));
        World.Provide<IDynamicLinks>(Inbox);
        World.Provide<IShareRecipients>(players.Guests);
        World.Provide<IFacebook>(Facebook);
        World.Provide<IPlayGames>(new SimulatedPlayGames());
        World.Provide<IReminderService>(Reminders);
        OfferSwitches(Switchboard.Current);
    }

    private void OfferSwitches(Switchboard board)
    {
        board.AddSwitch("Firebase fails", () => Firebase.Fails, on => Firebase.Fails = on);
        board.AddSwitch("FB profile fails", () => Facebook.ProfileFails, on => Facebook.ProfileFails = on);
        board.AddSwitch("Friends fail", () => players.Fail, on => players.Fail = on);
        board.AddSwitch("Reminders allowed", () => Reminders.IsAllowed, on => Reminders.IsAllowed = on);
        // The index is cast to SessionOrder, so the labels must follow the order of its values.
        board.AddChoice(
            "At the next session start",
            ["Nothing", "Support gift", "Forced restore"],
            () => (int)players.Orders.Next,
            index => players.Orders.Next = (SessionOrder)index);
        // Both go through the inbox folder, so a link waits there as a file if nobody listens for
        // its kind yet.
        board.AddField(
            "Link",
            ("Open as a link", url => Inbox.Put(LinkKind.Opened, url)),
            ("Push from the server", url => Inbox.Put(LinkKind.Pushed, url)));
        // Looked up at each press, so it does nothing while no notifier is provided.
        board.AddDeed("Ring the desktop", () => World.Find<IDesktopNotifier>()?.Notify(null, "A test reminder"));
    }
}

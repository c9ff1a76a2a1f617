namespace Greenstack.Game;

/// <summary>
/// Queues the links that reach the game, and passes each to its actions when they are ready. Links may contain tokens and
/// whole saves, so they are never logged.
/// </summary>
public sealed class LinkActionManager : BaseGameManager<LinkActionManager>
{
    public const string PushedSource = "notif";
    public const string DynamicLinkSource = "DynamicLink";

    /// <summary>
    /// The server forgets a link once it has delivered it, so the waiting ones are stored here in case the player quits.
    /// </summary>
    public const string WaitingPrefsKey = "WaitingLinks";

    /// <summary>Enough for a whole escaped save.</summary>
    private const int LongestUrl = 2_000_000;

    private const int MostPending = 200;
    private const int FramesBetweenPasses = 10;

    private readonly HashSet<string> handled = [];

    public List<BaseLinkAction> ActionProcessors { get; private set; } = [];

    public List<PendingLinkProcess> PendingLinkActions { get; } = [];

    public void ProcessUrl(string? url, string source)
    {
        if (string.IsNullOrEmpty(url) || PendingLinkActions.Exists(entry => entry.Url == url))
            return;
        if (url.Length > LongestUrl || PendingLinkActions.Count >= MostPending)
        {
            Log.Warning($"A link of {url.Length} characters was dropped; {PendingLinkActions.Count} are waiting.");
            return;
        }

        Dictionary<string, string> urlParams = QueryStringParser.ParseUrlParams(url);
        List<BaseLinkAction> actions = ActionProcessors.FindAll(action =>
            action.ShouldProcess(urlParams) && (source != DynamicLinkSource || action.SupportDynamicLinkSource));
        if (actions.Count == 0)
            Log.Info($"A link from the source '{source}' was dropped: it names no action that such a link may ask for.");
        PendingLinkActions.AddRange(actions.Select(action => new PendingLinkProcess(url, source, action, urlParams)));
        KeepWaitingLinks();
    }

    /// <summary>Removes a link from the queue without carrying it out.</summary>
    public void Withdraw(string url)
    {
        PendingLinkActions.RemoveAll(entry => entry.Url == url);
        KeepWaitingLinks();
    }

    public override void OnBootupStarted()
    {
        ActionProcessors =
        [
            new RefByLinkAction(),
            new AlertLinkAction(),
            new RefreshFriendsAction(),
            new InviteClaimedAction(),
            new AdminRewardAction(),
            new TestGroupLinkAction(),
            new TournamentBanLinkAction(),
            new CouponClaimLinkAction(),
            new RestoreAccountLinkAction(),
        ];
        if (!GameJson.TryRead(Preferences.Current.GetString(WaitingPrefsKey), out OrderedDictionary<string, string>? waiting))
            return;
        foreach ((string url, string source) in waiting)
            ProcessUrl(url, source);
    }

    protected override void OnUpdate()
    {
        if (PendingLinkActions.Count == 0 || !TimeManager.ShouldUpdateThisFrame(FramesBetweenPasses, 0))
            return;

        // An action may queue more links, so the count is read again each time.
        for (int i = 0; i < PendingLinkActions.Count; i++)
        {
            if (PendingLinkActions[i].Processor.ReadyToProcess)
                Run(PendingLinkActions[i]);
        }

        if (handled.Count == 0)
            return;
        PendingLinkActions.RemoveAll(entry => handled.Contains(entry.Url));
        handled.Clear();
        KeepWaitingLinks();
    }

    private void Run(PendingLinkProcess entry)
    {
        handled.Add(entry.Url);
        try
        {
            entry.Processor.Process(entry.Url, entry.UrlParams, entry.Source);
        }
        catch (Exception fault)
        {
            // The link isn't put back in the queue, where it would fail again six times a second.
            Log.Error($"{entry.Processor.GetType().Name} failed with {fault.GetType().Name}: {fault.StackTrace}");
        }
    }

    internal void KeepWaitingLinks()
    {
        OrderedDictionary<string, string> waiting = [];
        foreach (PendingLinkProcess entry in PendingLinkActions)
            waiting[entry.Url] = entry.Source;
        if (waiting.Count > 0)
            Preferences.Current.SetString(WaitingPrefsKey, GameJson.Write(waiting));
        else
            Preferences.Current.Delete(WaitingPrefsKey);
        Preferences.Current.Flush();
    }

    /// <summary>One action of a link, waiting for its turn.</summary>
    public sealed record PendingLinkProcess(
        string Url, string Source, BaseLinkAction Processor, Dictionary<string, string> UrlParams);
}

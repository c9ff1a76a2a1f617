/*
 * Fetches the player's invite link and code, and claims codes from other players. Replies to the
 * link request are written to the player's metadata by KeepInvite, and the waiting routines poll
 * that metadata instead of the request itself, so a link from any earlier reply serves them too. A
 * claim sends the code with the current save, turns the reply into an InviteClaimResult, reports
 * it to the analytics and only then calls the caller back.
 */
namespace Greenstack.Game;

/// <summary>The player's invite link and code, and the claiming of other players' codes.</summary>
public sealed class InviteManager : BaseGameManager<InviteManager>
{
    public const string InviteUrlMetaKey = "invite_url";
    public const string InviteCodeMetaKey = "invite_code";

    private const string ReferrerMetaKey = "refby";
    private const float PatienceSeconds = 10;
    /// <summary>
    /// With a patience of 10 seconds, this makes about 50 looks before a wait gives up.
    /// </summary>
    private const float PollSeconds = 0.2f;

    /// <summary>Browsers don't follow longer ones.</summary>
    private const int LongestUrl = 2000;

    /// <summary>The player has asked to share the link, and is still waiting for it.</summary>
    private bool isSharePending;

    /// <summary>The code that was last claimed, in capitals.</summary>
    public string? InviteCode { get; private set; }

    /// <summary>
    /// Null while no game state is loaded, which the waiting routines treat like a missing link.
    /// </summary>
    public string? CachedInviteUrl => GameStateOrNull?.GetPlayerMetaData(InviteUrlMetaKey);

    public string? CachedInviteCode => GameStateOrNull?.GetPlayerMetaData(InviteCodeMetaKey);

    public void QueryForInviteUrl() => new ApiRequest("players/invite/getUrl") { callback = KeepInvite }.Send();

    /// <summary>Calls back at once if the link is known, or with an empty text if the backend doesn't send one in time.</summary>
    public void GetInviteUrl(Action<string> callBack)
    {
        if (CachedInviteUrl is { Length: > 0 } url)
        {
            callBack(url);
            return;
        }

        QueryForInviteUrl();
        StartRoutine(WaitForInviteUrl_Then(callBack));
    }

    public IEnumerator<Wait> WaitForInviteUrl_Then(Action<string> callBack) => WaitFor(() => CachedInviteUrl, callBack);

    public IEnumerator<Wait> WaitForInviteCode_Then(Action<string> callBack) => WaitFor(() => CachedInviteCode, callBack);

    /// <param name="claimSource">Where the code came from, for the analytics.</param>
    public void ClaimInviteCode(string inviteCode, string claimSource, Action<InviteClaimResult> inviteClaimResponseCallback)
    {
        // Set before the request is sent, because a successful referral stores this property as
        // the referrer when the reply is processed.
        InviteCode = inviteCode.ToUpperInvariant();
        var request = new ApiRequest("/players/invite/claim")
        {
            callback = response =>
            {
                InviteClaimResult result = ProcessInviteClaimApiResponse(response);
                Report(result, inviteCode, claimSource);
                if (result.WasAdded)
                    FriendStateManager.Instance.QueryForFriendState();
                inviteClaimResponseCallback(result);
            },
        };
        request.AddField("refBy", InviteCode);
        request.AddField("source", "code");
        request.AddField("state", GameStateSaveManager.Instance.Save());
        request.Send();
    }

    /// <summary>The friend appears in the list when it is next fetched, which a claim does at once.</summary>
    public InviteClaimResult ProcessInviteClaimApiResponse(ApiResponse response)
    {
        // An error wins over anything else in the reply. Its text comes from the backend, so it
        // goes through OutsideText before the player sees it.
        if (response.ContainsKey("error"))
            return new InviteClaimResult(OutsideText.Line(response.GetText("error")));
        if (!GameJson.TryRead(response.GetText("friend"), out FriendState? friend))
            return new InviteClaimResult(LocalizationController.Format("label-ErrorAddingFriend"));

        bool wasReferral = response.GetText("refSuccess") == "1";
        if (wasReferral)
        {
            // Saved at once, so that the referrer isn't lost if the game ends before another save.
            GameState.AddPlayerMetaData(ReferrerMetaKey, InviteCode ?? "");
            GameStateSaveManager.Instance.Save();
        }

        string message = LocalizationController.Format("label-FriendsWith", friend.ShownName);
        return new InviteClaimResult(message, friend, wasReferral);
    }

    /// <summary>Opens the share sheet with the player's link.</summary>
    public void StartInviteFlow()
    {
        if (isSharePending)
            return;
        // Must be set before GetInviteUrl, which calls back immediately if the link is cached. Set
        // afterwards, the flag would stay true and block later shares.
        isSharePending = true;
        AnalyticsManager.Send("invite_share_clicked");
        GetInviteUrl(url =>
        {
            isSharePending = false;
            if (url.Length == 0)
            {
                OverlayMessageManager.Say("message-no-invite-url");
                return;
            }

            AnalyticsManager.Send("share_invite_url", new() { ["url"] = url });
            PopupShareSheet.Share(LocalizationController.Format("label-with-value", Language.Lookup("share-text"), url));
        });
    }

    protected override void OnStart()
    {
        // Until the intro tutorial is completed, the link is only fetched when something asks for
        // it.
        if (GameStateOrNull is { HasCompletedIntroTutorial: true })
            QueryForInviteUrl();
    }

    /// <summary>
    /// Waits a frame, then looks until the value is there or the patience runs out. The callback
    /// gets an empty text in the second case, never null. The time is the sum of the requested
    /// pauses, not a measured one.
    /// </summary>
    private static IEnumerator<Wait> WaitFor(Func<string?> cached, Action<string> callBack)
    {
        yield return Wait.NextFrame;
        for (float waited = 0; string.IsNullOrEmpty(cached()) && waited < PatienceSeconds; waited += PollSeconds)
            yield return Wait.Seconds(PollSeconds);
        callBack(cached() ?? "");
    }

    /// <summary>
    /// The link and the code are judged separately: a link of 2001 characters is skipped while its
    /// code is still stored, and whoever waits for the link then gets an empty text. A reply
    /// without a url field is ignored whole, along with its code.
    /// </summary>
    private static void KeepInvite(ApiResponse response)
    {
        if (!response.ContainsKey("url"))
            return;
        if (response.GetText("url") is { Length: > 0 and <= LongestUrl } url)
            GameStateOrNull?.AddPlayerMetaData(InviteUrlMetaKey, url);
        if (OutsideText.Name(response.GetText("code")) is { Length: > 0 } code)
            GameStateOrNull?.AddPlayerMetaData(InviteCodeMetaKey, code);
    }

    /// <summary>
    /// The analytics get the code as the caller passed it, while the backend gets it in capitals.
    /// </summary>
    private static void Report(InviteClaimResult result, string inviteCode, string claimSource)
    {
        var parameters = new Dictionary<string, object> { ["invite_code"] = inviteCode, ["source"] = claimSource };
        if (result.WasAdded)
            parameters["was_referral"] = result.WasReferral ? 1 : 0;
        else
            parameters["message"] = result.Message;
        AnalyticsManager.Send(result.WasAdded ? "invite_claim_success" : "invite_claim_fail", parameters);
        if (result.WasReferral)
            AnalyticsManager.SetUserProperty("referrer", inviteCode);
    }
}

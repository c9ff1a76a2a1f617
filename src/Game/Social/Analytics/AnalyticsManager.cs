/*
 * Gathers the events of all features and passes them on to the analytics services. The shorter
 * Send overloads and the named reports, such as GemsSpent, end in the Send that takes a
 * dictionary, which starts the product analytics if needed, adds the player's progress and logs
 * the event to each service found. Firebase joins in only after OnFirebaseReady. OnBootupStarted
 * sets the user's ID and properties, but events may come before it, even before there is a
 * player's record.
 */
namespace Greenstack.Game;

/// <summary>
/// Where every feature reports what the player does. Each event gets the player's progress added, and goes to whichever of the
/// three analytics services the world has.
/// </summary>
public sealed class AnalyticsManager : BaseGameManager<AnalyticsManager>
{
    private const string UnknownName = "Unknown";
    /// <summary>
    /// Set once the sink has been started, so that it is started a single time however many events
    /// come.
    /// </summary>
    private bool hasStarted;
    private bool isFirebaseReady;

    /// <summary>How far the player has come; empty until the record is loaded.</summary>
    public Dictionary<string, object> DefaultParameters => GameStateOrNull is { } state ? DescribeProgress(state) : [];

    private static IAnalyticsSink? Sink => World.Find<IAnalyticsSink>();

    /// <summary>Adds to <paramref name="properties"/> itself, so each dictionary can only be used for one event.</summary>
    public void Send(string eventName, Dictionary<string, object> properties) => World.Current.Try(() =>
    {
        // Events can come before OnBootupStarted, so each one makes sure that the sink runs; once
        // it does, the call returns at once.
        StartProductAnalytics();
        // "daily reward" goes out as "daily_reward".
        string name = eventName.Replace(' ', '_');
        // TryAdd lets the event's own values win: a caller's "gem_balance" would be kept over the
        // one from the player's progress.
        foreach ((string key, object value) in DefaultParameters)
            properties.TryAdd(key, value);
        Sink?.LogEvent(name, properties);
        World.Find<IEngineAnalytics>()?.LogEvent(name, properties);
        // Firebase gets a reduced copy, while the other two services get the full dictionary.
        if (isFirebaseReady)
            World.Find<IFirebaseAnalytics>()?.LogEvent(name, ForFirebase(properties));
    });

    /// <summary>Firebase gets the events from now on. Earlier ones aren't kept for it.</summary>
    public void OnFirebaseReady()
    {
        isFirebaseReady = true;
        // Without a loaded record there is no ID to give yet.
        if (GameStateOrNull is { } state)
            World.Find<IFirebaseAnalytics>()?.SetUserId(state.PlayerID);
    }

    public void Send(string eventName) => Send(eventName, []);

    public void Send(string eventName, string paramName, double value) => Send(eventName, new() { [paramName] = value });

    public void Send(string eventName, string paramName, long value) => Send(eventName, new() { [paramName] = value });

    public void SetUserProperty(string key, string value) => Sink?.SetUserProperty(key, value);

    /// <summary>
    /// The three keys are names that the reports are read by, so renaming one splits its figures.
    /// </summary>
    public void GemsSpent(int gems, string spentOn, string spendCategory) =>
        Send("spend_gems", new() { ["value"] = gems, ["item_name"] = spentOn, ["spend_category"] = spendCategory });

    /// <summary>Despite the parameter's name, the reports have always sent "areFree" as true for purchased gems.</summary>
    public void GemsEarned(int gems, bool areFree, string source) =>
        Send("earn_gems", new() { ["value"] = gems, ["areFree"] = areFree, ["source"] = source });

    public void TokinsSpent(int tokins, string spentOn) =>
        Send("spend_tokins", new() { ["value"] = tokins, ["item_name"] = spentOn });

    public void TokinsEarned(int tokins, string? source)
    {
        // Tokins without a source, or with one that starts with "l_", aren't reported as an event.
        // The progress figures still include them, as they read the balance itself.
        if (!string.IsNullOrEmpty(source) && !source.StartsWith("l_", StringComparison.Ordinal))
            Send("earn_tokins", new() { ["value"] = tokins, ["source"] = source });
    }

    public void StrainLevelUp(string strainKey, int level) =>
        SendLevelUp(strainKey, level, GameSettingsManager.FindStrain(strainKey)?.Name);

    public void ManagerLevelUp(string managerKey, int level) =>
        SendLevelUp(managerKey, level, GameSettingsManager.FindManager(managerKey)?.Name);

    public void OnPurchase(IAPPurchaseInfo purchase)
    {
        // The price is sent in US dollars, whereas AdjustController reports the local price and
        // currency.
        Send("iap", new()
        {
            ["iap_name"] = purchase.productID,
            ["iap_price"] = purchase.priceUSD,
            ["purchase_count"] = GameState.TotalPurchaseCount,
            ["gem2x_sale_active"] = PurchaseQuery.DoublingSale is null ? "0" : "1",
        });
        // Attribution verifies the purchase before it counts the revenue; the line below logs it
        // to the sink without waiting for that.
        AdjustController.InstanceOrNull?.TrackRevenue(GameState.PlayerID, purchase.purchaseEvent);
        Sink?.LogRevenue(purchase.productID, 1, purchase.priceUSD, purchase.androidOrderJson, purchase.androidSignature);
    }

    public void TutorialBegin() => Send("tutorial_begin");

    public void TutorialEnd()
    {
        // TrackCustomEvent sends this only if the name has a token in AdjustController's table.
        AdjustController.InstanceOrNull?.TrackCustomEvent("tutorial_end");
        Send("tutorial_end");
    }

    public override void OnBootupStarted()
    {
        StartProductAnalytics();
        GameState? state = GameStateOrNull;
        IEngineAnalytics? engine = World.Find<IEngineAnalytics>();
        // Stays empty when the world has no engine analytics.
        string engineUserId = engine?.DeviceId ?? "";
        if (state is not null)
        {
            // The service may have been started before there was a player, to report a damaged save.
            Sink?.SetUserId(state.PlayerID);
            engine?.SetUserId(state.PlayerID);
        }

        SetUserProperty("developer", "false");
        // Also true when there is no record at all. The properties below describe an installed
        // player, so they wait for a record with an install time.
        if (state is not { InstallTimestamp: > 0 })
            return;
        SetUserProperty("install_date_iso", $"{TimeManager.EpochToDateTime(state.InstallTimestamp):yyyy-MM-dd}");
        SetUserProperty("player_id", state.PlayerID);
        // The engine's device ID, which lets the sink's users be matched with the engine's.
        SetUserProperty("corvane_aid", engineUserId);
        SetUserProperty("is_fb_connected", FacebookManager.IsConnected ? "true" : "false");
        SetUserProperty("ad_id", World.Find<IAdNetwork>()?.AdvertiserId ?? "");
        ReportConfigVersion();
    }

    public override void OnConfigReloaded() => ReportConfigVersion();

    /// <summary>
    /// Leads to OnFirebaseReady, without which no event reaches Firebase.
    /// </summary>
    protected override void OnStart() => FirebaseManager.InstanceOrNull?.OnFirebaseReady.Add(OnFirebaseReady, this);

    private static Dictionary<string, object> DescribeProgress(GameState state)
    {
        // Used twice below, as the plain number and as its suffix, so that both describe the same
        // figure.
        double countryProfit = state.CurrentCountryState.ProfitPerSecond;
        // Tokins earned are derived from spending plus balance: 30 spent and 20 left make 50. No
        // separate count is read.
        var progress = new Dictionary<string, object>
        {
            ["time_since_install"] = TimeManager.TimeSince(state.InstallTimestamp),
            ["total_spent"] = Math.Round(state.TotalMoneySpent, 2),
            ["tokin_balance"] = state.Tokins,
            ["tokins_spent"] = state.TotalTokinsSpent,
            ["tokins_earned"] = state.TotalTokinsSpent + state.Tokins,
            ["gem_balance"] = state.Gems,
            ["location_id"] = state.CurrentLocationId,
            ["prestige_level"] = state.CurrentLocationState.DisplayPrestigeLevel,
            ["country_pps"] = countryProfit,
            ["country_pps_suffix"] = NumberFormat.SuffixOnly(countryProfit),
            ["highest_location"] = GameStateQuery.HighestUnlockedLocation,
            ["session_number"] = state.SessionCount,
            ["friend_count"] = FriendStateManager.Instance.FriendCount,
        };
        // Only locations with an event state have this figure; for others the key is left out
        // rather than sent as zero.
        if (state.FindEventState(state.CurrentLocationId) is { } eventState)
            progress["event_session_number"] = eventState.EventSessionNumber;
        return progress;
    }

    /// <summary>Firebase accepts only a few parameters, and only whole numbers, fractions and texts.</summary>
    private static Dictionary<string, object> ForFirebase(Dictionary<string, object> properties) => properties
        .Where(entry => entry.Value is not null)
        .Take(FirebaseManager.MaxEventProperties)
        .ToDictionary(
            entry => entry.Key, entry => entry.Value is int or long or double or float ? entry.Value : $"{entry.Value}");

    private void StartProductAnalytics()
    {
        // Without a sink the flag stays false, so a later call can still start one that has been
        // added since.
        if (hasStarted || Sink is not { } sink)
            return;
        hasStarted = true;
        // The ID is empty if no record is loaded yet; OnBootupStarted sets it later.
        sink.Start(AppSettings.Current.AnalyticsApiKey, GameStateOrNull?.PlayerID ?? "");
        // Stores the sink's device ID with the player, if there is one at this moment.
        GameStateOrNull?.AddPlayerMetaData("tavrin_device", sink.DeviceId);
    }

    /// <summary>
    /// Called at boot and after each reload of the settings, so that later events count under the
    /// version in use.
    /// </summary>
    private void ReportConfigVersion() => SetUserProperty("config_version", GameSettingsManager.Settings.SettingID);

    /// <summary>Managers use the same event as strains.</summary>
    private void SendLevelUp(string key, int level, string? name) =>
        Send("strain_level_up", new() { ["strain"] = key, ["level"] = level, ["strain_name"] = name ?? UnknownName });
}

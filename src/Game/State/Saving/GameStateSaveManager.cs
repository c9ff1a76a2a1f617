using System.Text.Json;

namespace Greenstack.Game;

/// <summary>Keeps the player record on the device and on the backend: loads it, saves it and restores another.</summary>
public sealed partial class GameStateSaveManager : BaseGameManager<GameStateSaveManager>
{
    public const string GameDataPrefsKey = "GameDataV2";

    private float timePassedLocalSave;
    private float timePassedCloudSave;
    private bool isSaveRequested;
    private bool cloudSaving;
    private bool wasRecordRefused;

    /// <summary>Set this to send the save to the backend in the next frame.</summary>
    public bool CloudSaveNow { get; set; }

    /// <summary>The last save didn't reach the disk, so quitting now would lose progress.</summary>
    public bool IsFailing => wasRecordRefused || Preferences.Current.WriteFailure is not null;

    public float LocalSaveInterval => DefaultSettings.LocalSaveInterval;

    public float CloudSaveInterval =>
        DeviceStateManager.InternetReachability == NetworkReachability.ReachableViaCarrierDataNetwork
            ? DefaultSettings.CloudSaveCarrierInterval
            : DefaultSettings.CloudSaveWiFiInterval;

    private static string StoredText => Preferences.Current.GetString(GameDataPrefsKey);

    /// <summary>Saves the live record at the end of this frame's updates, and only once, however often this is called.</summary>
    public void RequestSave() => isSaveRequested = true;

    /// <summary>Saves the live record now. Returns the stored text, or null if nothing could be saved.</summary>
    public string? Save() => GameStateManager.StateOrNull is { } record ? SaveLocal(record) : null;

    /// <summary>Saves a record now. Returns the stored text, or null if nothing could be saved.</summary>
    public string? SaveLocal(GameState? record)
    {
        isSaveRequested = false;
        string? text = Serialize(record);
        wasRecordRefused = record is not null && text is null;
        if (text is null)
            return null;
        Preferences.Current.SetString(GameDataPrefsKey, text);
        Preferences.Current.Flush();
        return text;
    }

    /// <summary>Sends the last local save. A failure is not retried: the next interval sends again.</summary>
    public void SaveCloud()
    {
        timePassedCloudSave = 0;
        cloudSaving = true;
        Preferences.Current.SetString(LastGoodPrefsKey, StoredText);
        Preferences.Current.Flush();
        var request = new ApiRequest("players/data/save")
        {
            callback = _ =>
            {
                cloudSaving = false;
                timePassedCloudSave = 0;
            },
        };
        request.AddField("state", StoredText);
        request.Send();
    }

    /// <summary>
    /// Stamps the record with the game time and saves it here, on the backend or both. Ordinary saves keep the old stamp, so
    /// they mustn't reset this one's timer: the next start pays the other towns again for the time since the stamp.
    /// </summary>
    public void SaveRespectively(bool doLocalSave, bool doCloudSave)
    {
        doCloudSave &= !cloudSaving;
        if (!(doLocalSave || doCloudSave) || GameStateManager.StateOrNull is not { } record)
            return;
        record.SavedTimestamp = TimeManager.Time;
        if (doLocalSave)
        {
            timePassedLocalSave = 0;
            SaveLocal(record);
        }

        if (doCloudSave && DeviceStateManager.IsConnectedToInternet)
            SaveCloud();
    }

    public override void OnBootupStarted()
    {
        LoadLocal();
        if (GameStateManager.StateOrNull is { IsNewInstall: false })
            SaveCloud();
    }

    public override void OnBootupCompleted()
    {
        Listen(GameEvents.OnPlotAssigned, _ => RequestSave());
        if (WasRecoveredFromCopy)
            StartRoutine(Routine.Delay(Wait.Until(static () => QuietMoment.IsShopInView), TellOfRecovery));
    }

    protected override void OnUpdate()
    {
        timePassedLocalSave += FrameTime.Delta;
        if (!cloudSaving && DeviceStateManager.IsConnectedToInternet)
            timePassedCloudSave += FrameTime.Delta;
        bool isCloudDue = CloudSaveNow || timePassedCloudSave > CloudSaveInterval;
        CloudSaveNow = false;
        SaveRespectively(timePassedLocalSave > LocalSaveInterval, isCloudDue);
    }

    protected override void OnLateUpdate()
    {
        // The few frames in which a shop is built are long enough without saving.
        if (isSaveRequested && GameScene is not { GrowRoom.IsBuilding: true })
            Save();
    }

    protected override void OnApplicationPause(bool paused)
    {
        if (!paused || GameStateManager.StateOrNull is not { } record)
            return;
        bool playerLeft = GameStateManager.LostFocusReason == AppBackgroundReason.Unknown;
        if (playerLeft)
            record.SessionCount++;

        // There may be no further frame to fulfil a request in.
        if (playerLeft || isSaveRequested)
            SaveLocal(record);
    }

    protected override void OnApplicationQuit()
    {
        Save();
        if (!Preferences.Current.FlushAndWait())
            Log.Error($"The game could not be saved: {Preferences.Current.WriteFailure?.Message}");
    }

    private static void TellOfRecovery() => PopupMessage.Show(
        LocalizationController.Format("save-recovered-title"), LocalizationController.Format("save-recovered-message"));

    private string? Serialize(GameState? record)
    {
        try
        {
            if (record is not null)
            {
                // A text that the next start would refuse mustn't replace one that it would accept.
                string text = GameJson.Write(record);
                _ = GameState.Parse(text);
                return text;
            }
        }
        catch (Exception fault) when (fault is JsonException or InvalidOperationException or ArgumentException)
        {
            Log.Error($"The player record could not be written: {fault}");
        }

        AnalyticsManager.Send("game_state_save_fail", new()
        {
            ["was_state_null"] = record is null,
            ["serialized_json"] = "",
            ["local_state_json_len"] = StoredText.Length,
        });
        return null;
    }
}

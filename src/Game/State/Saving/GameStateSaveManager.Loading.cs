using System.Text.Json;

namespace Greenstack.Game;

// Where the live record comes from: the stored save, one of its copies, a new player or a restore.
public sealed partial class GameStateSaveManager
{
    /// <summary>The save as it was last loaded or sent, so it is never older than the backend's copy.</summary>
    public const string LastGoodPrefsKey = GameDataPrefsKey + ".lastGood";

    /// <summary>Saves that could not be read are kept under this key and a number from 1, for support to repair.</summary>
    public const string UnreadablePrefsKey = GameDataPrefsKey + ".unreadable";

    /// <summary>The player's id before they gave up an unreadable save. The backend has their last save under it.</summary>
    public const string FormerPlayerIdPrefsKey = GameState.PlayerIdPrefsKey + ".former";

    /// <summary>
    /// The fingerprint of the saved game that the backend last ordered to be restored. It outlives every restore, since the
    /// backend may repeat the order at each start.
    /// </summary>
    public const string OrderedRestorePrefsKey = GameDataPrefsKey + ".ordered";

    /// <summary>The stamp of the record that was read at boot; 0 for a new player.</summary>
    public double GameTimeWhenLoaded { get; private set; }

    /// <summary>Neither the save nor any copy can be read. No record is live until <see cref="StartAnew"/>.</summary>
    public bool IsSaveUnreadable { get; private set; }

    /// <summary>The save was damaged, and the game goes on from a copy.</summary>
    public bool WasRecoveredFromCopy { get; private set; }

    /// <summary>
    /// Uses the newest undamaged text among the save, its backup and the last good copy. Damaged ones are kept. Only on a
    /// device without any trace of a save does a new player start.
    /// </summary>
    public void LoadLocal()
    {
        Preferences store = Preferences.Current;
        GameStateManager.State = null;
        if (store.Has(GameDataPrefsKey) && Read(StoredText) is { } record)
        {
            WasRecoveredFromCopy = store.WasReadFromBackup;
            Load(record, StoredText);
        }
        else if (FindCopies(store) is var copies && (copies.Count > 0 || store.Has(GameDataPrefsKey) || store.WasLost))
        {
            Recover(copies);
        }
        else
        {
            Log.Info("NO LOCAL DATA FOUND -- New Install");
            ResetGameStateData();
        }

        IsSaveUnreadable = !GameStateManager.HasState;
        timePassedLocalSave = 0;
    }

    /// <summary>The player's answer to an unreadable save, whose text stays where it was set aside.</summary>
    public void StartAnew()
    {
        // Under the old id, the new game's first cloud save would overwrite what may be the last good copy.
        if (Preferences.Current.Has(GameState.PlayerIdPrefsKey))
            Preferences.Current.SetString(FormerPlayerIdPrefsKey, Preferences.Current.GetString(GameState.PlayerIdPrefsKey));
        Preferences.Current.Delete(GameState.PlayerIdPrefsKey);
        ResetGameStateData();
        IsSaveUnreadable = false;
        Save();
    }

    /// <summary>
    /// Makes <paramref name="record"/> the only thing this device remembers, and boots again. Without a
    /// <paramref name="playerId"/> the player gets a new one. If the record can't be saved, it returns
    /// false and nothing changes.
    /// </summary>
    public bool LoadGameState(GameState? record, string? playerId)
    {
        if (record is null || Serialize(record) is null)
            return false;

        ClearAllPlayerData();
        if (GameState.IsPlayerId(playerId))
            record.PlayerID = playerId;
        SaveLocal(record);
        GameManagerController.Reboot();

        // Otherwise a last save would write the old player over the restored one.
        GameStateManager.State = null;
        return true;
    }

    public void ClearAllPlayerData()
    {
        string order = Preferences.Current.GetString(OrderedRestorePrefsKey);
        Preferences.Current.DeleteAll();
        Preferences.Current.SetString(OrderedRestorePrefsKey, order);
        AssetBundleManager.ClearCache();
    }

    private static List<string> FindCopies(Preferences store)
    {
        IReadOnlyList<IReadOnlyDictionary<string, string>> copies = store.ConsultCopies();
        string?[] texts =
        [
            .. copies.Select(copy => copy.GetValueOrDefault(GameDataPrefsKey)),
            store.Has(LastGoodPrefsKey) ? store.GetString(LastGoodPrefsKey) : null,
            .. copies.Select(copy => copy.GetValueOrDefault(LastGoodPrefsKey)),
        ];
        return [.. texts.OfType<string>().Distinct()];
    }

    private static void SetAside(string text)
    {
        int number = 1;
        while (Preferences.Current.GetString(UnreadablePrefsKey + number, fallback: text) != text)
            number++;
        Preferences.Current.SetString(UnreadablePrefsKey + number, text);
    }

    private void Recover(List<string> copies)
    {
        // A missing save is stored as an empty one, or the next start would take this for a new installation.
        string damaged = StoredText;
        Preferences.Current.SetString(GameDataPrefsKey, damaged);
        SetAside(damaged);

        (GameState? newest, string text) = copies
            .Select(copy => (Record: Read(copy), Text: copy))
            .OrderByDescending(copy => (copy.Record?.TrackedTs, copy.Record?.TimeSpentInGame))
            .FirstOrDefault();
        WasRecoveredFromCopy = newest is not null;
        if (newest is null)
        {
            copies.ForEach(SetAside);
        }
        else
        {
            Preferences.Current.SetString(GameDataPrefsKey, text);
            Load(newest, text);
        }

        Preferences.Current.Flush();
    }

    private void Load(GameState record, string text)
    {
        if (record.PlayerIDWhenSaved is not null)
            record.PlayerID = record.PlayerIDWhenSaved;
        Preferences.Current.SetString(LastGoodPrefsKey, text);
        MakeLive(record);

        if (double.IsNaN(record.CurrentCountryState.Cash))
        {
            record.CurrentCountryState.Cash = float.MaxValue;
            StartRoutine(ReportBrokenCash());
        }
    }

    private static IEnumerator<Wait> ReportBrokenCash()
    {
        yield return Wait.Until(() => GameScene is not null);
        AnalyticsManager.Send("cash_nan");
    }

    private static GameState? Read(string text)
    {
        try
        {
            return GameState.Parse(text);
        }
        catch (JsonException fault)
        {
            Log.Error($"A saved game could not be read: {fault.Message}");
            AnalyticsManager.Send("game_state_load_fail", new()
            {
                ["data_length"] = text.Length,
                ["exception"] = fault.Message,
                ["exception_source"] = fault.Source ?? "",
            });
            return null;
        }
    }

    private void ResetGameStateData()
    {
        var record = new GameState { IsNewInstall = true, InstallVersion = BuildInfoManager.VersionString };
        MakeLive(record);
        record.LoadDefaults();
    }

    private void MakeLive(GameState record)
    {
        if (string.IsNullOrEmpty(record.SaveID))
            record.SaveID = Guid.NewGuid().ToString();
        if (AppSettings.Current.SkipTutorial)
            record.CompleteMainTutorial();
        GameTimeWhenLoaded = record.SavedTimestamp;
        GameStateManager.State = record;
    }
}

using System.Text;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Greenstack.Game;

/// <summary>Replaces the current game with one saved on the backend, but keeps a copy of the current one.</summary>
public static partial class SaveRestorer
{
    /// <summary>In the data folder. Each game that was replaced by a restore is kept there as a file.</summary>
    public const string ReplacedFolder = "replaced-saves";

    private const int LongestTextReported = 4000;

    /// <summary>Null if the text isn't a saved game. Reading it changes nothing in the running game.</summary>
    public static GameState? Read(string? json)
    {
        try
        {
            return json is null ? null : GameState.Parse(json);
        }
        catch (JsonException)
        {
            Log.Warning($"A text of {json?.Length} characters from the backend is no saved game.");
            return null;
        }
    }

    /// <summary>For a restore ordered by support, who are told if it fails.</summary>
    public static GameState? ReadOrReport(string json)
    {
        GameState? record = Read(json);
        if (record is null)
        {
            AnalyticsManager.Instance.Send(
                "admin_restore_fail", new() { ["reason"] = "game state json failed to parse", ["json"] = ForReport(json) });
        }

        return record;
    }

    /// <summary>
    /// Restarts the game with <paramref name="record"/>. If the current game can't be kept, it returns false and nothing changes.
    /// </summary>
    /// <param name="playerId">Who the player is from now on; if null, they get a new id.</param>
    public static bool Restore(GameState record, string? playerId)
    {
        if (!KeepPresentGame() || !GameStateSaveManager.Instance.LoadGameState(record, playerId))
        {
            OverlayMessageManager.Say("message-restore-failed");
            return false;
        }

        // Loading has cleared the preferences, where gifts may still be waiting.
        LinkActionManager.Instance.KeepWaitingLinks();
        return true;
    }

    /// <summary>The beginning of a text from outside, without any sign-in tokens.</summary>
    public static string ForReport(string json) =>
        Token().Replace(json[..Math.Min(json.Length, LongestTextReported)], "${key}");

    private static bool KeepPresentGame()
    {
        if (GameStateSaveManager.Instance.Save() is not { } text)
            return false;
        try
        {
            string name = $"{TimeManager.NowDateTime:yyyy-MM-dd-HHmmss}-{CryptoHelper.Sha256(text)[..8]}.json";
            Files.WriteAtomically(DataFolder.Current.FileNamed($"{ReplacedFolder}/{name}"), Encoding.UTF8.GetBytes(text));
            return true;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The present game could not be kept, so it wasn't replaced: {failure.Message}");
            return false;
        }
    }

    // The text may be cut off anywhere, or escaped a second time.
    [GeneratedRegex("""(?<key>(?:fire_auth|fb_token)[\\"\s:]*)[^"\\]*""")]
    private static partial Regex Token();
}

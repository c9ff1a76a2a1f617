using System.Text;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Greenstack.Game;

/// <summary>Puts a saved game from the backend in the place of the one being played, without destroying that.</summary>
public static partial class SaveRestorer
{
    /// <summary>In the data folder. Each game that a restore replaced lies there as a file.</summary>
    public const string ReplacedFolder = "replaced-saves";

    private const int LongestTextReported = 4000;

    /// <summary>Null for a text that is no saved game. Reading changes nothing in the running game.</summary>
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

    /// <summary>For a restore that support has ordered: they get to know when it fails.</summary>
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

    /// <summary>Restarts the game on <paramref name="record"/>. When the present game can't be kept, nothing changes.</summary>
    /// <param name="playerId">Who the player is from now on; without it they get a new id.</param>
    public static void Restore(GameState record, string? playerId)
    {
        // Loading empties the preferences, where gifts may still be waiting.
        if (KeepPresentGame() && GameStateSaveManager.Instance.LoadGameState(record, playerId))
            LinkActionManager.Instance.KeepWaitingLinks();
        else
            OverlayMessageManager.Say("message-restore-failed");
    }

    /// <summary>The beginning of a text from outside, without the tokens of the sign-ins.</summary>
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

    // The text may be cut off anywhere, or be escaped once more.
    [GeneratedRegex("""(?<key>(?:fire_auth|fb_token)[\\"\s:]*)[^"\\]*""")]
    private static partial Regex Token();
}

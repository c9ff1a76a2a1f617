namespace Greenstack.Game;

/// <summary>Support replaces the player's game with the one in the link.</summary>
public sealed class RestoreAccountLinkAction : BaseLinkAction
{
    public override string[] ActionIds => ["restore"];

    /// <summary>Players who have lost their game are probably in the tutorial, so this doesn't wait for a quiet moment.</summary>
    public override bool ReadyToProcess => IsStageFree && IsClockSettled && DeviceStateManager.IsConnectedToInternet;

    public override void Process(string url, IReadOnlyDictionary<string, string> linkParams, string source)
    {
        string json = linkParams.GetValueOrDefault("restoreJSON", "");
        if (json.Length == 0)
        {
            AnalyticsManager.Send("admin_restore_fail", new() { ["reason"] = "game state json empty" });
        }
        else if (SaveRestorer.ReadOrReport(json) is { } record)
        {
            AnalyticsManager.Send("admin_restore");
            SaveRestorer.Restore(record, linkParams.GetValueOrDefault("playerId"));
        }
    }
}

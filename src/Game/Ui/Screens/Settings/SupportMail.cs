using System.Runtime.InteropServices;

namespace Greenstack.Game;

/// <summary>Starts a mail to support, with the details they need below the player's own words.</summary>
public static class SupportMail
{
    private const string GameTitle = "Greenstack";

    public static bool IsAvailable => GameSettingsManager.Instance.Defaults.SupportEmail.Length > 0;

    /// <summary>
    /// False if there is no player or version to name. If there is no address or no mail program, the player is told.
    /// </summary>
    /// <param name="source">Tells support where in the game the player was.</param>
    public static bool Write(string source)
    {
        string playerId = LiveState.Required.PlayerID;
        if (playerId.Length == 0 || BuildInfoManager.VersionString.Length == 0)
            return false;

        GameSettingsManager design = GameSettingsManager.Instance;
        string body = $"\r\n--- \r\nPlayer Id: {playerId}\r\nVersion: {BuildInfoManager.VersionString}"
            + $"\r\nPlatform: {RuntimeInformation.OSDescription}\r\nConfig: {design.Settings.SettingID}";
        if (!SystemBrowser.WriteMail(design.Defaults.SupportEmail, $"{GameTitle} / {source}", body))
            OverlayMessageManager.Say("message-no-mail");
        return true;
    }
}

namespace Greenstack.Game;

// How the player appears to others, and what they agreed to.
public sealed partial class GameState
{
    public Dictionary<string, string> PlayerMetaData = [];
    public string? PlayerName;
    public string? PlayerAvatar;
    public bool HasSetPlayerName;

    /// <summary>Null until the backend has answered for the first time.</summary>
    public List<FriendState>? Friends;

    public string? PrivacyAgreementConsentVersion;
    public long PrivacyAgreementConsentTs;
    public string? LastNewsVersionSeen;

    public bool HasCompletedFacebookConnect;
    public bool HasClickedFbSocial;
    public bool HasClickedTwSocial;
    public bool HasClickedIgSocial;
    public bool HasClickedReSocial;

    public bool HasAgreedToPrivacyPolicy =>
        PrivacyAgreementConsentTs > 0 && !string.IsNullOrEmpty(PrivacyAgreementConsentVersion);

    public void AddPlayerMetaData(string key, string value) => PlayerMetaData[key] = value;

    public void RemovePlayerMetaData(string key) => PlayerMetaData.Remove(key);

    public string? GetPlayerMetaData(string key) => PlayerMetaData.GetValueOrDefault(key);
}

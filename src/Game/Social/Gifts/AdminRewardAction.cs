namespace Greenstack.Game;

/// <summary>A gift from support.</summary>
public sealed class AdminRewardAction : BaseLinkAction
{
    private const string Key = "adminReward";

    public override string[] ActionIds => [Key];

    public override bool ReadyToProcess => IsQuietMoment;

    /// <summary>Queues a gift and returns its link. Each link is unique, so that two equal gifts both count.</summary>
    public static string Queue(string rewardJson, string message)
    {
        string url = $"?{Key}={Guid.NewGuid():N}&reward={Uri.EscapeDataString(rewardJson)}"
            + $"&message={Uri.EscapeDataString(message)}";
        LinkActionManager.Instance.ProcessUrl(url, LinkActionManager.PushedSource);
        return url;
    }

    public override void Process(string url, IReadOnlyDictionary<string, string> linkParams, string source)
    {
        if (linkParams.TryGetValue("reward", out string? rewardJson))
            PopupAdminReward.Open(
                rewardJson, linkParams.GetValueOrDefault("message") ?? LocalizationController.Format("popup-gift-link"));
    }
}

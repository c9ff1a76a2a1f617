namespace Greenstack.Game;

/// <summary>A gift from support.</summary>
public sealed class AdminRewardAction : BaseLinkAction
{
    private const string Key = "adminReward";

    public override string[] ActionIds => [Key];

    public override bool ReadyToProcess => IsStageFree;

    /// <summary>Puts a gift that wasn't collected back into the queue.</summary>
    public static void Requeue(string rewardJson, string message) => LinkActionManager.InstanceOrNull?.ProcessUrl(
        $"?{Key}=1&reward={Uri.EscapeDataString(rewardJson)}&message={Uri.EscapeDataString(message)}",
        LinkActionManager.PushedSource);

    public override void Process(string url, IReadOnlyDictionary<string, string> linkParams, string source)
    {
        if (linkParams.TryGetValue("reward", out string? rewardJson))
            PopupAdminReward.Open(
                rewardJson, linkParams.GetValueOrDefault("message") ?? LocalizationController.Format("popup-gift-link"));
    }
}

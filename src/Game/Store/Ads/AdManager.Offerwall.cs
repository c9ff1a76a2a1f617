/*
 * ShowOfferwall marks the wall as showing, and closing it starts several delayed credit checks.
 * Each check waits until gems can be paid and then asks the network, whose answer arrives in
 * OfferwallAdCreditedEvent. A readable, positive amount goes to PayOfferwallGems, which waits for
 * the same condition again before it adds the gems. The other half of the class owns the network
 * field and starts one more check after setting it.
 */
using System.Globalization;
using System.Text.Json;

namespace Greenstack.Game;

// The offerwall: a list of the ad network's own tasks. The game asks for the gems earned there some time after it has closed.
public sealed partial class AdManager
{
    private const string ReceivedGemID = "received-gems";
    private const float FirstCreditCheckSeconds = 1;

    /// <summary>
    /// All the delays count from the closing of the wall, not from one another, because the
    /// routines start together.
    /// </summary>
    private static readonly float[] CreditCheckDelays = [5, 60, 300];

    private bool isOfferWallShowing;

    public bool HasOfferwallAvailable => DefaultSettings.IsOfferwallEnabled && network is { IsOfferwallAvailable: true };

    /// <summary>
    /// PayOfferwallGems needs all three: the state for the gems, the message and the dropping gems.
    /// </summary>
    private static bool ReadyToProcessOfferwall =>
        GameStateManager.HasState && OverlayMessage is not null && DooberController is not null;

    public void ShowOfferwall(string placement)
    {
        if (!HasOfferwallAvailable)
            return;
        AnalyticsManager.Send("offerwall_show");
        // Set before the call, so that a failure reported from within it can still clear the flag.
        // A flag left standing would hold up every check and payment.
        isOfferWallShowing = true;
        network?.ShowOfferwall(placement);
    }

    /// <summary>
    /// Nothing to keep here, since HasOfferwallAvailable asks the network each time.
    /// </summary>
    public void OfferwallAvailableEvent(bool isAvailable)
    {
    }

    public void OfferwallOpenedEvent()
    {
    }

    public void OfferwallClosedEvent()
    {
        isOfferWallShowing = false;
        foreach (float delay in CreditCheckDelays)
            StartRoutine(CheckOfferwallCredits(delay));
    }

    public void OfferwallShowFailedEvent(string description) => isOfferWallShowing = false;

    public void GetOfferwallCreditsFailedEvent(string description) => isOfferWallShowing = false;

    public void OfferwallAdCreditedEvent(IReadOnlyDictionary<string, object>? answer)
    {
        // The value may come as a number or as text. A missing one becomes an empty string and is
        // reported as an invalid parameter, while "12.5" gets past that test and fails as an int.
        string? credits = Convert.ToString(answer?.GetValueOrDefault("credits"), CultureInfo.InvariantCulture);
        if (answer is null || string.IsNullOrEmpty(credits))
        {
            ReportUnreadable("invalid dict param", answer);
        }
        else if (!int.TryParse(credits, CultureInfo.InvariantCulture, out int gems))
        {
            ReportUnreadable("credits int parse fail", answer);
        }
        else if (gems > 0)
        {
            AnalyticsManager.Send("offerwall_rewarded", new(answer));
            CoroutineManager.Spawn(PayOfferwallGems(gems));
        }
    }

    /// <summary>
    /// A null answer is sent as the JSON text "null".
    /// </summary>
    private static void ReportUnreadable(string reason, IReadOnlyDictionary<string, object>? answer) =>
        AnalyticsManager.Send(
            "offerwall_process_fail", new() { ["reason"] = reason, ["param_json"] = JsonSerializer.Serialize(answer) });

    // The network hands out each credit only once, so the game doesn't ask while a credit would only wait in memory.
    private IEnumerator<Wait> CheckOfferwallCredits(float delay)
    {
        yield return Wait.Seconds(delay);
        yield return Wait.Until(CanPayOfferwallGems);
        network?.RequestOfferwallCredits();
    }

    private bool CanPayOfferwallGems() => ReadyToProcessOfferwall && !isOfferWallShowing;

    private IEnumerator<Wait> PayOfferwallGems(int gems)
    {
        // The wait is repeated because the player may have opened the wall again between the
        // request and the answer.
        yield return Wait.Until(CanPayOfferwallGems);
        GameState.AddGems(gems, arePaid: false, "offerwall");
        OverlayMessageManager.Say(ReceivedGemID, gems);
        DooberController?.DropGems(gems, default);
    }
}

/*
 * Bundles three timer ids and five limits, so that code can work with one set of host offer rules
 * without asking which kind of location it came from. Both factories pass their arguments by
 * position, so two swapped doubles would still compile. The numbers are copied on creation and
 * don't follow later setting changes.
 */
namespace Greenstack.Game;

/// <summary>The timers and design values of the host's offers, for one kind of location. Times are in seconds.</summary>
internal readonly record struct HostOfferRules(
    string CycleTimer, double CycleLength, int MaxPerCycle,
    string OfferTimer, double Duration,
    string CooldownTimer, double Cooldown,
    int MinRowCount)
{
    public static HostOfferRules Ordinary(DefaultSettings values) => new(
        TimerIds.HOST_OFFER_RESET_TIMER, values.HostOffersCycleLength, values.HostOfferMaxPerCycle,
        TimerIds.HOST_OFFER_TIMER, values.HostOfferDuration,
        TimerIds.HOST_OFFER_COOLDOWN, values.HostOfferCooldown,
        values.HostOfferMinRowCount);

    public static HostOfferRules AtEvents(DefaultSettings values) => new(
        TimerIds.EVENT_HOST_OFFER_RESET_TIMER, values.EventHostOffersCycleLength, values.EventHostOfferMaxPerCycle,
        TimerIds.EVENT_HOST_OFFER_TIMER, values.EventHostOfferDuration,
        TimerIds.EVENT_HOST_OFFER_COOLDOWN, values.EventHostOfferCooldown,
        values.EventHostOfferMinRowCount);
}

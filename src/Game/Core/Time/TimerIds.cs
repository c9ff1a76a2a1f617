/*
 * Holds the strings under which TimerManager stores and finds its seconds left. A changed value no
 * longer matches the entry in an existing save: IsTimerRunning then gives false and GetTimeLeft 0,
 * so a wait in progress looks finished while the old entry goes on counting down. Two constants
 * with equal values would share one countdown.
 */
namespace Greenstack.Game;

/// <summary>The fixed keys of countdown timers. They are part of the saved game.</summary>
public static class TimerIds
{
    public const string FREE_GROW_BOX = "grow_box_free";
    public const string FEATURED_DEAL = "featured_deal";
    public const string DAILY_DEALS = "daily_deals";
    public const string AD_VIEWS_24HR = "adview_24";
    public const string ECONOMY_TRACK_EVENT = "ect_ev";
    public const string NEWS_CHECK = "news_check";
    public const string DELIVERY_TIMER = "delivery";
    public const string REPLACE_GOAL_AD = "replace_goal_ad";
    public const string FEATURED_DEAL_INTERSTITIAL = "featured_deal_pop";
    public const string HOST_OFFER_COOLDOWN = "host_offer_cooldown";
    public const string HOST_OFFER_RESET_TIMER = "host_offer_reset";
    public const string HOST_OFFER_TIMER = "host_offer_timer";
    public const string EVENT_HOST_OFFER_COOLDOWN = "ev_host_offer_cooldown";
    public const string EVENT_HOST_OFFER_RESET_TIMER = "ev_host_offer_reset";
    public const string EVENT_HOST_OFFER_TIMER = "ev_host_offer_timer";
    public const string AUTO_REPLANT_AD_COOLDOWN = "auto_replant_ad_cooldown";
}

/*
 * Passes a link's code to the coupon popup, once the moment is quiet and the clock is synchronised
 * with the server. A missing or empty code opens nothing, and the link still counts as handled.
 */
namespace Greenstack.Game;

/// <summary>Opens the coupon screen, which claims the link's code.</summary>
public sealed class CouponClaimLinkAction : BaseLinkAction
{
    public override string[] ActionIds => ["coupon"];

    public override bool ReadyToProcess => IsQuietMoment && IsClockSettled;

    public override bool SupportDynamicLinkSource => true;

    public override void Process(string url, IReadOnlyDictionary<string, string> linkParams, string source)
    {
        if (OutsideText.Line(linkParams.GetValueOrDefault("code")) is { Length: > 0 } code)
            PopupController?.Create<PopupCouponClaim>().ShowForCoupon(code);
    }
}

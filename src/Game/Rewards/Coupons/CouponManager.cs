namespace Greenstack.Game;

/// <summary>
/// Claims coupons at the backend, which gives each only once. A claim is saved before the backend hears of it, and leaves
/// with the save that has its goods. One that got no answer is repeated at every start, under the same id, until it has.
/// </summary>
public sealed class CouponManager : BaseGameManager<CouponManager>
{
    public void Claim(string code)
    {
        GameState.CouponClaims.TryAdd(code, $"{Guid.NewGuid():N}");
        GameStateManager.SaveManager.Save();
        Send(code);
    }

    public override void OnBootupCompleted() => StartRoutine(RepeatClaims());

    private IEnumerator<Wait> RepeatClaims()
    {
        foreach (string code in GameState.CouponClaims.Keys.ToArray())
        {
            yield return Wait.Until(static () => QuietMoment.IsNow);
            Send(code);
        }
    }

    private static void Send(string code)
    {
        var couponClaimApi = new ApiRequest("/players/coupon/claim")
        {
            callback = response => OnClaimApiResult(code, new CouponClaimResult(response)),
        };
        couponClaimApi.AddField("code", code);
        couponClaimApi.AddField("claimId", GameState.CouponClaims.GetValueOrDefault(code));
        couponClaimApi.Send();
    }

    private static void OnClaimApiResult(string code, CouponClaimResult result)
    {
        // Without a record, as during a reboot, the claim stays for the next start. One that was sent twice is paid once.
        if (GameStateOrNull is not { } state || !state.CouponClaims.ContainsKey(code))
            return;

        AnalyticsManager.Send(result.DidClaim ? "coupon_claim" : "coupon_claim_limit_reached", new() { ["code"] = code });
        if (result.Response.success)
            state.CouponClaims.Remove(code);
        if (!result.DidClaim)
            PopupController?.Find<PopupCouponClaim>()?.ShowRefusal(code);
        else if (PopupController is { } popups)
            popups.Create<PopupCouponClaim>().PayAndShow(code, result);
        else
            CratePayout.Open(result.GetRewardsLootBox());
    }
}

namespace Greenstack.Game;

/// <summary>
/// Claims coupons at the backend, which grants each only once. A claim is saved before it is sent, and removed in the same save
/// that adds its goods. If no answer comes, it is sent again at every start, under the same id.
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
        // If no game is loaded, as during a reboot, the claim is kept for the
        // next start. One that was sent twice is paid only once.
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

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

    public override void OnBootupCompleted() => Array.ForEach([.. GameState.CouponClaims.Keys], Send);

    private static void Send(string code)
    {
        var couponClaimApi = new ApiRequest("/players/coupon/claim")
        {
            callback = response => CoroutineManager.Spawn(OnClaimApiResult(code, new CouponClaimResult(response))),
        };
        couponClaimApi.AddField("code", code);
        couponClaimApi.AddField("claimId", GameState.CouponClaims.GetValueOrDefault(code));
        couponClaimApi.Send();
    }

    /// <summary>
    /// Pays on the coupon screen. If the player has left it, or is still reading what another coupon has brought, it opens again at
    /// a quiet moment, and the claim is kept until then.
    /// </summary>
    private static IEnumerator<Wait> OnClaimApiResult(string code, CouponClaimResult result)
    {
        if (result.DidClaim)
            yield return Wait.Until(static () => PopupController.Visible<PopupCouponClaim>()?.IsWaiting ?? QuietMoment.IsNow);

        // One that was sent twice is paid only once.
        if (GameStateOrNull is not { } state || !state.CouponClaims.ContainsKey(code))
            yield break;

        AnalyticsManager.Send(result.DidClaim ? "coupon_claim" : "coupon_claim_limit_reached", new() { ["code"] = code });
        if (result.DidClaim)
        {
            PopupController.Required.Create<PopupCouponClaim>().PayAndShow(code, result);
            yield break;
        }

        if (result.Response.success)
            state.CouponClaims.Remove(code);
        PopupController?.Find<PopupCouponClaim>()?.ShowRefusal(code, wasAnswered: result.Response.success);
    }
}

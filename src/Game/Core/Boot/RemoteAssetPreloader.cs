/*
 * Preload waits for the game state and the asset manager, then runs FillCache for missing skins
 * and LoadCurrentSkin after it. Without internet it shows an error and runs neither; without a
 * server manifest it skips the first. Only a successful answer in OnCurrentSkinAnswer completes
 * the step, so a skin that fails in FillCache doesn't hold up the boot.
 */
namespace Greenstack.Game;

/// <summary>
/// The boot step that downloads the looks of nearby locations into the cache and loads that of the current one.
/// </summary>
public sealed class RemoteAssetPreloader : BaseLoader
{
    public const string SkinError = "assets, failed to download skin";

    private const string VerifingTextID = "preload-text2";
    private const float VerifyingProgress = 0.85f;
    private const float UnloadedProgress = 0.9f;
    private const float PollInterval = 0.15f;
    private const int SkinAttempts = 5;

    private string currentMessage = "";

    public override float Weight => 0.75f;

    public override string Message => currentMessage;

    protected override void StartLoader() => StartRoutine(Preload());

    private IEnumerator<Wait> Preload()
    {
        HasStarted = false;
        yield return Wait.Until(() => GameStateOrNull is not null && RemoteAssetManager.IsInitialized);
        HasStarted = true;
        if (!DeviceStateManager.IsConnectedToInternet)
        {
            ShowError("assets, no internet", ReachabilityParams());
        }
        else
        {
            // A server that has just failed is asked again only for what the boot can't do without.
            if (RemoteAssetManager.HasServerManifest)
                yield return Wait.For(FillCache(LocationSkinManager));
            yield return Wait.For(LoadCurrentSkin(LocationSkinManager));
        }
    }

    private IEnumerator<Wait> FillCache(LocationSkinManager skins)
    {
        int pending = 0;
        List<string> toUnload = [];
        foreach (string id in skins.GetLocationIdsToPreload().Where(id => !skins.HasSkinCached(id)))
        {
            // Counted before the request, so that even an immediate answer balances. A null answer
            // lowers the count too, so a failed download doesn't keep the loop below waiting.
            pending++;
            skins.GetSkin(id, skin =>
            {
                pending--;
                if (skin is not null)
                    toUnload.Add(id);
            });
        }

        // Starting at -1 lets the first poll report even 0; later ones report only a rise.
        for (float reported = -1; pending > 0;)
        {
            // Checked only after the wait, since there seems to be nothing left to do until the downloads have started.
            yield return Wait.Seconds(PollInterval);
            // Shifted down by 0.15 so that downloads end where verifying begins: 0.65 shows as
            // 50%, 1 as 85%.
            float progress = Math.Max(0, RemoteAssetManager.PendingDownloadProgress - (1 - VerifyingProgress));
            if (progress > reported)
            {
                currentMessage = LocalizationController.Format("preload-downloading", MathF.Round(progress * 100));
                TriggerProgress(reported = progress);
            }
        }

        TriggerProgress(VerifyingProgress);
        currentMessage = LocalizationController.GetText(VerifingTextID) ?? "Verifying Assets ...";
        foreach (string id in toUnload)
        {
            yield return Wait.NextFrame;
            skins.UnloadSkin(id);
        }

        yield return Wait.NextFrame;
        TriggerProgress(UnloadedProgress);
    }

    private IEnumerator<Wait> LoadCurrentSkin(LocationSkinManager skins)
    {
        GameState.LeaveUnlistedLocation();
        string locationId = GameState.CurrentLocationId;
        // Attempts are a frame apart and don't wait for an answer, so several requests may be open
        // at once.
        for (int attempt = 0; attempt < SkinAttempts && !IsCompleted; attempt++)
        {
            skins.LoadForNextLocation(locationId, isLoaded => OnCurrentSkinAnswer(locationId, isLoaded));
            yield return Wait.EndOfFrame;
        }

        if (!IsCompleted)
            Log.Error($"Failed to download skin for: {locationId}");
    }

    private void OnCurrentSkinAnswer(string locationId, bool isLoaded)
    {
        // Several attempts may answer: those after the first success are ignored. A failure leaves
        // the step open, so a later success can still finish it.
        if (IsCompleted || !IsAlive)
            return;
        if (isLoaded)
            Finish();
        else
            ShowError(SkinError, new() { ["failed_location_skin"] = locationId });
    }

    private void Finish()
    {
        TriggerProgress(1);
        TriggerComplete();
    }
}

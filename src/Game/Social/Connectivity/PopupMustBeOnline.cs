/*
 * The screen opens at the start if the backend hasn't sent the time in this session, and later
 * whenever a regular check finds the device offline. It has no close button, and a returning
 * network doesn't hide it either. The player has to press Retry, and only a successful time sync
 * then calls Hide.
 */
namespace Greenstack.Game;

/// <summary>Blocks play until the backend has sent the time again, since the game's clock depends on it.</summary>
public sealed class PopupMustBeOnline : BasePopup
{
    /// <summary>Without a network the retry fails at once, which would make the button look dead.</summary>
    private const float ShortestTrySeconds = 0.6f;

    /// <summary>
    /// In seconds, both before the first check and between checks.
    /// </summary>
    private const float CheckInterval = 3;

    private readonly UILocSheet title = new(null, TextStyles.Heading);
    private readonly UILocSheet explanation = new(null, TextStyles.OnPaper(16)) { Wrap = true };
    private bool isLoading;

    public PopupMustBeOnline()
    {
        TapAnywhereToHide = false;
        BlocksPlay = true;
    }

    public override void OnShow()
    {
        // An earlier try may have left this true, which would show the spinner with no button to
        // press.
        isLoading = false;
        ShowReason();
        AnalyticsManager.Send("offline_prompt");
    }

    public void Retry()
    {
        isLoading = true;
        TimeManager.Instance.SyncServerTime(Sync_Server_Time_Result);
    }

    /// <summary>Shows the screen if the device is offline.</summary>
    public void CheckOnline()
    {
        // Without the test of IsVisible, each check while offline would show the screen again, and
        // OnShow would end the spinner of a running retry.
        if (!DeviceStateManager.IsConnectedToInternet && !IsVisible)
            Show();
    }

    protected override void OnStart()
    {
        // This covers a device that has a network but no time from the backend yet, which
        // CheckOnline would let through.
        if (!TimeManager.ServerTimeSetThisSession && !IsVisible)
            Show();
        CheckOnline();
        CallRepeatedly(CheckInterval, CheckInterval, CheckOnline);
    }

    protected override Widget Build() => new Window(WindowFrame.Small)
    {
        Width = 360,
        Gap = 4,
        HasCloseButton = false,
        Children =
        [
            new Icon("icons/offline", 94).Tall(108),
            title,
            explanation,
            new Widget { Height = 80, Padding = new Edges(0, 13, 0, 9) }.Holding(
                new TextButton(Tone.Green, "preload-retry", Retry).ShownWhen(() => !isLoading),
                new Spinner(44).Pin(Anchor.Center).ShownWhen(() => isLoading)),
        ],
    };

    private void ShowReason()
    {
        title.SetText(DeviceStateManager.WhyNoAnswer("popup-offline-title", "preload-server-title"));
        explanation.SetText(DeviceStateManager.WhyNoAnswer("popup-offline-description"));
    }

    private void Sync_Server_Time_Result(TimeSyncResult result)
    {
        if (!IsAlive)
            return;
        if (!result.Success)
        {
            ShowReason();
            // The spinner stays a little longer after a failure, and the button returns when it
            // ends.
            After(ShortestTrySeconds, () => isLoading = false);
            return;
        }

        AnalyticsManager.Send("offline_prompt_retry_success", "time_away", result.Delta);
        Hide();
    }
}

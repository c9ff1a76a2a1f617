namespace Greenstack.Game;

/// <summary>Tells the player when saves no longer reach the disk, while something can still be done about it.</summary>
public sealed class SaveFailureNotice : BaseComponent
{
    private const float PatienceSeconds = 3;
    private const double SecondsBetweenNotices = 300;

    protected override void OnStart() => StartRoutine(Watch());

    private static IEnumerator<Wait> Watch()
    {
        while (true)
        {
            // After a single failure the write is tried again, since a backup program may merely have
            // held the file for a moment.
            yield return Wait.Until(static () => GameStateSaveManager.Instance.IsFailing);
            yield return Wait.Seconds(PatienceSeconds);
            Preferences.Current.Flush();
            yield return Wait.Seconds(PatienceSeconds);
            if (!GameStateSaveManager.Instance.IsFailing)
                continue;

            Log.Error($"The game can't be saved: {Preferences.Current.WriteFailure?.Message}");
            yield return Wait.Until(static () => QuietMoment.IsShopInView);
            if (!GameStateSaveManager.Instance.IsFailing)
                continue;

            PopupMessage.Show(
                LocalizationController.Format("save-failed-title"), LocalizationController.Format("save-failed-message"));

            // Whoever has closed it in haste would go on playing for nothing.
            yield return Wait.Until(static () => PopupController.Visible<PopupMessage>() is null);
            double nextNotice = FrameTime.RealNow + SecondsBetweenNotices;
            yield return Wait.Until(() => !GameStateSaveManager.Instance.IsFailing || FrameTime.RealNow > nextNotice);
        }
    }
}

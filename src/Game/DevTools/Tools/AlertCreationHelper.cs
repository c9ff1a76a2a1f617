namespace Greenstack.Game;

/// <summary>Puts up empty banners, to see how they stack.</summary>
public static class AlertCreationHelper
{
    public static void UIE_CreateBigAlert() => AlertBannerController.Instance?.createAlert(eAlertSize.BIG, eAlertLevel.MEDIUM);

    public static void UIE_CreateLittleAlert() =>
        AlertBannerController.Instance?.createAlert(eAlertSize.LITTLE, eAlertLevel.MEDIUM);
}

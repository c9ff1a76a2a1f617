namespace Greenstack.Game;

/// <summary>The answer of every button whose feature isn't open yet.</summary>
public static class ComingSoon
{
    public static string NameKey(Feature feature) => $"feature-{feature.ToString().ToLowerInvariant()}";

    public static void Show(Feature feature) => OverlayMessageManager.Instance?.Show(
        LocalizationController.Format(NameKey(feature)), LocalizationController.Format("message-coming-soon"));
}

namespace Greenstack.Game;

/// <summary>The reply to small purchases, such as a level, for which the missing cash isn't offered for gems.</summary>
public static class Shortfall
{
    /// <param name="missing">The price minus the balance.</param>
    public static void SayCash(double missing)
    {
        string headline = LocalizationController.Format("need-more-coins");
        if (missing > 0 && double.IsFinite(missing))
            OverlayMessageManager.Instance?.Show(
                headline, LocalizationController.Format("shortfall-missing", Math.Ceiling(missing).ToFigure()));
        else
            OverlayMessageManager.Instance?.Show(headline);
    }
}

namespace Greenstack.Game;

/// <summary>The answer of every purchase that the player can't pay.</summary>
public static class Shortfall
{
    /// <param name="amount">What is missing: the price less the balance.</param>
    public static void Show(ShortfallKind kind, double amount)
    {
        string headline = LocalizationController.Format(kind switch
        {
            ShortfallKind.Cash => "shortfall-cash",
            ShortfallKind.Elixir => "shortfall-elixir",
            _ => "shortfall-gems",
        });
        if (amount > 0 && double.IsFinite(amount))
        {
            string missing = Math.Ceiling(amount).ToFigure();
            OverlayMessageManager.Instance?.Show(headline, LocalizationController.Format("shortfall-missing", missing));
        }
        else
        {
            OverlayMessageManager.Instance?.Show(headline);
        }
    }
}

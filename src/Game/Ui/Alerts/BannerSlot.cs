namespace Greenstack.Game;

/// <summary>The only banner of an owner, who just says whether it is wanted.</summary>
/// <param name="icon">Asked whenever a banner is made.</param>
public sealed class BannerSlot(Func<Sprite?> icon, AlertAction onPressed)
{
    public eAlertSize Size { get; init; } = eAlertSize.LITTLE;

    public eAlertLevel Level { get; init; } = eAlertLevel.MEDIUM;

    /// <summary>Sets whatever a new banner needs besides its icon.</summary>
    public Action<AlertPreset>? OnCreated { get; init; }

    /// <summary>The banner that is shown or waits for room. After it was pressed, it stays here until it has slid out.</summary>
    public AlertPreset? Alert { get => field.OrNull(); private set; }

    /// <summary>A little banner that was pressed returns with the next call that wants it.</summary>
    public void Keep(bool isWanted)
    {
        if (isWanted == (Alert is not null) || AlertBannerController.Instance is not { } banners)
            return;

        if (isWanted)
        {
            AlertPreset alert = banners.createAlert(Size, Level, icon(), onPressed);
            Alert = alert;
            OnCreated?.Invoke(alert);
        }
        else
        {
            banners.RemoveFromStack(Alert);
            Alert = null;
        }
    }
}

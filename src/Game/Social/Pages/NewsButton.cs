namespace Greenstack.Game;

/// <summary>Sits on the HUD's news button. News counts as seen once the button has shown its dot.</summary>
public sealed class NewsButton : BaseComponent
{
    private bool ShowIfUnseedNews;

    private static NewsManager News => NewsManager.Instance;

    /// <summary>The window may stay open for days, so news that comes meanwhile gets its dot too.</summary>
    public bool HasNews() => ShowIfUnseedNews || News.HasUnseenNews;

    public void ShowNews()
    {
        ShowIfUnseedNews = false;
        MarkSeen();
        News.ShowNews();
    }

    public void Refresh()
    {
        ShowIfUnseedNews = News.HasUnseenNews;
        if (DefaultSettings.HideNews > 0)
            Owner.Destroy();
    }

    protected override void OnEnable()
    {
        Refresh();
        MarkSeen();
    }

    /// <summary>During a check, or after a failed one, no version is known; storing that would badge old news again.</summary>
    private static void MarkSeen()
    {
        if (DefaultSettings.HideNews <= 0 && News.LatestNewsVersion is { Length: > 0 } version)
            News.LastNewsVersionSeen = version;
    }
}

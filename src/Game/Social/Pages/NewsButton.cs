namespace Greenstack.Game;

/// <summary>Attached to the HUD's news button. News counts as seen once the button has shown its dot.</summary>
public sealed class NewsButton : BaseComponent
{
    private bool ShowIfUnseedNews;

    private static NewsManager News => NewsManager.Instance;

    /// <summary>The window may stay open for days, so news that arrives in the meantime gets a dot too.</summary>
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

    /// <summary>
    /// No version is known during a check or after a failed one. Storing that would mark old news as new again.
    /// </summary>
    private static void MarkSeen()
    {
        if (DefaultSettings.HideNews <= 0 && News.LatestNewsVersion is { Length: > 0 } version)
            News.LastNewsVersionSeen = version;
    }
}

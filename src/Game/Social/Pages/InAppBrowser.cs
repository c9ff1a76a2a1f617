namespace Greenstack.Game;

/// <summary>Shows pages from the content server inside the game: news, help and the legal texts.</summary>
public static class InAppBrowser
{
    /// <summary>On the content server.</summary>
    public const string HelpPath = "Pages/help.json";

    /// <summary>The player pressed a button on the page, or closed it ("close").</summary>
    public static GameEvent<string> OnPageMessage => World.Shared<Events>().PageMessage;

    /// <summary>The game's own pages end in ".json". Anything else is a web page, which opens in the system's browser.</summary>
    public static void Open(string? address)
    {
        if (Web.ParseAddress(address) is { } page && page.AbsolutePath.EndsWith(".json", StringComparison.Ordinal))
            PopupController.Instance?.Create<PopupPage>().Load(page.AbsoluteUri);
        else
            SystemBrowser.OpenOrApologise(address);
    }

    public static void OpenHelp() => Open(AppSettings.Current.ContentUrl(HelpPath));

    public static void Close() => PopupController.Instance?.Find<PopupPage>()?.Hide();

    private sealed class Events
    {
        public readonly GameEvent<string> PageMessage = new();
    }
}

namespace Greenstack.Game;

/// <summary>Opens pages outside the game.</summary>
public static class SystemBrowser
{
    /// <summary>
    /// Opens an absolute http or https address and says whether it did. Addresses come from downloaded data,
    /// and anything else could start a program.
    /// </summary>
    public static bool Open(string? address)
    {
        if (Web.ParseAddress(address) is { } page)
            return World.Find<ILinkOpener>()?.Open(page) ?? false;
        Log.Warning($"Not a web address: '{address}'");
        return false;
    }
}

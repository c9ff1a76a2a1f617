using System.Text.RegularExpressions;

namespace Greenstack.Game;

/// <summary>Opens pages outside the game.</summary>
public static partial class SystemBrowser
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

    /// <summary>For buttons, which must react even if there is no address or no browser.</summary>
    public static void OpenOrApologise(string? address)
    {
        if (string.IsNullOrEmpty(address) || !Open(address))
            OverlayMessageManager.Say("message-no-page");
    }

    /// <summary>Opens a prepared mail to one plain address, and says whether it did.</summary>
    public static bool WriteMail(string? recipient, string subject, string body) =>
        recipient is not null
        && PlainMailAddress().IsMatch(recipient)
        && Uri.TryCreate(
            $"mailto:{recipient}?subject={Uri.EscapeDataString(subject)}&body={Uri.EscapeDataString(body)}",
            UriKind.Absolute,
            out Uri? mail)
        && World.Find<ILinkOpener>()?.Open(mail) == true;

    [GeneratedRegex(@"^[\w.+'-]+@[\w.-]+\z")]
    private static partial Regex PlainMailAddress();
}

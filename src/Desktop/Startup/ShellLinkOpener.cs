using System.ComponentModel;
using System.Diagnostics;

namespace Greenstack.Desktop;

/// <summary>Opens addresses with the program that the player's system has for them.</summary>
internal sealed class ShellLinkOpener : ILinkOpener
{
    public bool Open(Uri address)
    {
        try
        {
            Process.Start(new ProcessStartInfo(address.AbsoluteUri) { UseShellExecute = true })?.Dispose();
            return true;
        }
        catch (Win32Exception failure)
        {
            Log.Warning($"{address} could not be opened: {failure.Message}");
            return false;
        }
    }
}

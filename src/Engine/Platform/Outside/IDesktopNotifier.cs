namespace Greenstack.Engine;

/// <summary>Gets the attention of a player who is looking at another program.</summary>
public interface IDesktopNotifier
{
    void Notify(string? title, string message);
}

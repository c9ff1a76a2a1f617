namespace Greenstack.Engine;

/// <summary>The people with whom the player shares a text. Only simulated ones need to be told about it.</summary>
public interface IShareRecipients
{
    void Receive(string text);
}

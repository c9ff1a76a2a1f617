namespace Greenstack.Engine;

/// <summary>The people with whom the player shares a text. Only made-up ones need to be told of it.</summary>
public interface IShareRecipients
{
    void Receive(string text);
}

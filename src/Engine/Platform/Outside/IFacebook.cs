namespace Greenstack.Engine;

/// <summary>A Facebook login.</summary>
public sealed record FacebookToken(string UserId, string Text);

/// <summary>Facebook's login and profile. Callbacks run on the main thread.</summary>
public interface IFacebook
{
    /// <summary>Every player gets the same made-up account.</summary>
    bool IsSimulated => false;

    bool IsInitialized { get; }

    bool IsLoggedIn { get; }

    FacebookToken? CurrentToken { get; }

    void Initialize(Action onDone);

    /// <summary>Reports that the game came to the front.</summary>
    void ActivateApp();

    /// <param name="onResult">Gets null when the player cancelled.</param>
    void LogIn(IReadOnlyList<string> readPermissions, Action<FacebookToken?> onResult);

    void LogOut();

    /// <param name="onReply">Gets the reply's fields, or null after an error.</param>
    void QueryGraph(string query, Action<IReadOnlyDictionary<string, string>?> onReply);

    /// <summary>The address of a user's square picture.</summary>
    string PictureUrl(string userId, int width);
}

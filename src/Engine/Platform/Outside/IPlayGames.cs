namespace Greenstack.Engine;

/// <summary>The Play Games sign-in. Callbacks run on the main thread.</summary>
public interface IPlayGames
{
    /// <summary>Every player gets the same made-up account.</summary>
    bool IsSimulated => false;

    bool IsAuthenticated { get; }

    string UserId { get; }

    string UserName { get; }

    /// <summary>Must be called first.</summary>
    void Activate();

    void Authenticate(Action<bool> onResult);

    void ShowAchievements();

    void SignOut();
}

namespace Greenstack.Engine;

/// <summary>Firebase's sign-in. Its tasks and its event may end on any thread.</summary>
public interface IFirebaseAuth
{
    /// <summary>Somebody signed in or out.</summary>
    event Action? StateChanged;

    /// <summary>Null while nobody is signed in.</summary>
    string? CurrentUserId { get; }

    /// <summary>Whether Firebase can be used on this device.</summary>
    Task<bool> CheckDependencies();

    /// <summary>The task fails when the token isn't one of the backend's.</summary>
    Task SignIn(string customToken);

    /// <summary>Proves to the backend who is signed in.</summary>
    Task<string> GetIdToken();

    void SignOut();
}

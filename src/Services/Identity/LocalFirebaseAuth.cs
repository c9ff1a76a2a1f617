using System.Security.Authentication;
using System.Security.Cryptography;

namespace Greenstack.Services;

/// <summary>Stands in for Firebase's sign-in and its push messages. It only accepts the local backend's tokens.</summary>
public sealed class LocalFirebaseAuth(FirebaseTokens tokens) : IFirebaseAuth, ICloudMessaging
{
    public event Action? StateChanged;

    public event Action<string>? TokenReceived;

    /// <summary>Never raised: the local backend sends no push messages.</summary>
    public event Action<string>? MessageReceived
    {
        add { }
        remove { }
    }

    public string? CurrentUserId { get; private set; }

    /// <summary>While set, nobody can sign in and the database refuses to be read or cleared.</summary>
    public bool Fails { get; set; }

    /// <summary>Completes its tasks on worker threads, as Firebase does. If false, every run is the same.</summary>
    public bool WorksInBackground { get; set; }

    public Task<bool> CheckDependencies() => Work(static () => true);

    public Task SignIn(string customToken)
    {
        if (Fails || tokens.PlayerOf(customToken) is not { } playerId)
            return Task.FromException(new AuthenticationException("The custom token was refused."));
        return Work(() =>
        {
            CurrentUserId = playerId;
            StateChanged?.Invoke();
            TokenReceived?.Invoke(MakeToken());
            return playerId;
        });
    }

    public Task<string> GetIdToken() => Work(() => CurrentUserId is null ? "" : MakeToken());

    public void SignOut()
    {
        CurrentUserId = null;
        StateChanged?.Invoke();
    }

    private static string MakeToken() => $"simulated.{RandomNumberGenerator.GetHexString(24, lowercase: true)}";

    private Task<T> Work<T>(Func<T> job) => WorksInBackground ? Task.Run(job) : Task.FromResult(job());
}

namespace Greenstack.Engine;

public enum SignInService
{
    PlayGames,
    Facebook,
}

public enum SignInOutcome
{
    Cancelled,
    Succeeded,
    Failed,
}

/// <summary>The screens of the simulated sign-ins, which the game draws for them.</summary>
public interface ISignInDialog
{
    /// <summary>Lets the player choose how a sign-in ends. The callback runs exactly once.</summary>
    void Ask(SignInService service, string accountName, Action<SignInOutcome> onChosen);

    void ShowAchievements();
}

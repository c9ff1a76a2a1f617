namespace Greenstack.Game;

/// <summary>Decides once for each player, at the first quiet moment, whether to show <see cref="PopupManagersIntro"/>.</summary>
public sealed class ManagersIntroCheck : BaseComponent
{
    /// <summary>The last version, times 100, in which managers had no levels.</summary>
    private const int LastVersionWithoutLevels = 168;

    protected override void OnUpdate()
    {
        if (GameState.HasCheckedToShowManagerUpgrades)
        {
            Owner.Destroy();
            return;
        }

        if (!QuietMoment.IsNow || EventManager.IsCurrentLocationEvent)
            return;

        GameState.HasCheckedToShowManagerUpgrades = true;
        bool isVeteran = GameState is { IsNewInstall: false, InstallVersionInt: <= LastVersionWithoutLevels };
        if (isVeteran && GameStateQuery.LocationUnlockedCount > 1)
            PopupController?.Create<PopupManagersIntro>();
    }
}

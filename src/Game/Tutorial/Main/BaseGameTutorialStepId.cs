namespace Greenstack.Game;

/// <summary>The steps of the main tutorial; the names are its chapters in the analytics.</summary>
public enum BaseGameTutorialStepId
{
    Welcome,
    AssignTable,
    WendrickTalk,
    TouchTable,
    ExplainCart,
    CustomerAppears,
    UpgradeTable,
    ChestFree,
    UpgradeItem,
    BoostHUD,
    UpgradeMinecart,
    UpgradeStore,
    BoostStore,
    Goals,
    IntroAlerts,
    DailyDeals,
    IntroManagers,
    ManagerLocation,
    UnlockVarrowmere,
    MapRenovate,
}

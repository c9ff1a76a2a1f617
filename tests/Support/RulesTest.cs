using Greenstack.Services;

namespace Greenstack.Tests;

/// <summary>Base of tests of the rules: a new player on the <see cref="SmallDesign"/>, without scene or network.</summary>
public abstract class RulesTest : WorldTest
{
    protected RulesTest()
    {
        World.Provide(new AppSettings { SkipTutorial = true, Offline = true });
        World.Provide(new Web(new LocalNetwork()));
        GameConfigData.Use(SmallDesign.Build());
        World.Root.AddChild(ManagerRoot.Build());
        Step(2);
    }

    protected static GameState State => LiveState.Required;

    /// <summary>The current design data. Its values may be changed; for other rows, use a new document.</summary>
    protected static GameSettings Design => GameSettingsManager.Instance.Settings;

    /// <summary>Location "1", where the player stands.</summary>
    protected static GrowLocationState Home => State.FindOrCreateLocationState("1");

    protected static CountryState Country => Home.CountryState;

    protected static GameStateQuery Query => GameStateQuery.Instance;

    protected static TimerManager Timers => TimerManager.Instance;

    /// <summary>Replaces what a manager does at level 1. Call it before the ability is first used.</summary>
    protected static void GiveAbility(string managerKey, Booster boost, Booster? boost2 = null)
    {
        ManagerUpgradeSettings ability = Design.ManagerUpgrades.First(row => row.ManagerId == managerKey);
        (ability.Boost, ability.Boost2) = (boost, boost2);
    }
}

namespace Greenstack.Tests;

/// <summary>Base of tests that play in the live grow room of a new player, on the game's own design data.</summary>
public abstract class GrowRoomTest : IDisposable
{
    protected TestGame Game { get; } = TestGame.Boot();

    protected static GrowRoomController Room => GameScene.Required.GrowRoom;

    protected static CartController Cart => Room.Cart!;

    protected static DefaultSettings Defaults => GameSettingsManager.Instance.Defaults;

    protected GrowLocationState Home => Game.State.FindOrCreateLocationState("1");

    public void Dispose()
    {
        Game.Dispose();
        GC.SuppressFinalize(this);
    }

    protected static PlotComponent Table(int index) => Room.FindPlot(index)!;

    protected static StrainSetting Strain(string key) => GameSettingsManager.Instance.FindStrain(key)!;

    /// <summary>Builds the scene anew from the records, as when the player arrives.</summary>
    protected static void Arrive()
    {
        GameEvents.Trigger_BeforeLocationChange();
        GameEvents.Trigger_LocationChanged();
    }

    /// <summary>Plants the tables from the lowest up at these levels, in as many rooms as it takes.</summary>
    protected void PlantTables(params int[] levels)
    {
        Home.ExpansionsAdded = PlotGroupSetting.RoomsFor(levels.Length) - 1;
        for (int i = 0; i < levels.Length; i++)
            Home.Plant(i + 1, "emerald", levels[i]);
        Arrive();
    }

    /// <summary>Hires a manager with this ability, and starts it.</summary>
    protected ManagerLocationState StartAbility(string managerKey, BoosterTypes type, float effect, int room = 1)
    {
        ManagerUpgradeSettings ability =
            GameSettingsManager.Instance.Settings.ManagerUpgrades.First(row => row.ManagerId == managerKey);
        (ability.Boost, ability.Boost2) = (SmallDesign.Boost(type, effect), null);
        Game.State.FindOrCreateManagerState(managerKey).Level = 1;
        ManagerLocationState manager = Home.Hire(managerKey, room);
        manager.ActivateBoost();
        return manager;
    }

    /// <summary>Scrolls to a table, and returns the position of its middle on the screen.</summary>
    protected Vector2 LookAt(PlotComponent table)
    {
        Game.Step();
        GameScene scene = GameScene.Required;
        scene.DraggableCamera.Owner.Y = table.WateringRoot.WorldPosition.Y;
        scene.DraggableCamera.ConstrainToBounds(immediate: true);
        return scene.Camera.WorldToScreen(table.WateringRoot.WorldPosition);
    }

    /// <summary>Runs a frame, and returns the names of the sprites that it shows.</summary>
    protected List<string> DrawnSprites()
    {
        var picture = new DrawList { SpriteLog = [] };
        Game.World.Step(TestGame.Frame, picture);
        return picture.SpriteLog.ConvertAll(entry => entry.Sprite.Name);
    }
}

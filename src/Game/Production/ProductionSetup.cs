/*
 * Plugs the production features into the game through three hooks: one supplies managers, one
 * extends the HUD and the play scene, and one lists the debugging actions, whose work is done in
 * ProductionCheats.
 */
namespace Greenstack.Game;

/// <summary>The things around the shop's rooms: replanting, the table tools, arrows and announcements.</summary>
public sealed class ProductionSetup : FeatureSetup
{
    public override Component[] Managers() =>
    [
        new ReplantingModeManager(),
    ];

    public override void AddToHud(HUDController hud)
    {
        hud.TableTools.With(new ButtonGrowUpgradeOption()).With(new ReplantButtonController());
    }

    public override void AddToPlayScene(SceneObject scene)
    {
        // The search includes inactive objects, so the camera is found even while switched off.
        // The scene must already contain one, because a missing camera would be passed on as null.
        scene.AddChildWith(new ArrowCalloutController(scene.FindBelow<DraggableCamera>(includeInactive: true)!));
        scene.AddChildWith(new AbilityAnnouncer());
    }

    /// <summary>
    /// Each inner array is one row of cheats, pairing a label with the method to run.
    /// </summary>
    public override Cheat[][] CheatRows() =>
    [
        [
            new("Sweeper", ProductionCheats.AddSweeper),
            new("No sweeper", ProductionCheats.DismissSweepers),
            new("Belt buds", ProductionCheats.AddTableBuds),
            new("Top buds", ProductionCheats.AddTopBuds),
        ],
        [new("Water drops", ProductionCheats.WaterPlants), new("Tables to level 1", ProductionCheats.ClearTables)],
    ];
}

/*
 * Plugs strains and managers into the game: it supplies their shared query and controller
 * components, puts a controller on each of two HUD buttons, adds helper objects to the play scene
 * and lists the testers' cheats. It only creates and attaches; the behaviour is in the classes
 * that it creates.
 */
namespace Greenstack.Game;

/// <summary>Strains and managers.</summary>
public sealed class CollectionSetup : FeatureSetup
{
    public override Component[] Managers() =>
    [
        new StrainStateQuery(),
        new ManagerStateQuery(),
        new ManagerStateController(),
    ];

    public override void AddToHud(HUDController hud)
    {
        hud.StrainsButton.Add(new StrainsButtonController(hud.StrainsButton));
        hud.ManagersButton.Add(new ManagerListButton(hud.ManagersButton));
    }

    public override void AddToPlayScene(SceneObject scene)
    {
        scene.AddChildWith(new StrainUnlockAnnouncer());
        scene.AddChildWith(new ManagerCharacterController());
        scene.AddChildWith(new ManagersIntroCheck());
    }

    /// <summary>
    /// The entries hold delegates, so building the rows runs no cheat, and the popup is only
    /// created when its lambda is invoked.
    /// </summary>
    public override Cheat[][] CheatRows() =>
    [
        [new("Strain cards", CollectionCheats.AddStrainCards), new("New strain", CollectionCheats.UnlockNextStrain)],
        [
            new("Staff all rooms", CollectionCheats.StaffRooms),
            new("Manager cards", CollectionCheats.AddManagerCards),
            new("Manager news", () => PopupController.Required.Create<PopupManagersIntro>()),
        ],
    ];
}

namespace Greenstack.Tests;

public sealed partial class EveryScreenTests
{
    private static ScreenNotes RewardsScreens => new()
    {
        [nameof(PopupCrateOpen)] = game =>
        {
            PopupCrateOpen screen = PopupController.Required.Get<PopupCrateOpen>();
            screen.OpenLootBox(CrateSkinType.Crate6);
            while (screen.Summary is null)
                screen.OnPlayerTap();
            game.Run(2, frame: 0.25);
        },
    };
}

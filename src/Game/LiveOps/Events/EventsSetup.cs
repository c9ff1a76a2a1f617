/*
 * Plugs live events into the game: it supplies their two managers, puts their widgets on the HUD's
 * ledge and among its offers, adds their screens to the play scene and lists their cheats.
 */
namespace Greenstack.Game;

/// <summary>Live events.</summary>
public sealed class EventsSetup : FeatureSetup
{
    public override Component[] Managers() =>
    [
        new EventManager(),
        new EventRewardGoalManager(),
    ];

    public override void AddToHud(HUDController hud)
    {
        Ledge ledge = hud.Ledge;
        // VisibleIfEvent stays false here, so this bubble shows only away from events.
        ledge.EventSpot.AddChild(new Widget().Stretch().With(new EventVisibility()).Holding(Bubble().Stretch()));
        ledge.EventStrip.Holding(new GoalProgressDotHUD(), Bubble().At(420, 2, HudChip.ChipWidth, Ledge.BarHeight));
        ledge.EventExitSpot.Add(new ButtonExitEventLastLocation());
        hud.Offers.Add(new EventActiveHUD());
    }

    public override void AddToPlayScene(SceneObject scene) => scene.AddChildWith(new EventScreens());

    public override Cheat[][] CheatRows() =>
    [
        [
            new("Second shop", EventCheats.UnlockSecondShop),
            new("Next event", EventCheats.SkipToNextStart),
            new("Event's end", EventCheats.SkipToEnd),
        ],
        [new("Clear an event goal", EventCheats.ClearNextGoal), new("Spare event buttons", EventCheats.ToggleSpareButtons)],
    ];

    /// <summary>
    /// Makes a new bubble on each call, because the ledge holds two, each with its own chip.
    /// </summary>
    private static Widget Bubble() => new Widget().With(new EventBubbleHUD());
}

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
        ledge.EventSpot.AddChild(new Widget().Stretch().With(new EventVisibility())
            .Holding(new Widget().Stretch().With(new EventBubbleHUD())));
        ledge.EventStrip.Holding(new GoalProgressDotHUD(), new Widget().At(420, 2, HudChip.ChipWidth, Ledge.BarHeight).With(new EventBubbleHUD()));
        ledge.EventExitSpot.Add(new ButtonExitEventLastLocation());
        hud.Offers.Add(new EventActiveHUD());
    }

    public override void AddToPlayScene(SceneObject scene) => scene.AddChildWith(new EventScreens());

    public override Cheat[][] CheatRows() =>
    [
        [new("Next event", EventCheats.SkipToNextStart), new("End event", EventCheats.SkipToEnd), new("Clear a goal", EventCheats.ClearNextGoal)],
        [new("Spare event buttons", EventCheats.ToggleSpareButtons)],
    ];
}

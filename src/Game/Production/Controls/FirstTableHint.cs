namespace Greenstack.Game;

/// <summary>In a shop without a single plant: a few words over the first table, and a hand that taps its button.</summary>
public sealed class FirstTableHint : Widget
{
    private const float HandTravel = 8;

    // Mirrored, because there is no room for the wrist to the right of the button.
    private readonly Image hand = new("ui/pointer-hand") { Pivot = new Vector2(0.08f, 0.95f), Scale = new Vector2(-0.7f, 0.7f) };

    /// <param name="onTap">The words answer a tap as the button does.</param>
    public FirstTableHint(Action onTap)
    {
        var words = new GameButton("ui/tooltip", onTap) { Name = "hint-first-table", MaxWidth = 300, MinHeight = 44 };
        words.AddChild(new UILocSheet("hint-first-table", TextStyles.Outlined(17, Palette.VioletOutline)));
        this.Stretch().Holding(words.Pin(Anchor.Center, -225, -42), hand.Pin(Anchor.Center, -28, 12, hand.Pivot));
    }

    /// <summary>A tutorial has pointers of its own.</summary>
    public static bool IsWelcome => LiveState.Required.HasCompletedIntroTutorial && !GameState.IsAnyTutorialActive;

    protected override void Poll() =>
        hand.Offset = new Vector2(-0.6f, -0.8f) * HandTravel * (0.5f + (0.5f * (float)Math.Sin(FrameTime.Now * 2 * Math.Tau)));
}

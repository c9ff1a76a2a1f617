/*
 * Builds a bar from a filling, a label and an arrow, made in the private constructor that the
 * factories call with their own sizes and sprites. The Show overloads end in the one that takes a
 * text and a share, which picks the sprite and hides the arrow; the overload for a record switches
 * the arrow on again afterwards. While the bar is in sight, Poll sets the arrow's size every
 * frame.
 */
namespace Greenstack.Game;

/// <summary>The cards towards the next level: green at first, and gold with an arrow once there are enough.</summary>
public sealed class CardProgress : Image
{
    private const float PulseSeconds = 0.9f;

    private readonly string gathering;
    private readonly string ready;
    private readonly Image filling = new() { KeepsProportions = false };
    private readonly Icon arrow;
    private bool beckons;

    private CardProgress(string gathering, string ready, Edges inset, float textSize, float arrowSize)
    {
        this.gathering = gathering;
        this.ready = ready;
        AddChild(filling.Stretch(inset));
        Label = AddChild(new UILabel(TextStyles.Outlined(textSize, Palette.DarkOutline, 3)));
        Label.Stretch(new Edges(inset.Left, -2, 0, -2));
        arrow = AddChild(new Icon("ui/badge-up", arrowSize) { Active = false });
        arrow.Pin(Anchor.Right, 18 - arrowSize, 1, Anchor.Center);
    }

    public UILabel Label { get; }

    /// <summary>Fits the slot in a card's picture.</summary>
    public static CardProgress OnCard() =>
        new CardProgress("cards/count-fill", "cards/count-fill-ready", 0, 12, 24).Sized(97, 14);

    /// <summary>Fits the slot of a small card.</summary>
    public static CardProgress OnMiniCard()
    {
        var bar = new CardProgress("cards/count-fill", "cards/count-fill-ready", 0, 10.5f, 18);
        bar.Label.MinSize = 8;
        return bar.Sized(47, 12);
    }

    /// <summary>Comes with its own track.</summary>
    public static CardProgress Standalone(float width)
    {
        var bar = new CardProgress("ui/bar-thick-green", "ui/bar-thick-gold", new Edges(26, 4, 4, 4), 15, 30);
        bar.SetSprite("cards/cards-bar");
        return bar.Sized(width, 30);
    }

    /// <summary>The arrow pulses if the player can also pay for the level.</summary>
    public void Show(CollectibleState record)
    {
        // The order of the cases matters: a loan hides the count even if cards are required, and a
        // requirement of 0 gives a full gold bar.
        int required = record.CardsRequiredForNextLevel;
        if (record.IsOnLoan)
            Show(LocalizationController.Format("label-on-loan"), 0);
        else if (required > 0)
            Show($"{record.CardCount}/{required}", record.CardProgressTowardsUpgrade, record.HasCardsForLevelUp);
        else
            Show(LocalizationController.Format("label-max"), 1, isGold: true);
        // Must come after the calls above, which switch the arrow off.
        arrow.Active = record.HasCardsForLevelUp;
        beckons = record.CanAffordLevelUp;
    }

    /// <summary>
    /// The floor of 1 avoids a division by zero. 3 of 12 gives 0.25, and 15 of 12 gives 1.25, as
    /// nothing is clamped here.
    /// </summary>
    public void Show(int cards, int required, bool isGold) =>
        Show($"{cards}/{required}", (float)cards / Math.Max(1, required), isGold);

    public void Show(string text, float share, bool isGold = false)
    {
        Label.text = text;
        filling.SetSprite(isGold ? ready : gathering);
        filling.Fill = share;
        arrow.Active = false;
    }

    /// <summary>
    /// Swings between 0.98 and 1.18 once every 0.9 seconds.
    /// </summary>
    protected override void Poll() =>
        arrow.Zoom = beckons ? 1.08f + (0.1f * (float)Math.Sin(FrameTime.RealNow * Math.Tau / PulseSeconds)) : 1;
}

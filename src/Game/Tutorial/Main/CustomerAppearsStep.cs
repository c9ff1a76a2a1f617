/*
 * Shows a first sale from arrival to praise. After a reading pause Play picks or spawns one
 * customer and then follows that figure: the floor is lit while it approaches, input is blocked
 * while it buys, and Praise shows the bubble before advancing. Both countdowns stand still
 * whenever Begin returns false.
 */
namespace Greenstack.Game;

/// <summary>The first customer comes, buys and is pleased.</summary>
public sealed class CustomerAppearsStep : TutorialBaseStep<BaseGameTutorialController>
{
    private const float BubbleWidth = 218;
    private const float HeadHeight = 138;

    /// <summary>The counter and the door.</summary>
    private static readonly Rect Floor =
        Rect.FromEdges(50, ShopLayout.DispensaryY + 8, ShopLayout.Left + ShopLayout.Width - 10, ShopLayout.DispensaryY + 236);

    /// <summary>Customers walk faster than players read.</summary>
    private float readingTime = 3;
    /// <summary>
    /// Serves twice: as the length of the customer's chat and as the countdown in Praise. The
    /// customer receives the full 2.5, since the countdown starts only after the purchase.
    /// </summary>
    private float WaitUntilNextStep = 2.5f;
    private CustomerController? customer;
    private bool m_hasPurchased;

    private Image CustomerBubble => field ??= new Image("ui/bubble-left") { Width = BubbleWidth }.Holding(
        new UILocSheet("tutorial-base-step7_02", TextStyles.OnPaper(18, FontWeight.SemiBold)) { Wrap = true });

    protected override void Play()
    {
        if (!Begin(AtTheCounter))
            return;

        readingTime -= FrameTime.Delta;
        DispensaryController shop = GameScene.Required.Dispensary;
        if (readingTime <= 0 && customer is null)
        {
            // A customer already purchasing is passed over, so that the player sees a sale from
            // its beginning.
            customer = shop.NextCustomer is { IsPurchasing: false } next ? next : shop.SpawnCustomer(IsTutorialCustomer: true);
            customer.StayForChat(WaitUntilNextStep);
        }

        // Latched, because FinishedPurchase can turn false again when the figure is reused, and
        // the praise must still run to its end.
        m_hasPurchased |= customer is { FinishedPurchase: true };
        if (customer is not null && m_hasPurchased)
        {
            // Comes before the purchasing check, so a reused figure that is buying again cannot
            // interrupt the praise.
            Praise(customer);
        }
        else if (customer is { IsPurchasing: true } && !shop.IsOutOfInventory)
        {
            Stage.Block();
        }
        else
        {
            SetAnim(Wendrick, Humor.Surprised, "tutorial-base-step7_01");
            Stage.Light(OnScreen(GameScene.Required.Owner, Floor));
        }
    }

    private void Praise(CustomerController speaker)
    {
        // Once out of the door, the figure is reused for the next customer.
        if (speaker.FinishedPurchase)
        {
            Vector2 head = OnScreen(speaker.Owner, new Rect(0, HeadHeight, 0, 0)).Min;
            // The bubble starts 26 left of the head, but never further right than Screen.Width -
            // 226, which leaves a margin of 8 beside its width of 218.
            CustomerBubble.At(
                Math.Min(head.X - 26, Screen.Width - BubbleWidth - 8), Screen.Height - head.Y - 18, Anchor.BottomLeft);
        }

        Stage.Block();
        Stage.Exhibit(CustomerBubble);
        WaitUntilNextStep -= FrameTime.Delta;
        if (WaitUntilNextStep < 0)
            AdvanceTutorial();
    }
}

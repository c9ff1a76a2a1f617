/*
 * Checks how purchases and milestones turn into attribution events. The constructor puts in a
 * recorder as the attribution service and notes the game time of requests to /verify, so tests can
 * compare how often a receipt was asked about with what was reported. Fault switches make the
 * receipt service fail or answer, and simulated time runs through the waits between attempts.
 */
namespace Greenstack.Tests;

public sealed class ReceiptTests : StoreTest
{
    private readonly RecordingAttribution attribution = new();
    private readonly List<double> requestTimes = [];

    public ReceiptTests()
    {
        World.Provide<IAttributionService>(attribution);
        Game.Intercept = request =>
        {
            if (request.RequestUri!.AbsolutePath == "/verify")
                requestTimes.Add(FrameTime.Now);
            // Null supplies no reply here, so the request goes on to the test services, where
            // ReceiptsFail decides the outcome.
            return null;
        };
    }

    [Fact]
    public void AGenuineReceiptBringsItsRevenueOnceTheServiceAnswers()
    {
        Faults.ReceiptsFail = true;
        Buy("gems-2");
        // The gems arrive while verification still fails; the revenue event has to wait.
        Assert.Equal(1100, State.mPaidGems);

        Faults.ReceiptsFail = false;
        Game.Run(60, frame: 0.25);
        // The retry comes about 15 seconds after the first request; the tolerance absorbs the
        // frame steps.
        Assert.Equal(15, requestTimes[1] - requestTimes[0], tolerance: 1);
        AttributionEvent verified = Assert.Single(attribution.Events);
        Assert.Equal(("iap_verified", (4.99, "USD")), (verified.Name, verified.Revenue));
        Assert.Equal(State.Purchases[0].TransactionId, verified.TransactionId);
    }

    [Theory]
    [InlineData(null)]
    [InlineData("not JSON")]
    [InlineData("""{ "Payload": "{ \"json\": \"{}\", \"signature\": \"forged\" }" }""")]
    public void AForgedReceiptIsRejectedAtOnce(string? receipt)
    {
        var product = new StoreProduct(new("gems-1", ProductType.Consumable, 1), 1, "USD") { Receipt = receipt };
        AdjustController.Instance.TrackRevenue("player", new PurchaseEvent(product));
        Game.Run(60, frame: 0.25);

        // A minute would leave room for the 15-second retry, so a single request shows that a
        // rejection is final.
        Assert.Single(requestTimes);
        Assert.Equal("iap_verify_failed", Assert.Single(attribution.Events).Name);
    }

    [Fact]
    public void VerificationGivesUpAfterTenAttempts()
    {
        Faults.ReceiptsFail = true;
        Buy("gems-1");
        Game.RunUntil(() => attribution.Events.Count > 0, atMostSeconds: 900, frame: 0.3);

        Assert.Equal(10, requestTimes.Count);
        // Ten requests have nine waits between them, about 825 seconds altogether, which fits
        // below the limit of 900.
        Assert.Equal(825, FrameTime.Now - requestTimes[0], tolerance: 8);
        Assert.Equal("iap_verify_failed", attribution.Events[0].Name);
    }

    [Fact]
    public void AReceiptIsStillAskedAboutAfterAnotherSaveWasRestored()
    {
        Faults.ReceiptsFail = true;
        Buy("gems-1");
        // The load happens while the receipt is still unverified, so the pending check has to
        // outlast it.
        GameStateManager.Instance.SaveManager.LoadGameState(State, State.PlayerID);
        Game.Run(1);
        Game.FinishBoot();

        Faults.ReceiptsFail = false;
        Game.Run(30, frame: 0.25);

        Assert.Equal("iap_verified", Assert.Single(attribution.Events).Name);
    }

    [Fact]
    public void OnlyTheMilestonesAreAttributed()
    {
        // From 19 the two calls reach 20 and 21, and just 20 is reported; of the ad views, 5 and
        // 1000 are.
        State.CurrentCountryState.TotalTablesPurchased = 19;
        State.CurrentCountryState.CountTablePurchase();
        State.CurrentCountryState.CountTablePurchase();
        foreach (int views in (int[])[5, 6, 1000, 2000])
            AdjustController.Instance.TrackAdView(views);

        Assert.Equal(["craft_item_20", "ad_view_5", "ad_view_1000"], attribution.Events.Select(sent => sent.Name));
    }

    [Fact]
    public void TheTableThatTheTutorialGivesIsNoMilestone()
    {
        // During AssignTable the call sends nothing; once the step moves on, the next one is
        // reported as item 2.
        State.TutorialStepNumber = (int)BaseGameTutorialStepId.AssignTable;
        State.CurrentCountryState.CountTablePurchase();
        State.TutorialStepNumber++;
        State.CurrentCountryState.CountTablePurchase();

        Assert.Equal(["craft_item_2"], attribution.Events.Select(sent => sent.Name));
    }

    private sealed class RecordingAttribution : IAttributionService
    {
        public List<AttributionEvent> Events { get; } = [];

        public void Start(string appToken, string environment)
        {
        }

        public void TrackEvent(AttributionEvent attributionEvent) => Events.Add(attributionEvent);
    }
}

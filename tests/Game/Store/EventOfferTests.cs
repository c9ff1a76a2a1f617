/*
 * Checks which offers an event shows, how purchases change that list, and how long the offers
 * last. The constructor builds a small design with four offers, makes the event the current
 * location and refreshes its offers, so each test starts from the same record. Active then gives
 * the visible offers in order.
 */
namespace Greenstack.Tests;

public sealed class EventOfferTests : RulesTest
{
    private const int Hour = 3600;

    private readonly EventState record;

    public EventOfferTests()
    {
        // Sets the clock before the event's end is calculated from it below.
        State.TrackedTs = TestGame.StartTime.ToUnixTimeSeconds();
        Design.Defaults.EventOfferHideTime = Hour;
        Design.Events[0].EventOfferGroup = "group";
        Design.Events[0].EndTimestamp = TimeManager.Time + (3 * Hour);
        // The last two offers must not show up: one demands a renovation level the event hasn't
        // reached, the other belongs to a different group.
        Design.EventOffers =
        [
            Offer("later", order: 0, limit: 0, needs: "twice"),
            Offer("twice", order: 1, limit: 2),
            new() { Key = "renovated", OfferGroupId = "group", Duration = Hour, RequiredRenovation = 2 },
            new() { Key = "foreign", OfferGroupId = "other", Duration = Hour },
        ];
        record = State.FindOrCreateEventState(SmallDesign.Event);
        State.CurrentLocationId = record.Key;
        Offers.RefreshOffers(record);
    }

    private static EventOfferManager Offers => EventOfferManager.Instance;

    private IEnumerable<string> Active => Offers.GetActiveOffers(record).Select(offer => offer.OfferId);

    [Fact]
    public void APurchaseCountsTowardsTheLimitAndUnlocksTheNextOffer()
    {
        Assert.Equal(["twice"], Active);

        Offers.PurchaseOffer(record, "twice", "HUD");
        // The first purchase satisfies the requirement of "later", which comes first because of
        // its lower order.
        Assert.Equal(["later", "twice"], Active);

        Offers.PurchaseOffer(record, "twice", "HUD");
        Assert.Equal(["later"], Active);
        // Two purchases give 2 * 10 gems, and the two multipliers of 1.5 add up to 3 instead of
        // multiplying to 2.25.
        Assert.Equal((20, 3), (State.mPaidGems, record.ProfitBoostMultiplier));
    }

    [Fact]
    public void APackageThatIsDeliveredAtAnEventGivesItsCardToThePlayersOwnCollection()
    {
        StrainState own = State.FindOrCreateStrainState(SmallDesign.Basic, GameState.FirstLocationId);
        own.Level = 0;
        Design.StorePackages = [new() { Key = "pack", StrainKey = own.Key }];

        PurchaseGrant.TryGrant("pack");

        Assert.True(own.IsUnlocked);
        // The card must go to the strain of the first location, although the event is the current
        // one.
        Assert.Null(record.FindStrainState(own.Key));
    }

    [Fact]
    public void AnOfferEndsBeforeItsEventAndExistsOnlyThere()
    {
        // The event ends in 3 hours and offers hide 1 hour before that, so 2 hours remain of the
        // 24 that the offer would last.
        Assert.Equal(2 * Hour, record.FindOffer("twice")!.OfferTimeRemaining);

        State.CurrentLocationId = "1";
        Assert.Empty(Active);
    }

    private static EventOfferSetting Offer(string key, int order, int limit, string needs = "") => new()
    {
        Key = key,
        Order = order,
        OfferGroupId = "group",
        PurchaseLimit = limit,
        RequiredPurchase = needs,
        Duration = 24 * Hour,
        Rewards =
        [
            new() { Type = EventOfferRewardTypes.Gems, Quantity = 10 },
            new() { Type = EventOfferRewardTypes.ProfitMult, Value = "1.5" },
        ],
    };
}

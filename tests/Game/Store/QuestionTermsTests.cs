/*
 * Puts up a confirmation question, ends the offer behind it and checks that the question closes
 * within one step. A helper prepares one kind of offer and returns the action that ends it, so the
 * shared body can first see the question open. The other test taps the store while the clock's
 * reply is held back.
 */
namespace Greenstack.Tests;

public sealed class QuestionTermsTests : StoreTest
{
    [Theory]
    [InlineData("sale")]
    [InlineData("deal")]
    [InlineData("goal")]
    public void AQuestionClosesWhenWhatItOffersIsOver(string offer)
    {
        Action end = offer switch { "sale" => AskDuringSale(), "deal" => AskForItsElixir(), _ => AskForAnotherGoal() };
        Game.Run(0.5);
        BasePopup question = Popups.TopPopup!;
        Assert.True(question.IsVisible);

        end();
        Game.Step();

        Assert.False(question.IsVisible);
    }

    [Fact]
    public void NothingCanBeBoughtWhileTheClockIsSyncing()
    {
        OpenStore();
        int gems = State.Gems;
        // Nothing completes this task, so the clock's request stays pending and IsSyncing holds
        // through the tap.
        var reply = new TaskCompletionSource<HttpResponseMessage>();
        Game.Intercept = request => $"{request.RequestUri}".Contains("session/time") ? reply.Task : null;
        Game.World.SetPaused(true);
        Game.World.SetPaused(false);

        Tap("store-refresh");
        Assert.Equal((true, gems), (TimeManager.IsSyncing, State.Gems));
    }

    private static Action AskDuringSale()
    {
        StartSale(limit: 1);
        IAPManager.Instance.BuyProductID("gems-6", null, null);
        // StartSale appends its sale, so the last entry is the one in question; an end one second
        // ago makes it over.
        return () => Design.Sales[^1].EndTimestamp = TimeManager.Time - 1;
    }

    private Action AskForItsElixir()
    {
        // Without Tokins the tap on the price can't complete the deal and leaves a question open.
        State.Tokins = 0;
        Design.DailyDeals =
            [new() { Key = "gift", RewardType = DailyDealRewardType.Gems, MinQuantity = 9, CostBudsPerDrop = 9, MaxSlots = 3 }];
        DailyDealManager.Instance.RotateDailyDeals();
        OpenStore();
        TapPrice("Deal1");
        return () => DailyDealManager.Instance.GetSlotStateList()[0].Clear();
    }

    private Action AskForAnotherGoal()
    {
        GoalState goal = Game.GiveGoal("call-shop-managers").GoalState!;
        Popups.Create<ConfirmReplaceOverlay>().Ask(goal, () => { });
        return goal.MarkAsFinished;
    }
}

namespace Greenstack.Game;

/// <summary>The word on a chip whose reward is waiting. If a language's word is too long, a gift takes its place.</summary>
public sealed class CollectHint : Widget
{
    private readonly UILocSheet word = new("label-collect", HudChip.RewardStyle) { ToUpper = true };
    private readonly Icon gift;

    public CollectHint(float giftSize)
    {
        gift = new Icon("icons/gift", giftSize);
        this.Tall(18).Holding(word.Stretch(), gift.Pin(Anchor.Center));
    }

    protected override void Poll()
    {
        gift.Active = word.Overflows;
        word.Alpha = gift.Active ? 0 : 1;
    }
}

namespace Greenstack.Game;

/// <summary>
/// The offer icons, stacked up the cart's shaft from above the table tools. An icon that gets in the way of the banners slides
/// out to the left, and returns when there is room.
/// </summary>
public sealed class OfferColumn : Widget
{
    private const float LowestY = 632;
    private const float Step = 80;
    private const float IconHeight = 76;
    private const float LeastGap = 6;
    private const float SlideSeconds = 0.25f;
    private const float SlideWay = 90;

    private readonly List<Berth> berths = [];

    public OfferColumn() => this.Stretch();

    /// <summary>The icon takes up a place while it is active. To remove it, destroy it.</summary>
    public T Place<T>(T icon, OfferRank rank)
        where T : Widget
    {
        int above = berths.FindIndex(berth => berth.Rank > rank);
        berths.Insert(above < 0 ? berths.Count : above, AddChild(new Berth(icon, rank)));
        return icon;
    }

    protected override void Poll()
    {
        float ceiling = (AlertBannerController.Instance?.LowerEdge ?? 0) + LeastGap;
        float y = LowestY;
        for (int i = 0; i < berths.Count; i++)
        {
            Berth berth = berths[i];
            if (!berth.Icon.IsAlive)
            {
                berth.Destroy();
                berths.RemoveAt(i--);
            }
            else if (berth.Icon.Active)
            {
                berth.MoveTowards(y, givesWay: y - (IconHeight / 2) < ceiling);
                y -= Step;
            }
        }
    }

    /// <summary>Carries an icon, so that the icon's own bounce and the column's moves don't get in each other's way.</summary>
    private sealed class Berth : Widget
    {
        private float? y;
        private float hidden;

        public Berth(Widget icon, OfferRank rank)
        {
            Icon = icon;
            Rank = rank;
            this.CenterAt(38, LowestY).Sized(68, IconHeight).AddChild(icon.Pin(Anchor.Center));
        }

        public Widget Icon { get; }

        public OfferRank Rank { get; }

        public void MoveTowards(float targetY, bool givesWay)
        {
            float share = y is null ? 1 : (float)FrameTime.UnscaledDelta / SlideSeconds;
            y = y is { } now ? Math.Clamp(targetY, now - (Step * share), now + (Step * share)) : targetY;
            hidden = Math.Clamp(hidden + (givesWay ? share : -share), 0, 1);
            Offset = new Vector2(-SlideWay * Ease.InQuad.At(hidden), LowestY - y.Value);
            BlocksRays = !givesWay;
        }
    }
}

namespace Greenstack.Game;

/// <summary>
/// The rings that spread where fingers come down. A few rings are reused in turn, so that tapping leaves no garbage.
/// </summary>
public sealed class TouchIndicator : Component
{
    private const int RingCount = 4;
    private const float Seconds = 0.35f;
    private const float FinalWidth = 64;

    private int next;

    public void ShowAt(Vector2 worldPosition)
    {
        SceneObject ring = Owner.Children[next];
        next = (next + 1) % RingCount;
        SortingGroup group = ring.Find<SortingGroup>()!;
        ring.WorldPosition = worldPosition;
        ring.TweenZoom(1, Seconds).From(0.2f).Eased(Ease.OutCubic);
        group.TweenFade(0, Seconds).From(0.7f).Eased(Ease.InQuad);
    }

    protected override void OnAttach()
    {
        for (int i = 0; i < RingCount; i++)
        {
            var ring = new SpriteRenderer(SpriteCatalog.Current.Get("ui/ring")) { Size = new Vector2(FinalWidth) };
            var group = new SortingGroup { Layer = SortingLayer.Foreground, Alpha = 0 };
            Owner.AddChild(new SceneObject("Ring") { Components = [group, ring] });
        }
    }
}

namespace Greenstack.Game;

/// <summary>
/// The stripes of a belt, which run from its start to its target in the object's own space. They are worked out from the clock
/// when they are drawn, so a belt that is out of sight costs nothing.
/// </summary>
/// <param name="speed">In units per second; asked for in every frame in which the belt is in sight.</param>
public sealed class ConveyorAnimator(string stripeSprite, float lineSpacing, Func<float> speed) : Renderer
{
    /// <summary>The distance over which a stripe grows at the start and shrinks at the target.</summary>
    private const float RollerWay = 4;

    private readonly Sprite stripe = SpriteCatalog.Current.Get(stripeSprite);
    private double lastMoved = FrameTime.Now;

    /// <summary>How far the last stripe has come from the start.</summary>
    private float lead;

    public Vector2 Start { get; set; }

    public Vector2 Target { get; set; }

    /// <summary>The rotation of each stripe, for belts that aren't level.</summary>
    public float StripeRotation { get; init; }

    public float StripeZoom { get; init; } = 1;

    public float Speed => speed();

    public bool Pause { get; set; }

    public override void Draw(DrawList list)
    {
        float length = Vector2.Distance(Start, Target);
        if (!Pause)
            lead = (float)((lead + (Speed * (FrameTime.Now - lastMoved))) % lineSpacing);
        lastMoved = FrameTime.Now;
        if (length <= 0)
            return;

        // A belt may be many screens long, so only the stripes next to the view are gone through.
        Vector2 direction = (Target - Start) / length;
        Rect view = list.View.Apply(Owner.LocalToWorld).Inverse().Apply(list.Clip);
        float middle = Vector2.Dot(view.Center - Start, direction);
        float reach = (Math.Abs(direction.X * view.Width) + Math.Abs(direction.Y * view.Height)) / 2;
        float first = lead + (lineSpacing * Math.Max(0, MathF.Floor((middle - reach - lead) / lineSpacing)));
        for (float way = first; way < Math.Min(length, middle + reach + lineSpacing); way += lineSpacing)
        {
            float zoom = StripeZoom * Math.Min(1, Math.Min(way, length - way) / RollerWay);
            list.Add(stripe, Owner.LocalToWorld.Apply(Affine.At(Start + (direction * way), StripeRotation, zoom)), Color.White);
        }
    }
}

namespace Greenstack.Game;

/// <summary>The man on the building site. He hammers twice a second, and the stack of bricks jumps each time.</summary>
internal sealed class ExpansionBuilder : Widget
{
    private const float BeatSeconds = 0.5f;
    private const float StrikeSeconds = 0.08f;
    private static readonly Curve BrickHop = new((StrikeSeconds, 0), (0.15f, 2, Ease.OutQuad), (0.24f, 0, Ease.InQuad));

    private readonly Puppet builder = new("worker");
    private readonly Image bricks = new("growroom/expansion-bricks");

    public ExpansionBuilder() =>
        this.Stretch().Holding(bricks.At(287, 30), new Widget { Zoom = 0.92f }.CenterAt(44, 120).With(builder));

    protected override void Poll()
    {
        float beat = (float)(FrameTime.Now % BeatSeconds);
        if (beat < 2 * StrikeSeconds)
            builder.Strike("hammer 2", StrikeSeconds);
        else
            builder.Strike("hammer", BeatSeconds - (2 * StrikeSeconds));
        bricks.Offset = new Vector2(0, BrickHop.Evaluate(beat));
    }
}

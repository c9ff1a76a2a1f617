namespace Greenstack.Game;

/// <summary>An advisor in front of a blue sky, cropped by the picture's edges.</summary>
public sealed class AdvisorStage : Widget
{
    /// <param name="x">The distance from the left edge to the advisor's middle.</param>
    /// <param name="sunk">How much of the advisor is hidden below the lower edge.</param>
    /// <param name="frame">See <see cref="EventBanner"/>.</param>
    public AdvisorStage(BustPuppet advisor, float zoom, float x, float sunk, string frame = EventBanner.OnPaper)
    {
        Widget feet =
            new Widget().Pin(Anchor.BottomLeft, x, sunk).Holding(new SceneObject { Zoom = zoom, Components = [advisor] });
        this.Holding(
            new Stage(Stage.Day, raysSize: 900).Stretch(),
            new Widget { Clips = true, Children = [feet] }.Stretch(),
            new Image(frame).Stretch());
    }
}

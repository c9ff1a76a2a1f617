namespace Greenstack.Game;

/// <summary>The airship that links the towns. It has no size, flies to the right, bobs and turns its propeller.</summary>
public sealed class Airship : Widget
{
    private const float BobHeight = 4;
    private const float BobSpeed = 2.4f;
    private const float PropellerDegreesPerSecond = 900;

    private readonly Widget body = new();
    private readonly PivotPicture propeller = new("map/vehicle-prop");

    public Airship(float zoom)
    {
        Zoom = zoom;
        AddChild(body.Pin(Anchor.Center).Holding(propeller.At(-24, 39), new PivotPicture("map/vehicle").At(0, 0)));
    }

    protected override void Poll()
    {
        double now = FrameTime.RealNow;
        body.Offset = new Vector2(0, BobHeight * (float)Math.Sin(now * BobSpeed));
        propeller.Rotation = (float)(now * PropellerDegreesPerSecond % 360);
    }
}

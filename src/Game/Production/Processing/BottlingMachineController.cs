namespace Greenstack.Game;

/// <summary>The claw on the belt. It goes to the newest bottle to cork it, and waits in the middle while there is none.</summary>
internal sealed class BottlingMachineController(BottleBelt belt) : Renderer
{
    private const float ClawSpeed = 130;

    /// <summary>The first place belongs to the nozzle.</summary>
    private const float ClawMinX = BottleBelt.NozzleX + BottleBelt.PlaceWidth;
    private const float ClawMaxX = ClawMinX + (2 * BottleBelt.PlaceWidth);
    private const float RestX = (ClawMinX + ClawMaxX) / 2;

    private readonly Sprite Claw = SpriteCatalog.Current.Get("processing/claw");
    private Jolt press = new(0.35f, swings: 0.5f);
    private double lastDrawn;
    private float x = RestX;
    private bool isOverBottle;

    public float TargetX => belt.NewestX is { } bottle ? Math.Clamp(bottle, ClawMinX, ClawMaxX) : RestX;

    public override void Draw(DrawList list)
    {
        float step = ClawSpeed * (float)(FrameTime.Now - lastDrawn);
        lastDrawn = FrameTime.Now;
        x = Math.Clamp(TargetX, x - step, x + step);

        bool wasOverBottle = isOverBottle;
        isOverBottle = x == belt.NewestX;
        if (isOverBottle && !wasOverBottle)
            press.Start();

        var place = new Affine(Vector2.UnitX, new Vector2(0, 1 - (0.22f * press.Value)), new Vector2(x, BottleBelt.BeltTop));
        list.Add(Claw, Owner.LocalToWorld.Apply(place), Color.White);
    }
}

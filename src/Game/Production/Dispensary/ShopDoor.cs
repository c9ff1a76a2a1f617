namespace Greenstack.Game;

/// <summary>The leaf of the shop's door. It swings open for customers, and stays open as long as they keep coming.</summary>
internal sealed class ShopDoor(DispensaryController dispensary) : Renderer
{
    public const float X = 436;
    public const float Y = 66;
    public const float HingeX = X + 32;

    private const float OpenDegrees = 108;
    private const float OpeningSeconds = 0.22f;
    private const float ClosingSeconds = 0.7f;
    private const float LingerSeconds = 1.6f;

    /// <summary>A customer to the right of this is in the leaf's way.</summary>
    private const float SweptX = X - 40;

    /// <summary>How much lower a point of the leaf is drawn for each unit that it comes into the room.</summary>
    private const float Perspective = 0.13f;

    private LocationSkin? skin;
    private Sprite? leaf;
    private double lastDrawn = double.NegativeInfinity;
    private double lastNeeded = double.NegativeInfinity;
    private float openness;

    public override void Draw(DrawList list)
    {
        Swing();
        LocationSkin current = LocationSkinManager.Instance.CurrentLocationSkin;
        if (leaf is null || skin != current)
        {
            skin = current;
            leaf = current.findSprite("dispensary/door");
        }

        (float sin, float cos) = MathF.SinCos(MathHelper.ToRadians(OpenDegrees * Ease.InOutSine.At(openness)));
        var turned = new Affine(new Vector2(cos, sin * Perspective), Vector2.UnitY, Vector2.Zero);
        list.Add(leaf, Owner.LocalToWorld.Apply(turned), Color.Lerp(Color.White, Color.LightGray, sin * 0.6f));
    }

    protected override void OnAttach() => Order = CustomerController.OrderAt(Y - 4);

    private static bool IsInTheWay(IReadOnlyList<CustomerController> people)
    {
        for (int i = 0; i < people.Count; i++)
        {
            if (people[i].Owner.X > SweptX)
                return true;
        }

        return false;
    }

    private void Swing()
    {
        float seconds = (float)Math.Min(ClosingSeconds, FrameTime.Now - lastDrawn);
        lastDrawn = FrameTime.Now;
        if (IsInTheWay(dispensary.Customers) || IsInTheWay(dispensary.Extras.People))
            lastNeeded = FrameTime.Now;

        bool opens = FrameTime.Now - lastNeeded < LingerSeconds;
        openness = Math.Clamp(openness + (opens ? seconds / OpeningSeconds : -seconds / ClosingSeconds), 0, 1);
    }
}

namespace Greenstack.Engine;

/// <summary>A figure's sprites in the current world, and how they are put together for a pose.</summary>
internal sealed class Costume(Figure figure, SpriteCatalog sprites)
{
    private static readonly Vector2 UnderFeet = new(3, 0);
    private static readonly Vector2 Waist = new(0, 40);
    private static readonly Vector2 Elbow = new(0, -16);
    private static readonly Vector2 Grip = new(0.5f, -15);

    private readonly Sprite head = sprites.Get(figure.Face ?? figure.SpritePrefix + "-head");
    private readonly Sprite torso = sprites.Get(figure.SpritePrefix + "-torso");
    private readonly Sprite upperArm = sprites.Get(figure.SpritePrefix + "-arm-upper");
    private readonly Sprite lowerArm = sprites.Get(figure.SpritePrefix + "-arm-lower");
    private readonly Sprite nearLeg = sprites.Get(figure.SpritePrefix + "-leg");
    private readonly Sprite farLeg = sprites.Get(figure.SpritePrefix + "-leg-far");
    private readonly Sprite openHand = sprites.Get(figure.OpenHand);
    private readonly Sprite shadow = sprites.Get(Rig.SpriteFolder + "shadow");

    public Figure Figure => figure;

    public static Costume Of(string look)
    {
        Dictionary<string, Costume> wardrobe = World.Shared<Dictionary<string, Costume>>();
        if (wardrobe.TryGetValue(look, out Costume? costume))
            return costume;
        Figure figure =
            Rig.Packaged.Figures.GetValueOrDefault(look) ?? throw new ArgumentException($"There is no look '{look}'.");
        return wardrobe[look] = new Costume(figure, SpriteCatalog.Current);
    }

    /// <summary>Everything but the near arm, back to front.</summary>
    public void DrawBody(DrawList list, in Affine feet, in Pose pose, Color tint)
    {
        list.Add(shadow, feet.Apply(Affine.At(UnderFeet, zoom: 1 - (pose.Rise / 60))), tint);
        Affine body = UpperBody(feet, pose);
        DrawArm(list, feet, body.Apply(Affine.At(figure.FarShoulder, pose.FarArm.Upper)), pose.FarArm, tint);

        Vector2 middle = (figure.NearHip + figure.FarHip) / 2;
        list.Add(farLeg, feet.Apply(Leg(Vector2.Lerp(figure.FarHip, middle, pose.Narrow), pose.FarLeg, pose.Rise)), tint);
        list.Add(nearLeg, feet.Apply(Leg(Vector2.Lerp(figure.NearHip, middle, pose.Narrow), pose.NearLeg, pose.Rise)), tint);
        list.Add(torso, body with { Origin = body.Apply(figure.Torso) }, tint);
        list.Add(head, body.Apply(Affine.At(figure.Head, pose.Head)), tint);
    }

    public void DrawNearArm(DrawList list, in Affine feet, in Pose pose, Color tint) =>
        DrawArm(list, feet, NearShoulder(feet, pose), pose.NearArm, tint);

    public Vector2 NearFist(in Affine feet, in Pose pose) =>
        NearShoulder(feet, pose).Apply(Affine.At(Elbow, pose.NearArm.Lower)).Apply(Grip);

    private static Affine Leg(Vector2 hip, LegPose leg, float rise) =>
        Affine.At(hip + new Vector2(0, leg.Lift + rise), leg.Angle);

    private static Affine UpperBody(in Affine feet, in Pose pose)
    {
        var leaning = Affine.At(Waist + new Vector2(0, pose.Bob + pose.Rise), pose.Lean);
        return feet.Apply(leaning with { Origin = leaning.Apply(-Waist) });
    }

    private Affine NearShoulder(in Affine feet, in Pose pose) =>
        UpperBody(feet, pose).Apply(Affine.At(figure.NearShoulder, pose.NearArm.Upper));

    private void DrawArm(DrawList list, in Affine feet, in Affine shoulder, in ArmPose arm, Color tint)
    {
        Affine elbow = shoulder.Apply(Affine.At(Elbow, arm.Lower));
        if (arm is { IsOpen: false, Prop: { } prop })
        {
            // A tool is drawn pointing up and the arm hanging down, so in the fist it is turned round.
            Vector2 fist = elbow.Apply(Grip);
            Affine place = prop.IsUpright ? feet with { Origin = fist } : new Affine(-elbow.AxisX, -elbow.AxisY, fist);
            list.Add(sprites.Get(prop.SpriteName), place, tint);
        }

        list.Add(lowerArm, elbow, tint);
        if (arm.IsOpen)
            list.Add(openHand, elbow, tint);
        list.Add(upperArm, shoulder, tint);
    }
}

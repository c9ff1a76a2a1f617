/*
 * Joins a figure's joints to sprites and adds them to a draw list for a given pose. Transforms are
 * chained from the feet outwards: UpperBody gives the leaning trunk, shoulders and neck hang from
 * it, elbows hang from shoulders, and legs hang directly from the feet. The near arm is a separate
 * call, so that a puppet can have it drawn at another order than its body. Of shares costumes by
 * look, while a costume made with the constructor keeps the caller's own sprite slots.
 */
namespace Greenstack.Engine;

/// <summary>A figure's joints with sprites of the current world, and how they are put together for a pose.</summary>
internal sealed class Costume(Figure figure, ClothingSprites parts)
{
    /// <summary>
    /// These offsets hold for all figures; the other joints come from the figure. Elbow is counted
    /// from the shoulder and Grip from the elbow, both along an arm that hangs down.
    /// </summary>
    private static readonly Vector2 UnderFeet = new(3, 0);
    private static readonly Vector2 Waist = new(0, 40);
    private static readonly Vector2 Elbow = new(0, -16);
    private static readonly Vector2 Grip = new(0.5f, -15);

    private readonly SpriteCatalog sprites = SpriteCatalog.Current;
    private readonly Sprite shadow = SpriteCatalog.Current.Get(Rig.SpriteFolder + "shadow");

    public Figure Figure => figure;

    /// <summary>A figure with the six parts that were drawn for it.</summary>
    /// <param name="isCloseUp">Uses the finer picture of every part that has one.</param>
    public static Costume Of(string look, bool isCloseUp = false)
    {
        // One costume serves all callers with the same look and size, so it must keep nothing
        // about a single puppet; pose, place and tint are passed in. An unknown look throws before
        // anything is stored.
        Dictionary<(string, bool), Costume> known = World.Shared<Dictionary<(string, bool), Costume>>();
        if (!known.TryGetValue((look, isCloseUp), out Costume? costume))
            known[(look, isCloseUp)] = costume = new Costume(FindFigure(look), OwnParts(FindFigure(look), isCloseUp));
        return costume;
    }

    public static Figure FindFigure(string look) =>
        Rig.Packaged.Figures.GetValueOrDefault(look) ?? throw new ArgumentException($"There is no look '{look}'.");

    /// <summary>Everything but the near arm, back to front.</summary>
    public void DrawBody(DrawList list, in Affine feet, in Pose pose, Color tint)
    {
        // The shadow stays on the ground and shrinks as the figure rises: a rise of 15 gives a
        // zoom of 0.75.
        list.Add(shadow, feet.Apply(Affine.At(UnderFeet, zoom: 1 - (pose.Rise / 60))), tint);

        Affine body = UpperBody(feet, pose);
        Affine farShoulder = body.Apply(Affine.At(figure.FarShoulder, pose.FarArm.Upper));
        DrawForearm(list, feet, farShoulder, pose.FarArm, tint, parts.BackArmLower, parts.BackHand);
        Stack(list, farShoulder, tint, parts.BackArmUpper);

        // Keeps the lean of the upper body but moves the origin to the torso joint, which hips and
        // torso share.
        Affine waist = body with { Origin = body.Apply(figure.Torso) };
        // At a Narrow of 0.5, hips at x -4 and 4 move to -2 and 2; at 1 both legs hang from the
        // middle.
        Vector2 middle = (figure.NearHip + figure.FarHip) / 2;
        Affine farLeg = feet.Apply(Leg(Vector2.Lerp(figure.FarHip, middle, pose.Narrow), pose.FarLeg, pose.Rise));
        Affine nearLeg = feet.Apply(Leg(Vector2.Lerp(figure.NearHip, middle, pose.Narrow), pose.NearLeg, pose.Rise));
        // The legs cover the hips, and the torso covers the tops of the legs, so these four calls
        // must keep their order.
        Stack(list, waist, tint, parts.Hips);
        Stack(list, farLeg, tint, parts.BackLeg, parts.BackFoot);
        Stack(list, nearLeg, tint, parts.FrontLeg, parts.FrontFoot);
        Stack(list, waist, tint, parts.Torso);

        Affine neck = body.Apply(Affine.At(figure.Head, pose.Head));
        Stack(list, neck, tint, parts.Head, parts.Nose, parts.Eyes, parts.Mouth, parts.Hair);
    }

    public void DrawNearArm(DrawList list, in Affine feet, in Pose pose, Color tint)
    {
        Affine shoulder = NearShoulder(feet, pose);
        DrawForearm(list, feet, shoulder, pose.NearArm, tint, parts.FrontArmLower, parts.FrontHand);
        Stack(list, shoulder, tint, parts.FrontArmUpper);
    }

    /// <summary>
    /// Follows the same joints as DrawForearm, so the point matches where a prop is drawn; a change
    /// to one belongs in the other too.
    /// </summary>
    public Vector2 NearFist(in Affine feet, in Pose pose) =>
        NearShoulder(feet, pose).Apply(Affine.At(Elbow, pose.NearArm.Lower)).Apply(Grip);

    /// <summary>
    /// Both arms use the same two pictures. Slots that aren't set here stay null, and Stack passes
    /// over them.
    /// </summary>
    private static ClothingSprites OwnParts(Figure figure, bool isCloseUp)
    {
        Sprite upperArm = Part(figure.SpritePrefix + "-arm-upper");
        Sprite lowerArm = Part(figure.SpritePrefix + "-arm-lower");
        return new ClothingSprites
        {
            Head = Part(figure.Face ?? figure.SpritePrefix + "-head"),
            Torso = Part(figure.SpritePrefix + "-torso"),
            BackArmUpper = upperArm,
            BackArmLower = lowerArm,
            FrontArmUpper = upperArm,
            FrontArmLower = lowerArm,
            FrontLeg = Part(figure.SpritePrefix + "-leg"),
            BackLeg = Part(figure.SpritePrefix + "-leg-far"),
            OpenHand = Part(figure.OpenHand),
        };

        Sprite Part(string name) =>
            (isCloseUp ? SpriteCatalog.Current.Find($"{name}-close-up") : null) ?? SpriteCatalog.Current.Get(name);
    }

    /// <summary>Parts that share a joint, back to front.</summary>
    private static void Stack(DrawList list, in Affine joint, Color tint, params ReadOnlySpan<Sprite?> layers)
    {
        foreach (Sprite? layer in layers)
        {
            if (layer is not null)
                list.Add(layer, joint, tint);
        }
    }

    /// <summary>
    /// Lift and rise move the hip joint itself. Bob and lean are left out, so the legs stay still
    /// while the trunk sways.
    /// </summary>
    private static Affine Leg(Vector2 hip, LegPose leg, float rise) =>
        Affine.At(hip + new Vector2(0, leg.Lift + rise), leg.Angle);

    private static Affine UpperBody(in Affine feet, in Pose pose)
    {
        // Turns the trunk about the waist instead of the feet, then shifts the origin back so that
        // joints can still be counted from the feet. Without lean, a bob of 2 and a rise of 3 give
        // an origin of (0, 5).
        var leaning = Affine.At(Waist + new Vector2(0, pose.Bob + pose.Rise), pose.Lean);
        return feet.Apply(leaning with { Origin = leaning.Apply(-Waist) });
    }

    private Affine NearShoulder(in Affine feet, in Pose pose) =>
        UpperBody(feet, pose).Apply(Affine.At(figure.NearShoulder, pose.NearArm.Upper));

    private void DrawForearm(
        DrawList list, in Affine feet, in Affine shoulder, in ArmPose arm, Color tint, Sprite? lowerArm, Sprite? hand)
    {
        Affine elbow = shoulder.Apply(Affine.At(Elbow, arm.Lower));
        if (arm is { IsOpen: false, Prop: { } prop })
        {
            // Tools are drawn pointing up and arms hanging down, so a tool is turned round in the fist.
            Vector2 fist = elbow.Apply(Grip);
            // An upright prop takes its axes from the feet, so it ignores the arm but still
            // mirrors with the figure. It is added before the forearm and hand, which therefore
            // cover it.
            Affine place = prop.IsUpright ? feet with { Origin = fist } : new Affine(-elbow.AxisX, -elbow.AxisY, fist);
            list.Add(sprites.Get(prop.SpriteName), place, tint);
        }

        Stack(list, elbow, tint, lowerArm, hand, arm.IsOpen ? parts.OpenHand : null);
    }
}

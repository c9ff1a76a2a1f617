namespace Greenstack.Engine;

/// <summary>
/// A person put together from parts, standing on its object's position. Move the object and play "walk", and the legs keep
/// up with it. It has no update: its pose is worked out when it is drawn, so a puppet out of sight costs nothing.
/// </summary>
public sealed class Puppet : Renderer, IFadeable
{
    public const float UsualBlendSeconds = 0.18f;

    /// <summary>Holds every figure in every pose, with hat and prop.</summary>
    private static readonly Rect Reach = Rect.FromEdges(-80, -12, 80, 170);

    /// <summary>Everybody keeps slightly different time, or a row of people would move like a machine.</summary>
    private readonly float temperament = Jitter.Range(0.93f, 1.07f);

    private Costume costume;
    private PoseClip clip = Rig.Packaged.Clips["idle"];
    private float phase = Jitter.Range(0, 1);
    private Gait gait = new();
    private double lastTime = FrameTime.Now;
    private Vector2 lastPlace;
    private Pose blendFrom;
    private double blendStart;
    private float blendSeconds;
    private Prop? nearProp;
    private FrontArm? frontArm;

    /// <param name="isCloseUp">For a person who is shown several times as large as usual.</param>
    public Puppet(string look, bool isCloseUp = false) => costume = Costume.Of(look, isCloseUp);

    /// <summary>One of the rig's people, such as "worker2-winter" or "manager-07".</summary>
    public string Look
    {
        get => costume.Figure.Name;
        set => costume = Costume.Of(value);
    }

    public Figure Figure => costume.Figure;

    /// <summary>Speeds up the clips that run by time. Walks go by the distance covered.</summary>
    public float Speed { get; set; } = 1;

    public bool FacesLeft { get; set; }

    public Color Color { get; set; } = Color.White;

    public float Alpha { get; set; } = 1;

    /// <summary>What the near fist holds, such as "prop-bag", instead of what the pose or the person would put there.</summary>
    public string? Holds
    {
        get => nearProp?.Name;
        set
        {
            if (value != Holds)
                nearProp = value is null ? null : Rig.Packaged.GetProp(value);
        }
    }

    /// <summary>
    /// While set, the near arm and what it holds are drawn at this order of the puppet's sorting group,
    /// so that a person behind a table can reach over what stands on it.
    /// </summary>
    public int? NearArmOrder
    {
        get;
        set
        {
            field = value;
            if (value is not { } order)
                return;
            frontArm ??= Owner.Add(new FrontArm(this) { LeavesGroup = LeavesGroup });
            (frontArm.Layer, frontArm.Order) = (Layer, order);
        }
    }

    /// <summary>Where in the world the near fist is now.</summary>
    public Vector2 HandPosition => costume.NearFist(Feet, CurrentPose());

    private Affine Feet => FacesLeft ? Owner.LocalToWorld with { AxisX = -Owner.LocalToWorld.AxisX } : Owner.LocalToWorld;

    private Color Tint => new(Color, (int)(Color.A * Alpha));

    /// <summary>Uses the joints of a look with other parts. A slot that is changed later shows at once.</summary>
    public void Wear(string look, ClothingSprites parts) => costume = new Costume(Costume.FindFigure(look), parts);

    /// <summary>Blends into the clip of that name, or else into the pose. A clip that is already playing just plays on.</summary>
    public void Play(string name, float blendSeconds = UsualBlendSeconds) =>
        Start(Rig.Packaged.Clips.GetValueOrDefault(name) ?? FindPose(name), blendSeconds);

    /// <summary>Blends into a single pose and keeps it, even where a clip has the same name.</summary>
    public void Strike(string pose, float blendSeconds = UsualBlendSeconds) => Start(FindPose(pose), blendSeconds);

    /// <summary>Turns to the left for a negative <paramref name="direction"/>, to the right for a positive one.</summary>
    public void Face(float direction) => FacesLeft = direction == 0 ? FacesLeft : direction < 0;

    public override void Draw(DrawList list)
    {
        Affine feet = Feet;
        if (!list.IsVisible(feet, Reach))
            return;
        Pose pose = CurrentPose();
        costume.DrawBody(list, feet, pose, Tint);
        if (NearArmOrder is null)
            costume.DrawNearArm(list, feet, pose, Tint);
    }

    private static PoseClip FindPose(string name) =>
        Rig.Packaged.Poses.GetValueOrDefault(name) ?? throw new ArgumentException($"There is no clip or pose '{name}'.");

    private void Start(PoseClip next, float seconds)
    {
        if (ReferenceEquals(next, clip))
            return;
        if (IsRunning)
            blendFrom = CurrentPose();
        (blendStart, blendSeconds) = (FrameTime.Now, IsRunning ? seconds : 0);

        // A walk sets off with the legs side by side. It stays in step when it changes into another walk.
        phase = !next.IsWalk ? 0 : clip.IsWalk ? phase : 0.25f;
        clip = next;
        lastTime = FrameTime.Now;
    }

    private Pose CurrentPose()
    {
        CatchUp();
        Pose pose = clip.Sample(phase);
        if (clip.IsWalk)
            pose = gait.Stretch(pose, Figure.LegLength);
        pose = pose with
        {
            NearArm = pose.NearArm with { Prop = nearProp ?? pose.NearArm.Prop ?? Figure.NearProp },
            FarArm = pose.FarArm with { Prop = pose.FarArm.Prop ?? Figure.FarProp },
        };

        float blended = (float)(FrameTime.Now - blendStart);
        return blended < blendSeconds ? Pose.Blend(blendFrom, pose, Ease.InOutSine.At(blended / blendSeconds)) : pose;
    }

    private void CatchUp()
    {
        Affine feet = Feet;
        float seconds = (float)(FrameTime.Now - lastTime);
        if (clip.IsWalk)
        {
            Vector2 way = feet.Inverse().ApplyToDirection(feet.Origin - lastPlace);
            float stride = clip.Stride * Figure.LegLength / Figure.UsualLegLength;
            phase += gait.Walk((way.X < 0 ? -way.Length() : way.Length()) / stride, seconds);
        }
        else if (clip.Seconds > 0)
        {
            phase += seconds * Speed * temperament / clip.Seconds;
        }

        phase -= MathF.Floor(phase);
        (lastTime, lastPlace) = (FrameTime.Now, feet.Origin);
    }

    private sealed class FrontArm(Puppet puppet) : Renderer
    {
        public override void Draw(DrawList list)
        {
            if (puppet is { IsRunning: true, NearArmOrder: not null } && list.IsVisible(puppet.Feet, Reach))
                puppet.costume.DrawNearArm(list, puppet.Feet, puppet.CurrentPose(), puppet.Tint);
        }
    }
}

/*
 * Draws a talking portrait as layered sprites whose movement is worked out from unscaled time
 * while drawing. Draw first lets MoveFace advance the blink and mouth timers, then turns sine
 * waves into small angles and hangs head, eyes and mouth from the neck and the arm from the elbow.
 * Parts holds the sprites of one person and mood; Show swaps it as a whole, and the timers run on.
 */
namespace Greenstack.Engine;

/// <summary>
/// A half-length person who breathes, blinks and talks. It stands with its lower edge on its object's position.
/// </summary>
public sealed class BustPuppet : Renderer, IFadeable
{
    public const string DefaultMood = "default";

    private const float BlinkSeconds = 0.12f;

    /// <summary>
    /// An unknown person throws inside the Parts constructor, before the assignment, so a failed
    /// Show leaves the old person in place.
    /// </summary>
    private Parts parts;
    private double nextBlink;
    private double nextMouthChange;
    private bool isMouthOpen;
    private float liveliness;

    public BustPuppet(string who, string mood = DefaultMood) => parts = new Parts(who, mood);

    public string Mood => parts.Mood;

    public bool IsTalking { get; set; }

    /// <summary>Whether the pictures are there. Asking loads them, and keeps them.</summary>
    public bool IsLoaded => parts.Body.Region is not null;

    public float Alpha { get; set; } = 1;

    /// <summary>Changes the person or the face. A mood that the person doesn't have gives the default one.</summary>
    public void Show(string who, string mood = DefaultMood) => parts = new Parts(who, mood);

    public override void Draw(DrawList list)
    {
        double now = FrameTime.RealNow;
        MoveFace(now);
        // Closes a share of the gap per frame, a tenth at 1/60 second; the cap of 1 keeps a long
        // frame from overshooting.
        liveliness = float.Lerp(liveliness, IsTalking ? 1 : 0, Math.Min(1, 6 * (float)FrameTime.UnscaledDelta));
        float breath = (float)Math.Sin(now * 2.1);
        float nod = (1.2f * (float)Math.Sin(now * 1.3)) + (1.8f * liveliness * (float)Math.Sin(now * 6.1));
        float gesture = (2 * breath) + (6 * liveliness * (float)Math.Sin(now * 4.3));

        // Breathing scales the vertical axis alone, by at most half a percent, and leaves the
        // origin, so the lower edge stays put.
        Affine body = Owner.LocalToWorld with { AxisY = Owner.LocalToWorld.AxisY * (1 + (0.005f * breath)) };
        Affine neck = body.Apply(Affine.At(parts.Figure.Neck, nod));
        var tint = new Color(Color.White, Alpha);
        list.Add(parts.Body, body, tint);
        list.Add(parts.Head, neck, tint);
        list.Add(now >= nextBlink ? parts.ClosedEyes : parts.Eyes, neck, tint);
        list.Add(isMouthOpen ? parts.OpenMouth : parts.Mouth, neck, tint);
        list.Add(parts.Arm, body.Apply(Affine.At(parts.Figure.Elbow, gesture)), tint);
    }

    private void MoveFace(double now)
    {
        // The eyes are shut from nextBlink for 0.12 seconds. Only after that is the next blink
        // set, so Draw can choose the eyes by comparing with nextBlink.
        if (now >= nextBlink + BlinkSeconds)
            nextBlink = now + Jitter.Range(2, 5);
        if (now < nextMouthChange)
            return;
        // When talking stops, the mouth closes at the next change, at most 0.14 seconds later.
        isMouthOpen = IsTalking && !isMouthOpen;
        nextMouthChange = now + Jitter.Range(0.09f, 0.14f);
    }

    private sealed class Parts
    {
        public Parts(string who, string mood)
        {
            Figure = Rig.Packaged.Busts.GetValueOrDefault(who) ?? throw new ArgumentException($"There is no advisor '{who}'.");
            Mood = Figure.Moods.Contains(mood) ? mood : DefaultMood;
            Body = Part("body");
            Head = Part("head");
            Arm = Part("arm");
            (Eyes, ClosedEyes) = (Part($"{Mood}-eyes"), Part($"{Mood}-eyes-closed"));
            (Mouth, OpenMouth) = (Part($"{Mood}-mouth"), Part($"{Mood}-mouth-open"));

            Sprite Part(string part) => SpriteCatalog.Current.Get($"{Rig.SpriteFolder}advisor-{who}-{part}");
        }

        public BustFigure Figure { get; }

        public string Mood { get; }

        public Sprite Body { get; }

        public Sprite Head { get; }

        public Sprite Arm { get; }

        public Sprite Eyes { get; }

        public Sprite ClosedEyes { get; }

        public Sprite Mouth { get; }

        public Sprite OpenMouth { get; }
    }
}

namespace Greenstack.Game;

/// <summary>A worker as seen: the person behind the table, and the work bar overhead.</summary>
/// <param name="crewNumber">The worker's number at the table, which keeps any two of them from looking alike.</param>
public sealed class WorkerFigure(PlotComponent plot, int crewNumber) : Renderer
{
    private const float Size = 0.92f;

    /// <summary>Most tables have this many workers. Counting on by it keeps neighbouring tables from sharing faces.</summary>
    private const int UsualCrew = 3;
    private const float FadeSeconds = 0.25f;
    private const float GoodbyeSeconds = 0.8f;
    private const float CatchUpSeconds = 0.15f;

    private static readonly Vector2 BarPlace = new(0, 117);

    private readonly Puppet puppet = new("worker");
    private readonly Sprite barFrame = SpriteCatalog.Current.Get("hud/work-bar");
    private readonly Sprite barFill = SpriteCatalog.Current.Get("hud/work-fill");
    private Glide barPresence = new(0.05f);
    private Glide shownProgress = new(0.05f);
    private Tween catchingUp;

    /// <summary>How much of the trim is done, from 0 to 1.</summary>
    public float Progress { get; set; }

    private bool IsTrimming => puppet.NearArmOrder is not null;

    public void Face(float direction) => puppet.Face(direction);

    public void Arrive()
    {
        puppet.Play("wave");
        puppet.TweenFade(1, FadeSeconds).From(0);
    }

    public void Stand() => Play("idle");

    public void Walk(float way)
    {
        Face(way);
        Play(way == 0 ? "idle" : "walk");
    }

    public void Trim(float direction)
    {
        Face(direction);
        Play("trim");
        puppet.NearArmOrder = TableLayout.NearArmOrder;
        Progress = 0;
        shownProgress = new Glide(0.05f);
    }

    public void Bounce() => puppet.Owner.PunchPosition(new Vector2(Jitter.Range(-5, 5), 15), 0.15f);

    /// <summary>
    /// Called when the worker was moved ahead by <paramref name="step"/>. The figure runs after, so that it doesn't seem to jump.
    /// </summary>
    public void CatchUp(float step)
    {
        catchingUp.Kill();
        Owner.X -= step;
        catchingUp = Owner.TweenX(0, CatchUpSeconds);
    }

    public void WaveGoodbye()
    {
        Play("wave");
        Vanish(GoodbyeSeconds);
    }

    public Tween Vanish(float delay)
    {
        puppet.NearArmOrder = null;
        puppet.KillTweens();
        return puppet.TweenFade(0, FadeSeconds).Delayed(delay);
    }

    public override void Draw(DrawList list)
    {
        float zoom = barPresence.Toward(IsTrimming ? 1 : 0);
        if (zoom < 0.05f)
            return;
        Affine place = Owner.LocalToWorld.Apply(Affine.At(BarPlace, zoom: zoom));
        Rect track = barFill.Bounds;
        list.Add(barFrame, place, Color.White);
        list.Add(barFill, place, track, Color.White, track with { Width = track.Width * shownProgress.Toward(Progress) });
    }

    protected override void OnAttach()
    {
        Order = TableLayout.EffectOrder;
        puppet.Order = TableLayout.WorkerOrder;
        SceneObject body = Owner.AddChildWith(puppet).Owner;
        body.Zoom = Size;
        Dress();
    }

    /// <summary>
    /// Dresses the worker from the wardrobe, unless the location has coats or beachwear, which come as whole looks.
    /// </summary>
    private void Dress()
    {
        WholeLooks staff = WholeLooks.Workers;
        if (staff.IsLocal)
            puppet.Look = staff.Localize(staff.Looks[((UsualCrew * plot.Index) + crewNumber) % staff.Looks.Count]);
        else
            puppet.Owner.Add(new Outfit(puppet)).RandomizeFor($"{crewNumber} of {plot.PlotKey}");
    }

    private void Play(string clip)
    {
        puppet.NearArmOrder = null;
        puppet.Play(clip, blendSeconds: 0.12f);
    }
}

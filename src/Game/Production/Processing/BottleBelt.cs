namespace Greenstack.Game;

/// <summary>
/// The belt and the crate at its end. The nozzle fills each new bottle, then the belt moves on by one place and the last bottle
/// hops into the crate. All of this depends on a single number, which is only worked out for drawing.
/// </summary>
internal sealed class BottleBelt : Renderer
{
    public const float PlaceWidth = 32;
    public const float BeltTop = 33;
    public const float NozzleX = 16;

    /// <summary>The places after the one under the nozzle.</summary>
    private const int Places = 4;
    private const float NozzleY = 76;
    private const float SecondsPerBottle = 1;

    /// <summary>How long a bottle counts as new.</summary>
    private const float FreshSeconds = 1.7f;

    /// <summary>The share of a bottle's time in which it is filled. During the rest, the belt moves.</summary>
    private const float FillingShare = 0.45f;

    /// <summary>How many bottles the picture may lag behind quick taps. The more it lags, the faster it goes.</summary>
    private const int MostBehind = 4;

    private const int Rollers = 8;
    private const float RollerRadius = 10;
    private const int Stripes = 10;
    private const float StripeGap = 16;

    private static readonly Vector2 Crate = new(208, -1);

    private readonly Sprite frame = SpriteCatalog.Current.Get("processing/belt");
    private readonly Sprite stripe = SpriteCatalog.Current.Get("processing/belt-stripe");
    private readonly Sprite spokes = SpriteCatalog.Current.Get("processing/spokes");
    private readonly Sprite bottle = SpriteCatalog.Current.Get("processing/bottle");
    private readonly Sprite crate = SpriteCatalog.Current.Get("processing/crate");
    private readonly Sprite glow = SpriteCatalog.Current.Get(RarityGlow.SpriteName);

    /// <summary>The newest bottles, each at its number modulo the length.</summary>
    private readonly BottledBud[] bottles = new BottledBud[Places + MostBehind + 2];

    private int made;

    /// <summary>How many bottles the picture has made so far, with a fraction for the one under the nozzle.</summary>
    private double shown;

    private double lastCaughtUp;
    private double lastAdded = double.NegativeInfinity;

    public BottledBud? MostRecent => made > 0 ? bottles[(made - 1) % bottles.Length] : null;

    /// <summary>Where the newest bottle is along the belt; null once it no longer counts as new.</summary>
    public float? NewestX => FrameTime.Now - lastAdded < FreshSeconds
        ? NozzleX + (PlaceWidth * (shown < made ? Moved((float)(shown % 1)) : 1))
        : null;

    public void Add(BottledBud newBottle)
    {
        CatchUp();
        lastAdded = FrameTime.Now;
        bottles[made++ % bottles.Length] = newBottle;
        shown = Math.Max(shown, made - MostBehind);
    }

    /// <summary>Empties the belt, or with a <paramref name="source"/> of bottles fills it at once.</summary>
    public void Reset(Func<BottledBud>? source)
    {
        made = 0;
        while (source is not null && made < Places)
            Add(source());
        shown = made;
        lastAdded = double.NegativeInfinity;
    }

    public override void Draw(DrawList list)
    {
        CatchUp();
        int newest = (int)shown;
        float phase = (float)(shown - newest);
        float moved = Moved(phase);
        DrawBelt(list, (newest % 360) + moved);

        for (int place = 1; place <= Math.Min(Places, newest); place++)
        {
            var standing = new Vector2(NozzleX + ((place + moved) * PlaceWidth), BeltTop);
            DrawBottle(list, newest - place, place < Places ? Affine.At(standing) : Hop(phase / 0.75f));
        }

        if (phase > 0)
            DrawFilling(list, newest, Math.Min(1, phase / FillingShare), moved);
        float thud = newest >= Places && phase > 0.7f ? 0.07f * MathF.Sin((phase - 0.7f) / 0.3f * MathF.PI) : 0;
        Add(list, crate, new Affine(new Vector2(1 + thud, 0), new Vector2(0, 1 - thud), Crate));
    }

    private static float Moved(float phase) => Ease.InOutSine.At(Math.Max(0, phase - FillingShare) / (1 - FillingShare));

    /// <summary>From the last place in an arc into the crate, where it ends behind the front board.</summary>
    private static Affine Hop(float share)
    {
        share = Math.Min(share, 1);
        float arc = 4 * share * (1 - share);
        float x = float.Lerp(NozzleX + (Places * PlaceWidth), Crate.X, Ease.InOutSine.At(share * 1.2f));
        float y = float.Lerp(BeltTop, Crate.Y + 2, share * share * share) + (22 * arc);
        return Affine.At(new Vector2(x, y), -16 * arc, float.Lerp(1, 0.72f, share * share));
    }

    private void CatchUp()
    {
        double seconds = FrameTime.Now - lastCaughtUp;
        lastCaughtUp = FrameTime.Now;
        double haste = Math.Max(1, made - shown);
        shown = Math.Min(made, shown + (seconds * haste * haste / SecondsPerBottle));
    }

    private void DrawBelt(DrawList list, float placesMoved)
    {
        float way = placesMoved * PlaceWidth;
        Add(list, frame, Affine.Identity);
        for (int i = 0; i < Rollers; i++)
            Add(list, spokes, Affine.At(new Vector2(7 + (22 * i), 24), MathHelper.ToDegrees(-way / RollerRadius)));
        for (int i = 0; i < Stripes; i++)
        {
            float x = (i * StripeGap) + (way % StripeGap);
            float fromEnd = Math.Min(x, (Stripes * StripeGap) - x);
            Add(list, stripe, Affine.At(new Vector2(4 + x, BeltTop - 1), zoom: Math.Min(1, fromEnd / 4)));
        }
    }

    private void DrawFilling(DrawList list, int number, float filled, float moved)
    {
        float width = 5 * MathF.Sin(filled * MathF.PI);
        var stream = new Rect(NozzleX - (width / 2), BeltTop, width, NozzleY - BeltTop);
        list.Add(Sprite.White, Owner.LocalToWorld, stream, Palette.Green);
        DrawBottle(list, number, Affine.At(new Vector2(NozzleX + (moved * PlaceWidth), BeltTop), zoom: Ease.OutBack.At(filled)));
    }

    private void DrawBottle(DrawList list, int number, Affine place)
    {
        BottledBud content = bottles[number % bottles.Length];
        place = place.Apply(Affine.At(default, zoom: content.IsSuper ? 1.3f : 1));
        Affine behind = place.Apply(Affine.At(new Vector2(0, 16), zoom: RarityGlow.Zoom * 0.8f));
        list.Add(glow, Owner.LocalToWorld.Apply(behind), RarityGlow.Of(content.Rarity));
        Add(list, bottle, place);
        if (content.BudSprite is { } bud)
            Add(list, bud, place.Apply(Affine.At(new Vector2(0, 9.5f), zoom: 0.5f)));
    }

    private void Add(DrawList list, Sprite sprite, in Affine place) =>
        list.Add(sprite, Owner.LocalToWorld.Apply(place), Color.White);
}

/*
 * Animates the machine's front from two values, heat and churn, which CatchUp advances at the
 * start of each Draw. Heat eases towards a simmer while isRunning holds, or towards the peak of a
 * surge, and sets how far things swing. Churn sets the pace of the brew, bubbles and lamps. It is
 * summed up frame by frame, because multiplying the time by a changing speed would make them jump.
 */
namespace Greenstack.Game;

/// <summary>The moving parts on the machine's front: the brew in the porthole, the gauge and the three lamps.</summary>
internal sealed class MachineWorks(Func<bool> isRunning) : Renderer
{
    private const int Bubbles = 6;
    private const int Lamps = 3;
    private const float SurgeSeconds = 1.1f;

    private static readonly Vector2 Porthole = new(-34, 92);
    private static readonly Vector2 Axle = new(44, 106);
    private static readonly Curve SurgeOverTime = new((0, 0), (0.2f, 1, Ease.OutQuad), (1, 0, Ease.InOutSine));
    private static readonly Curve BubbleOverLife = new((0, 0), (0.8f, 1, Ease.OutQuad), (1, 0, Ease.InQuad));

    private readonly Sprite brew = SpriteCatalog.Current.Get("processing/brew");
    private readonly Sprite bubble = SpriteCatalog.Current.Get("processing/bubble");
    private readonly Sprite glass = SpriteCatalog.Current.Get("processing/porthole");
    private readonly Sprite needle = SpriteCatalog.Current.Get("processing/needle");
    private readonly Sprite light = SpriteCatalog.Current.Get("processing/light");
    private double lastDrawn;
    /// <summary>
    /// Infinitely long ago, so the surge curve is at its end and gives 0 until the first Surge.
    /// </summary>
    private double lastSurge = double.NegativeInfinity;

    /// <summary>0 at rest, about a third while simmering, 1 at the height of a surge.</summary>
    private float heat;

    /// <summary>A clock that runs faster with the heat.</summary>
    private double churn;

    public void Surge() => lastSurge = FrameTime.Now;

    public override void Draw(DrawList list)
    {
        CatchUp();
        Add(list, brew, Affine.At(Porthole, (2 + (13 * heat)) * Wave(churn * 0.6)));
        for (int i = 0; i < Bubbles; i++)
        {
            float life = (float)(((churn * (0.3 + (0.03 * i))) + (i * 0.37)) % 1);
            // Stepping by 5 through 6 columns gives each bubble its own, from -2.5 to 2.5, since 5
            // and 6 share no divisor. The outer ones drift from 12.5 to 22.5 off the middle as
            // they rise.
            var place = new Vector2(((i * 5 % Bubbles) - 2.5f) * (5 + (4 * life)), float.Lerp(-27, -4, life));
            Add(list, bubble, Affine.At(Porthole + place, zoom: BubbleOverLife.Evaluate(life) * (0.6f + (0.2f * (i % 3)))));
        }

        Add(list, glass, Affine.At(Porthole));
        // From 65 degrees at rest to -70 at full heat; simmering at 0.35 it trembles around 18.
        Add(list, needle, Affine.At(Axle, 65 - (135 * heat) + (8 * heat * Wave(FrameTime.Now * 5))));
        for (int i = 0; i < Lamps; i++)
        {
            // Each lamp follows a third of a round after the one before and is dark for half of
            // it. Below a heat of 0.25 they all dim.
            float glow = Math.Max(0, Wave(churn - (i / (double)Lamps))) * Math.Min(1, 4 * heat);
            list.Add(light, Owner.LocalToWorld.Apply(Affine.At(new Vector2(30 + (14 * i), 74))), new Color(Color.White, glow));
        }
    }

    private static float Wave(double rounds) => (float)Math.Sin(rounds * Math.Tau);

    private void Add(DrawList list, Sprite sprite, in Affine place) =>
        list.Add(sprite, Owner.LocalToWorld.Apply(place), Color.White);

    private void CatchUp()
    {
        float seconds = (float)(FrameTime.Now - lastDrawn);
        lastDrawn = FrameTime.Now;
        float surge = SurgeOverTime.Evaluate((float)Math.Min(1, (FrameTime.Now - lastSurge) / SurgeSeconds));
        // Closes a fifth of the gap per frame at 60 frames a second. The cap keeps a long frame
        // from overshooting the target.
        heat = float.Lerp(heat, Math.Max(surge, isRunning() ? 0.35f : 0), Math.Min(1, 12 * seconds));
        churn += seconds * (0.35 + (1.9 * heat));
    }
}

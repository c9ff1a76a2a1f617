/*
 * Builds a jar from parts placed in a fixed order: glow, back glass, buds, front glass, so that
 * the buds sit between the two panes. Show hands the strain's sprite to the heap and its rarity to
 * the glow. The heap and the glow share the fill function and read it themselves, so a change of
 * stock needs no call.
 */
namespace Greenstack.Game;

/// <summary>A jar of one strain.</summary>
/// <param name="fill">How full it is now, from 0 to 1.</param>
public sealed class DispensaryDisplayItem(Func<float> fill) : Component
{
    private static readonly Vector2[] BudPlaces =
        [new(-7.5f, 9), new(7.5f, 9), new(0, 11), new(-8, 17), new(8, 17), new(0, 19), new(-6, 24), new(6, 24)];

    private readonly BudHeap buds = new(BudPlaces, 0.6f, fill);
    private readonly Glow glow = new(fill);

    public Sprite? BudSprite { get; private set; }

    public RarityLevels Rarity => glow.Rarity;

    public void Show(Sprite? budSprite, RarityLevels rarity)
    {
        BudSprite = budSprite;
        glow.Rarity = rarity;
        buds.SetAll(budSprite);
    }

    protected override void OnAttach()
    {
        Owner.Place(glow, 0, 19, RarityGlow.Zoom);
        Owner.PlaceSprite("dispensary/jar-back", 0, 0);
        Owner.AddChildWith(buds);
        Owner.PlaceSprite("dispensary/jar-front", 0, 0);
    }

    private sealed class Glow(Func<float> fill) : Renderer
    {
        private readonly Sprite sprite = SpriteCatalog.Current.Get(RarityGlow.SpriteName);
        private float strength;

        public RarityLevels Rarity { get; set; }

        public override void Draw(DrawList list)
        {
            Color color = RarityGlow.Of(Rarity);
            // Moves towards the fill by 8 times the frame's seconds, so 0.05 s covers 40% of what
            // is left. The cap of 1 keeps a long frame from overshooting. A transparent rarity
            // colour resets the strength, so a later rarity fades in from nothing.
            strength = color.A == 0 ? 0 : float.Lerp(strength, fill(), Math.Min(1, 8 * FrameTime.Delta));
            if (strength > 0.01f)
                list.Add(sprite, Owner.LocalToWorld, new Color(color, (int)(color.A * strength)));
        }
    }
}

namespace Greenstack.Game;

/// <summary>The place for a large picture, with turning rays behind it. Its children stand in its middle unless placed.</summary>
public sealed class Stage : Image
{
    public const string Day = "ui/stage-day";
    public const string Night = "ui/stage-night";

    // Clipping is rectangular, so it stays far enough inside to leave out the round corners.
    private const float ClipInset = 5;

    /// <param name="look">One of the constants, or what <see cref="Of"/> gives.</param>
    public Stage(string look = Day, float raysSize = 480)
        : base(look)
    {
        Rays = new Rays(raysSize) { Alpha = 0.5f }.Pin(Anchor.Center);
        AddChild(new Widget { Clips = true, Children = [Rays] }.Stretch(ClipInset));
    }

    public Rays Rays { get; }

    public static string Of(RarityLevels rarity) => $"ui/stage-{rarity.ToString().ToLowerInvariant()}";
}

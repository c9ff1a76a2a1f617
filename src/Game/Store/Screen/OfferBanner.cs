namespace Greenstack.Game;

/// <summary>
/// The wide violet card with a golden edge that the store uses for advertising, with rays and sparks around its picture.
/// </summary>
public class OfferBanner : GameButton
{
    public static readonly TextStyle TitleStyle = TextStyles.Title with { Size = 28 };

    /// <param name="focusX">The distance from the left edge to the picture.</param>
    public OfferBanner(float height, float focusX)
        : base("ui/offer")
    {
        Height = height;
        PressedZoom = 0.98f;
        var light = new Widget { Clips = true }.Stretch(new Edges(10, 9, 10, 14));
        AddChild(light.Holding(
            new Rays(400) { Alpha = 0.55f }.CenterAt(focusX - 10, (height / 2) - 10),
            new Twinkle(24).CenterAt(focusX - 86, height * 0.3f),
            new Twinkle(28).CenterAt(focusX + 66, height * 0.14f)));
    }
}

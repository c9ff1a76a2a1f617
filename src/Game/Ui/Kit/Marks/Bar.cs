namespace Greenstack.Game;

/// <summary>A sunk track with a fill: green for work and cards, gold for milestones. A child label is shown on it.</summary>
public sealed class Bar : Image
{
    /// <param name="tone">Green, gold, blue, red or violet.</param>
    /// <param name="share">Asked every frame in sight. If left out, set <see cref="Share"/>.</param>
    public Bar(Tone tone, Func<float>? share = null, bool isThin = false)
    {
        string look = isThin ? "ui/bar-thin" : "ui/bar-thick";
        SetSprite(look);
        Height = isThin ? 14 : 28;
        Padding = new Edges(8, 0);
        float inset = isThin ? 2.5f : 3;
        Preview = AddChild(new Image($"{look}-green") { Fill = 0 }.Stretch(inset));
        Filling = AddChild(new Image($"{look}-{tone.Name}") { Fill = 0, FillSource = share }.Stretch(inset));
    }

    public Image Filling { get; }

    /// <summary>A green fill behind the real one, which shows where the next purchase would lead.</summary>
    public Image Preview { get; }

    public float Share { get => Filling.Fill; set => Filling.Fill = value; }

    public static TextStyle TextStyle { get; } = TextStyles.Outlined(15, Palette.DarkOutline);
}

namespace Greenstack.Engine;

/// <summary>A text that stands in the world like a sprite, in a box centred on its object: a sign, a floating figure.</summary>
public sealed class TextRenderer(TextStyle style, Vector2 box) : Renderer
{
    public TextBlock Block { get; } = new() { Style = style, MinSize = style.Size / 2 };

    public string Text
    {
        get => Block.Text;
        set => Block.Text = value;
    }

    public Color Tint { get; set; } = Color.White;

    /// <summary>Asked for the text whenever it is drawn.</summary>
    public Func<string?>? Source { get; init; }

    public override void Draw(DrawList list)
    {
        if (Source is not null)
            Text = Source() ?? "";
        Block.Draw(list, Owner.LocalToWorld, Rect.Around(Vector2.Zero, box), Tint);
    }
}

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

    public override void Draw(DrawList list) => Block.Draw(list, Owner.LocalToWorld, Rect.Around(Vector2.Zero, box), Tint);
}

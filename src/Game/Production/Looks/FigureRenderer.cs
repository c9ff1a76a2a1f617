namespace Greenstack.Game;

/// <summary>
/// A plain number centred on its object. Its value is read when it is
/// drawn, and its text is only rewritten when that has changed.
/// </summary>
public sealed class FigureRenderer(Func<double> value, TextStyle style, Vector2 box) : Renderer
{
    private readonly TextBlock label = new() { Style = style, MinSize = style.Size / 2 };
    private double shown = double.NaN;

    public override void Draw(DrawList list)
    {
        double current = value();
        if (current != shown)
            label.SetText(Money.WriteFigure(stackalloc char[NumberFormat.LongestText], current));
        shown = current;
        label.Draw(list, Owner.LocalToWorld, Rect.Around(Vector2.Zero, box), Color.White);
    }
}

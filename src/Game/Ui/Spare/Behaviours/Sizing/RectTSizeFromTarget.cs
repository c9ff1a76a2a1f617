namespace Greenstack.Game;

/// <summary>Makes its widget as large as another one.</summary>
public sealed class RectTSizeFromTarget : RectTSizer
{
    public Widget? Target { get; set; }

    protected override Vector2? MeasureSource()
    {
        Widget? target = Target.OrNull();
        target?.ForceLayout();
        return target?.Size;
    }
}

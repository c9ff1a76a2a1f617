namespace Greenstack.Game;

/// <summary>Sizes its widget to another one.</summary>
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

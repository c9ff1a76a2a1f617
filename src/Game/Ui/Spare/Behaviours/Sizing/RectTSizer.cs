namespace Greenstack.Game;

/// <summary>Gives its widget the size of something else, plus a padding, along the chosen axes.</summary>
public abstract class RectTSizer : ContentFitter
{
    public Vector2 padding;

    public bool ResizeHorizontal { get; set; }

    public bool ResizeVertical { get; set; }

    public override void Refresh()
    {
        if (MeasureSource() is not { } size)
            return;
        if (ResizeHorizontal)
            Widget.Width = size.X + padding.X;
        if (ResizeVertical)
            Widget.Height = size.Y + padding.Y;
    }

    /// <summary>Null while there is nothing to measure.</summary>
    protected abstract Vector2? MeasureSource();
}

namespace Greenstack.Game;

/// <summary>Sizes its widget to the text of a label.</summary>
public sealed class RectTSizeFromTextMesh : RectTSizer
{
    public Label? Target { get; set; }

    protected override Vector2? MeasureSource() => Target.OrNull()?.Measure();
}

namespace Greenstack.Engine;

/// <summary>The still picture that a wide window shows beside the view, made of strips as large as the view.</summary>
public interface ISurround
{
    /// <summary>Another object whenever the picture would be another; the window draws it anew only then.</summary>
    object? Edition { get; }

    /// <param name="strip">-1 and 1 touch the view, -2 and 2 lie beyond them.</param>
    void Draw(DrawList list, int strip);
}

namespace Greenstack.Engine;

/// <summary>The still picture that a wide window shows beside the view, made of strips as large as the view.</summary>
public interface ISurround
{
    /// <summary>A different object whenever the picture has changed. Only then does the window draw it again.</summary>
    object? Edition { get; }

    /// <param name="strip">-1 and 1 touch the view, -2 and 2 lie beyond them.</param>
    void Draw(DrawList list, int strip);
}

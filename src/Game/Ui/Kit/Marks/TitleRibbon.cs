namespace Greenstack.Game;

/// <summary>The large band behind a heading. It grows with the words that it holds.</summary>
public sealed class TitleRibbon : Image
{
    public TitleRibbon(string sprite, float minWidth)
        : base(sprite)
    {
        MinWidth = minWidth;
        Height = 46;
        Padding = new Edges(42, 0);
    }
}

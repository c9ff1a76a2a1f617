namespace Greenstack.Game;

/// <summary>A round button at the right end of the ledge; <see cref="SidebarManager"/> gives it its place.</summary>
public class SideButton : LedgePiece
{
    /// <param name="face">A face of <see cref="RoundButton"/>.</param>
    /// <param name="hasNews">Shows the red dot.</param>
    public SideButton(string face, string symbol, Action onClick, Func<bool> hasNews)
        : base(45, onClick)
    {
        Icon = new Icon(symbol, 25).CenterAt(22.5f, 26.5f);
        this.Holding(new Icon(face, 41).CenterAt(22.5f, 28), Icon, Shrunk(new Badge(hasNews), 36, 13));
    }

    public Icon Icon { get; }

    /// <summary>Among the side buttons, a lower number stands further left.</summary>
    public int Rank { get; init; }
}

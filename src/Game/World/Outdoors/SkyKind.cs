namespace Greenstack.Game;

/// <summary>The hour at which a town is seen; it matches the view from its shop's windows.</summary>
public enum SkyKind
{
    Day,
    Dawn,
    Dusk,
    Night,
}

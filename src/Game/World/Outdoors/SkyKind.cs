namespace Greenstack.Game;

/// <summary>The time of day in a town; it matches the view from its shop's windows.</summary>
public enum SkyKind
{
    Day,
    Dawn,
    Dusk,
    Night,
}

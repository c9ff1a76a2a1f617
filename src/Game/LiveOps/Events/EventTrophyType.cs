namespace Greenstack.Game;

/// <summary>The trophies of events; each is also the name of its sprite.</summary>
public static class EventTrophyType
{
    public const string None = "None";
    public const string Trophy1 = "Trophy1";
    public const string Trophy2 = "Trophy2";
    public const string Trophy3 = "Trophy3";
    public const string Trophy4 = "Trophy4";
    public const string Bronze = "Trophy1";
    public const string Silver = "Trophy2";
    public const string Gold = "Trophy3";
    public const string Diamond = "Trophy4";
}

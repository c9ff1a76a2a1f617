namespace Greenstack.Game;

/// <summary>The design row of an A/B test.</summary>
public sealed class TestGroupSetting : BaseNonComponent
{
    /// <summary>Also the name of the analytics user property.</summary>
    public string TestId = "";

    /// <summary>The chance of joining, in percent.</summary>
    public float Odds;

    /// <summary>A new version makes the player draw again.</summary>
    public int Version;

    public int NewPlayerOnly;

    public bool IsNewPlayerOnly => NewPlayerOnly > 0;
}

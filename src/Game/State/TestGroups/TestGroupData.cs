namespace Greenstack.Game;

/// <summary>The saved outcome of the player's draw for one version of an A/B test.</summary>
public sealed class TestGroupData
{
    public string TestId = "";
    public int Version;
    public bool IsAssigned;
}

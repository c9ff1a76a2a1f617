/*
 * Sets a player's assignment to a test group, needing only a loaded game state. A link without
 * both parameters changes nothing, and any "assign" value but "1" or "t" means out.
 */
namespace Greenstack.Game;

/// <summary>Moves the player into or out of an A/B test.</summary>
public sealed class TestGroupLinkAction : BaseLinkAction
{
    public override string[] ActionIds => ["testGroup"];

    public override bool ReadyToProcess => GameStateOrNull is not null;

    public override void Process(string url, IReadOnlyDictionary<string, string> linkParams, string source)
    {
        if (linkParams.TryGetValue("group", out string? group) && linkParams.TryGetValue("assign", out string? assign))
            TestGroupManager.Instance.SetGroupAssignment(group, assign is "1" or "t");
    }
}

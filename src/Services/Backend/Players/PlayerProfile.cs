using System.Text.Json.Nodes;

namespace Greenstack.Services;

/// <summary>What the backend knows about a player, apart from their saved game.</summary>
public sealed class PlayerProfile
{
    public required string Id { get; init; }

    public string Name { get; set; } = "";

    public string Avatar { get; set; } = "";

    /// <summary>Its English name, as in the names of the text files.</summary>
    public string Language { get; set; } = "English";

    public string HighestLocation { get; set; } = "1";

    /// <summary>The strains unlocked, from common to legendary.</summary>
    public int[] Strains { get; set; } = new int[4];

    /// <summary>The trophies won, from bronze to diamond.</summary>
    public int[] Trophies { get; set; } = new int[4];

    public List<string> FriendIds { get; init; } = [];

    /// <summary>The owner of the first code that this player claimed.</summary>
    public string? ReferrerId { get; set; }

    /// <summary>The form in which the game reads a friend.</summary>
    public JsonObject AsFriend() => new()
    {
        ["PlayerId"] = Id,
        [nameof(Name)] = Name,
        [nameof(Avatar)] = Avatar,
        [nameof(HighestLocation)] = HighestLocation,
        ["StrainSummary"] = new JsonObject
        {
            ["CommonsUnlockedCount"] = Strains[0],
            ["RaresUnlockedCount"] = Strains[1],
            ["EpicsUnlockedCount"] = Strains[2],
            ["LegendariesUnlockedCount"] = Strains[3],
        },
        ["TrophySummary"] =
            new JsonObject { ["bc"] = Trophies[0], ["sc"] = Trophies[1], ["gc"] = Trophies[2], ["dc"] = Trophies[3] },
    };
}

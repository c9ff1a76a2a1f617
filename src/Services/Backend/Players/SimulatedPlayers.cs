namespace Greenstack.Services;

/// <summary>The made-up players whom the local backend knows. The news page prints the codes of those who have one.</summary>
public static class SimulatedPlayers
{
    // This comes before what uses it, because static members are set in the order in which they are declared.
    private static readonly string[] GuestNames =
    [
        "Pepper Joe", "Lottie Leaf", "Cousin Fig", "Waldo Woods", "Tansy", "Uncle Bark", "Birdie Bloom", "Clem", "Peat Pete",
        "Zinnia", "Grandpa Gourd", "Olive Branch", "Hollis", "Sorrel Sue", "Jasper Green", "Ginger Snap", "Lark", "Petra Pots",
        "Russet", "Dill & Daughter",
    ];

    /// <summary>She sends a gift to everybody who adds her.</summary>
    public const string GenerousId = "4be07-91d2a-c55f3";

    public static IReadOnlyDictionary<string, PlayerProfile> ByCode { get; } = new Dictionary<string, PlayerProfile>
    {
        ["MAR-SOL"] = Player(GenerousId, "Marisol", 8, "7", [9, 6, 4, 2], [3, 3, 2, 1]),
        ["BIG-TOB"] = Player("a03c9-7e4b1-20d86", "Big Tobin", 5, "4", [7, 4, 2, 1], [2, 1, 0, 0]),
        ["FER-NCO"] = Player("9d1f4-b68c0-e7a25", "Fern & Co", 6, "3", [6, 3, 2, 0], [1, 0, 0, 0]),
        ["OLD-MOS"] = Player("7c2e5-f01a9-3b4d8", "Old Moss", 11, "2", [5, 2, 1, 0], [0, 0, 0, 0]),
    };

    /// <summary>The friends of the simulated Facebook account.</summary>
    public static IReadOnlyList<PlayerProfile> OnFacebook { get; } =
    [
        Player("52e8a-0c3d7-f19b4", "Juniper", 10, "1", [4, 2, 0, 0], [0, 0, 0, 0]),
        Player("e6b10-4a8f2-97c3d", "Aunt Clover", 16, "5", [8, 5, 3, 1], [2, 2, 1, 0]),
    ];

    /// <summary>The players who accept the player's own invitation, in this order.</summary>
    public static IReadOnlyList<PlayerProfile> Guests { get; } =
    [
        .. GuestNames.Select((name, i) => Player(
            $"5e{i:000}-1c0d7-93fa2", name, 1 + (i * 5 % 16), $"{1 + (i % 3)}", [3 + (i % 3), i % 3, i % 2, 0], [0, 0, 0, 0])),
    ];

    public static IEnumerable<PlayerProfile> All => [.. ByCode.Values, .. OnFacebook, .. Guests];

    public static PlayerProfile? Find(string playerId) => All.FirstOrDefault(player => player.Id == playerId);

    private static PlayerProfile Player(string id, string name, int head, string location, int[] strains, int[] trophies) => new()
    {
        Id = id,
        Name = name,
        Avatar = $"people/manager-{head:00}-portrait",
        HighestLocation = location,
        Strains = strains,
        Trophies = trophies,
    };
}

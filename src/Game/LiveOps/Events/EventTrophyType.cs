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

    private const string Stem = "Trophy";
    private const int UnknownOrder = 100;

    /// <summary>The trophy that a text names, without any text around it.</summary>
    public static string ClearStringForTrophy(string text) => text.IndexOf(Stem, StringComparison.Ordinal) is >= 0 and var start
        ? text.Substring(start, Math.Min(Stem.Length + 1, text.Length - start))
        : text;

    /// <summary>Better trophies have higher numbers; an unknown one has the highest.</summary>
    public static int GetOrder(string trophy) => ClearStringForTrophy(trophy) switch
    {
        None => 0,
        Trophy1 => 1,
        Trophy2 => 2,
        Trophy3 => 3,
        Trophy4 => 4,
        _ => UnknownOrder,
    };

    public static CrateSkinType GetCrateType(string trophy) => ClearStringForTrophy(trophy) switch
    {
        None => CrateSkinType.Crate1,
        Trophy2 => CrateSkinType.Trophy2,
        Trophy3 => CrateSkinType.Trophy3,
        Trophy4 => CrateSkinType.Trophy4,
        _ => CrateSkinType.Trophy1,
    };

    public static bool IsTrophyCrate(CrateSkinType crate) => crate is >= CrateSkinType.Trophy1 and <= CrateSkinType.Trophy4;

    public static string GetName(string trophy) => Language.Lookup($"trophy-{ClearStringForTrophy(trophy)}", "");
}

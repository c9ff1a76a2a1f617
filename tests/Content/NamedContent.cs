using System.Text.RegularExpressions;

namespace Greenstack.Tests;

/// <summary>
/// Finds the names of texts, sprites, sounds and screens in source code, and says which of them lead nowhere.
/// In a name that is put together, such as <c>$"ui/btn-{tone}"</c>, each hole may stand for anything.
/// </summary>
public sealed partial class NamedContent
{
    private readonly HashSet<string> texts = [.. TextTable(SupportedLanguage.English).Keys];
    private readonly HashSet<string> sprites = [.. SpriteCatalog.Current.Names, .. SpriteCatalog.Current.Aliases.Keys];
    private readonly HashSet<string> spriteFolders = [.. SpriteCatalog.Current.Names.Select(name => name.Split('/')[0])];
    private readonly HashSet<string> screens = [.. PopupController.GamePopups.Select(type => type.Name)];

    public static Dictionary<string, string> TextTable(SupportedLanguage language) =>
        GameJson.TryRead(LocalizationData.DefaultTextData(language) ?? "", out Dictionary<string, string>? table)
            ? table
            : throw new InvalidDataException($"The {language} texts are unreadable.");

    /// <summary>Texts and sprites are recognised by their shape, sounds and screens by how they are used.</summary>
    public IEnumerable<string> MissingInCode(string line)
    {
        if (line.TrimStart().StartsWith("//", StringComparison.Ordinal))
            return [];
        string[] literals = Names(Literal(), line);
        return
        [
            .. literals.Where(LooksLikeSprite).Union(Names(SpriteUse(), line))
                .Where(name => !IsSpriteOrFamily(name)).Select(name => $"sprite '{name}'"),
            .. literals.Where(LooksLikeTextKey).Union(Names(TextUse(), line))
                .Where(key => !Fits(texts, key)).Select(key => $"text '{key}'"),
            .. Names(SoundUse(), line).Where(name => !SoundClip.All.ContainsKey(name)).Select(name => $"sound '{name}'"),
            .. Names(ScreenUse(), line).Where(name => !screens.Contains(name)).Select(name => $"screen '{name}'"),
            .. Names(TemplateUse(), line).Where(name => !Templates.Exists(name)).Select(name => $"template '{name}'"),
        ];
    }

    private static string[] Names(Regex use, string line) =>
        [.. use.Matches(line).SelectMany(match => match.Groups["name"].Captures, (_, name) => name.Value)];

    /// <summary>If a name ends in a hyphen, the rest is added later.</summary>
    private static bool Fits(HashSet<string> known, string name)
    {
        if (!name.Contains('{') && !name.EndsWith('-'))
            return known.Contains(name);
        var pattern = new Regex($"^{Hole().Replace(name, ".*")}{(name.EndsWith('-') ? "" : "$")}");
        return known.Any(pattern.IsMatch);
    }

    [GeneratedRegex(@"(?="" (?<name> [a-z] (?: [\w/-] | \{[^{}""]+\} )* ) "")", RegexOptions.IgnorePatternWhitespace)]
    private static partial Regex Literal();

    [GeneratedRegex(@"\{[^{}]+\}")]
    private static partial Regex Hole();

    [GeneratedRegex(@"(?:UILocSheet|(?<!response\.)GetText|SetText|LocalizationController\.Format)\(""(?<name>[\w-]+)""")]
    private static partial Regex TextUse();

    [GeneratedRegex("""
        (?: Sound(?:Manager|Player\.Current)\.Play(?:Music)?\( | (?:Sound|SoundName|Track) \s (?:\{[^}]*\}\s)? =\s )
        (?: [^";]* \?\s "(?<name>[\w-]+)" \s:\s )? "(?<name>[\w-]+)"
        """, RegexOptions.IgnorePatternWhitespace)]
    private static partial Regex SoundUse();

    /// <summary>Finds the names that have no folder, which are aliases.</summary>
    [GeneratedRegex(@"\b(?:FindSprite|Picture)\(""(?<name>[^""]+)""\)")]
    private static partial Regex SpriteUse();

    [GeneratedRegex(@"\.(?:Create|Get)\(""(?<name>Popup\w+)""")]
    private static partial Regex ScreenUse();

    [GeneratedRegex(@"FindPrefab(?:<\w+>)?\(""(?<name>[^""]+)""")]
    private static partial Regex TemplateUse();

    private bool LooksLikeSprite(string literal) =>
        literal.Split('/') is [var folder, { Length: > 0 }] && spriteFolders.Contains(folder);

    /// <summary>
    /// It begins with the same word as some key, and isn't the beginning of a picture's name, as that of a look would be.
    /// </summary>
    private bool LooksLikeTextKey(string literal) =>
        literal.Split('-') is [var word, _, ..]
        && !literal.Contains('/')
        && texts.Any(key => key.StartsWith($"{word}-", StringComparison.Ordinal))
        && (texts.Contains(literal) || !sprites.Any(sprite => sprite.Contains($"/{literal.Split('{')[0]}")));

    /// <summary>A family has one picture for each rarity or each look.</summary>
    private bool IsSpriteOrFamily(string name) =>
        Fits(sprites, name) || Fits(sprites, $"{name}-rare") || Fits(sprites, $"{name}-2");
}

/*
 * Gathers names from the rows by reflection and reports those that the sprite catalogue or the
 * English texts can't resolve. Names does the gathering for sprites and texts alike, and Run adds
 * two checks of its own on strains. Each problem's message begins with the name at fault or
 * carries the row's key, which is what TableFiles.Locate searches for.
 */
namespace Greenstack.DesignChecker;

/// <summary>
/// Finds sprites and texts that the tables name but the package lacks, and harvest times on which they disagree. What a member
/// refers to is known from its name.
/// </summary>
internal static class PackageCheck
{
    /// <summary>
    /// These are matched as endings, case included, so a field called "SmallIcon" is checked as
    /// well.
    /// </summary>
    private static readonly string[] SpriteMembers = ["Icon", "IconName", "ImageName", "AvatarName"];
    private static readonly string[] TextMembers = ["TitleKey"];

    public static IEnumerable<DesignProblem> Run(GameSettings settings)
    {
        // Without the file, the empty object makes each text name count as missing.
        string english = PackagedFiles.ReadText("texts/English.json") ?? "{}";
        Dictionary<string, string> texts = GameJson.Read<Dictionary<string, string>>(english) ?? [];
        // A strain "haze" needs the texts "haze" and "haze-description". The join passes over
        // levels whose StrainKey matches no strain.
        return
        [
            .. from name in Names(settings, SpriteMembers)
               where !IsSprite(name.Value)
               select Problem(name.Table, name.Value, "sprite"),
            .. from name in Names(settings, TextMembers)
               where !texts.ContainsKey(name.Value)
               select Problem(name.Table, name.Value, "text"),
            .. from strain in settings.Strains
               from key in (string[])[strain.Key, $"{strain.Key}-description"]
               where !texts.ContainsKey(key)
               select Problem(nameof(settings.Strains), key, "text"),
            .. from level in settings.StrainProperties
               join strain in settings.Strains on level.StrainKey equals strain.Key
               where level.Duration != strain.Duration
               select new DesignProblem(
                   nameof(settings.StrainProperties),
                   strain.Key,
                   $"Level {level.Level} has Duration {level.Duration}, but the strain has {strain.Duration}"),
        ];
    }

    /// <summary>
    /// Only array tables and public fields are read. Empty values and those that aren't strings are
    /// dropped, so a row may leave a name blank.
    /// </summary>
    private static IEnumerable<(string Table, string Value)> Names(GameSettings settings, string[] memberEndings) =>
        from table in typeof(GameSettings).GetFields()
        where table.FieldType.IsArray
        from row in ((Array)table.GetValue(settings)!).Cast<object>()
        from member in row.GetType().GetFields()
        where Array.Exists(memberEndings, ending => member.Name.EndsWith(ending, StringComparison.Ordinal))
        let value = member.GetValue(row) as string
        where !string.IsNullOrEmpty(value)
        select (table.Name, value);

    /// <summary>
    /// A name passes if the catalogue has it either as written or behind the house prefix.
    /// </summary>
    private static bool IsSprite(string name) =>
        SpriteCatalog.Current.Find(name) is not null
        || SpriteCatalog.Current.Find(LocationPictures.HousePrefix + name) is not null;

    /// <summary>The missing name comes first, because it leads to the row.</summary>
    private static DesignProblem Problem(string table, string name, string kind) =>
        new(table, "", $"{name} is no {kind} of the package");
}

namespace Greenstack.Game;

public interface iI18nObjectData
{
    string? i18nDefaultString { get; }

    string? i18nId { get; }

    string getStringByID();
}

/// <summary>
/// A text id with its default. Every setter of these templates accepts one in place of a text, but shows nothing for it,
/// because these ids aren't in any text table. Words that the player reads go through <see cref="LocalizationController"/>.
/// </summary>
public record struct i18nData(string? id, string? defaultS) : iI18nObjectData
{
    public readonly string? i18nDefaultString => defaultS;

    public readonly string? i18nId => id;

    public static implicit operator string(i18nData text) => text.getStringByID();

    public void init(string _ID, string _default)
    {
        id = _ID;
        defaultS = _default;
    }

    public readonly string getStringByID() => "";
}

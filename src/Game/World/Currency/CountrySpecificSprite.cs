namespace Greenstack.Game;

/// <summary>
/// Replaces a picture with a country's version of it or, at an event, with the matching picture of the event's money.
/// </summary>
public sealed class CountrySpecificSprite : CountrySprite
{
    private Sprite? defaultSprite;

    /// <summary>For versions that <see cref="Money.Picture"/> can't find by name.</summary>
    public CountrySpriteSetting[] Settings { get; init; } = [];

    /// <summary>At an event <see cref="eventSprite"/> is shown, or nothing if there is none.</summary>
    public bool overrideEventSprite { get; init; }

    public Sprite? eventSprite { get; init; }

    public override void Refresh()
    {
        defaultSprite ??= Sprite;
        string countryId = ShownCountryId;
        if (overrideEventSprite && EventManager.IsEventId(countryId))
            Sprite = eventSprite;
        else if (Array.Find(Settings, entry => entry.CountryId == countryId) is { } own)
            Sprite = AssetManager.FindSprite(own.SpriteName);
        else
            Sprite = Money.Picture(defaultSprite?.Name ?? "", countryId) ?? defaultSprite;
    }
}

public sealed record CountrySpriteSetting(string CountryId, string SpriteName);

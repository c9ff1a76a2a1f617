namespace Greenstack.Game;

/// <summary>Swaps a picture for a country's version of it, and at an event for the like picture of the event's money.</summary>
public sealed class CountrySpecificSprite : CountrySprite
{
    private Sprite? defaultSprite;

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
        else if (CurrencySkin.OfCountry(countryId) is { } skin)
            Sprite = skin.GetSprite(CurrencySkin.NameToSpriteType(defaultSprite?.Name));
        else if (Array.Find(Settings, entry => entry.CountryId == countryId) is { } own)
            Sprite = AssetManager.FindSprite(own.SpriteName);
        else
            Sprite = defaultSprite;
    }
}

public sealed record CountrySpriteSetting(string CountryId, string SpriteName);

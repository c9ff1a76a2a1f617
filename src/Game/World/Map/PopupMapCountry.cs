/*
 * Lays clouds and a sign over a country on the map, and clears them away once the country's state
 * says that it is unlocked. Nothing is bought here: the price opens PopupCountryDetails, and Poll
 * notices the change in the shared state afterwards. Poll advances one number, parted, from which
 * the sign's fade and the path of the clouds follow.
 */
namespace Greenstack.Game;

/// <summary>The clouds over a locked country, with its crest and its price. They part when the country is bought.</summary>
public sealed class PopupMapCountry : Widget
{
    public const float PartingSeconds = 0.8f;

    private const float DriftWay = 6;
    private const float PartingWay = 460;

    private readonly List<(PivotPicture Picture, float X)> clouds = [];
    private readonly Widget sign = new();

    /// <summary>Runs from 0, while the country is locked, to 1, when the clouds have gone.</summary>
    private float parted;

    public PopupMapCountry(MapLayout.Country place, MapLayout.Ornament[] cover)
    {
        CountryId = place.Id;
        this.CenterAt(place.Island[0], place.Island[1]);
        // A country bought earlier starts out hidden, so its clouds aren't seen to part again.
        Active = !CountryState.IsUnlocked;
        foreach (MapLayout.Ornament cloud in cover)
            clouds.Add((AddChild(new PivotPicture(cloud.Sprite).At(cloud.At[0], cloud.At[1])), cloud.At[0]));

        var price = new PriceButton(Tone.Orange, "icons/cash", () => CountrySetting?.UnlockCost ?? 0, UnlockClicked)
        {
            Name = $"Unlock country {CountryId}",
            MinWidth = 150,
            AffordableWhen = () => CanAffordUnlock,
        };
        price.Icon.Add(new CurrencySprite { CountryId = CountrySetting?.UnlockCostCountryCurrency });
        Ribbon comingSoon = Ribbon.New("map-coming-soon").Tall(28).CenterAt(0, 96);
        AddChild(sign.At(0, 0)).Holding(
            new PivotPicture($"map/emblem-{CountryId}") { Zoom = 1.9f }.At(0, -20),
            new Label(CountrySetting?.Name ?? "", TextStyles.Outlined(25, Palette.Ink, 5)).CenterAt(0, 58),
            price.Tall(54).CenterAt(0, 108).ShownWhen(() => IsForSale),
            comingSoon.ShownWhen(() => !IsForSale));
    }

    public string CountryId { get; }

    public CountrySetting? CountrySetting => GameSettingsManager.Instance.FindCountry(CountryId);

    public CountryState CountryState => LiveState.Required.FindOrCreateCountryState(CountryId);

    public bool CanAffordUnlock => CountryState.CanAffordUnlock;

    /// <summary>
    /// One switch in the defaults decides for all countries; those without design data stay "coming
    /// soon" regardless.
    /// </summary>
    private bool IsForSale => CountrySetting is not null && GameSettingsManager.Instance.Defaults.IsCanadaUnlockable;

    public void UnlockClicked()
    {
        if (CountrySetting is { } country)
            PopupController.Required.Create<PopupCountryDetails>().ShowCountryUnlockPopup(country);
    }

    protected override void Poll()
    {
        if (CountryState.IsUnlocked)
            parted = Math.Min(1, parted + ((float)FrameTime.UnscaledDelta / PartingSeconds));
        // The sign has faded by parted = 0.25, which is 0.2 of the 0.8 seconds.
        sign.Alpha = 1 - (4 * parted);
        Active = parted < 1;
        for (int i = 0; i < clouds.Count; i++)
        {
            // The outer clouds leave first.
            (PivotPicture picture, float x) = clouds[i];
            // A cloud at x = 0 waits until parted = 0.35, one at 100 until 0.175, and from 200
            // outwards there is no wait.
            float delay = 0.35f * (1 - Math.Min(1, Math.Abs(x) / 200));
            // Dividing by what remains after the delay lets late clouds catch up: at parted = 1
            // they have all gone the full 460.
            float way = PartingWay * Ease.InQuad.At(Math.Max(0, parted - delay) / (1 - delay));
            float drift = DriftWay * (float)Math.Sin((FrameTime.RealNow * 0.5) + (i * 1.7));
            picture.Offset = new Vector2(drift + (x < 0 ? -way : way), 0);
        }
    }
}

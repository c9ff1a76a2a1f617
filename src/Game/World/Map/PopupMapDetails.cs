/*
 * Shows a locked location with its multipliers and strains, and carries out its purchase. Show has
 * to run first, since it sets the state from which the setting, the price and the button's look
 * are read. The unlock button leads to PopupPurchase, which either unlocks the location and books
 * the journey there, or offers cash and passes itself on as the callback.
 */
namespace Greenstack.Game;

/// <summary>Presents a locked location, and sells it.</summary>
public sealed class PopupMapDetails : BasePopup
{
    /// <summary>
    /// PopupCountryDetails announces a new country with this same text.
    /// </summary>
    public const string UnlockedLabelLOC = "unlocked-location";

    private const string IconPretextString = "UI_Header_LocationBanner";

    /// <summary>Gives the player time to read the good news before the loading screen covers it.</summary>
    private const float ReadingSeconds = 1.5f;

    private readonly Window window = new(WindowFrame.Large);
    private readonly Image banner = new();
    private readonly UILocSheet description = new(null, TextStyles.Body) { Wrap = true };
    private readonly UILabel growMultiplier = new(TextStyles.Gain with { Size = 22 });
    private readonly UILabel profitMultiplier = new(TextStyles.Gain with { Size = 22 });
    private readonly UILocSheet strainCount = new(null, TextStyles.Small with { Color = Palette.QuietText });
    private readonly Row strains = new() { Gap = 4, Padding = new Edges(6, 0), Justify = Alignment.Center };
    private readonly PriceButton unlock;

    public PopupMapDetails()
    {
        ShowTopBar();
        // Once the location is unlocked the price counts as affordable, whatever is left of the
        // cash that paid for it.
        unlock = new PriceButton(
            Tone.Orange, "icons/cash", () => Location?.UnlockCost ?? 0, PopupPurchase, "label-unlock", Axis.Horizontal)
        {
            TextSize = 23,
            AffordableWhen = () => TileLocationState is { IsUnlocked: true } or { CanAffordUnlock: true },
        };
    }

    public GrowLocationState? TileLocationState { get; private set; }

    public LocationGameSettings? Location => TileLocationState?.LocationSetting;

    public void Show(string id)
    {
        // The state comes first because Location is read from it. An id without design data ends
        // the method here, before any widget is changed.
        TileLocationState = GameState.FindOrCreateLocationState(id);
        if (Location is not { } location)
            return;
        window.Title.text = location.Name;
        // Banner and description are looked up by the location's name, not its id, so a new name
        // in the design data needs a sprite and a text key to match.
        banner.Sprite = AssetManager.FindSprite(IconPretextString + location.Name);
        description.SetText($"popup-info{location.Name}");
        growMultiplier.text = Money.Factor(location.GrowMultiplier);
        profitMultiplier.text = Money.Factor(TileLocationState.PrestigeProfitMultiplier);
        unlock.Icon.Sprite = Money.CashIcon(TileLocationState.CountryState);

        StrainSetting[] grownHere = GameSettingsManager.FindStrainsByLocation(id);
        // Only a count of exactly one takes the singular text; zero goes with the plural.
        strainCount.SetText(grownHere.Length == 1 ? "popup-map-strains-one" : "popup-map-strains", grownHere.Length);
        // Removes the medals of the location shown before, which would otherwise stay in the row
        // beside the new ones.
        strains.DestroyChildrenImmediate();
        strains.Holding([.. grownHere.Select(StrainMedal)]);
    }

    public void PopupPurchase()
    {
        // Stops a second sale of an unlocked location, which matters because the method is also
        // handed out as a callback below.
        if (TileLocationState is not { IsUnlocked: false, LocationSetting: { } setting } location)
            return;
        if (!location.TryUnlock())
        {
            // The cash is offered in the currency of the location's own country, the one whose
            // icon Show put on the button.
            LazyPurchase.OfferCash(setting.UnlockCost, PopupPurchase, location.CountryState);
            return;
        }

        SoundManager.Play("Store-Collect-Reward");
        OverlayMessageManager.Say(UnlockedLabelLOC, setting.Name);
        Hide();
        TravelManager.Instance.TravelTo(location.LocationId, delay: ReadingSeconds);
    }

    /// <summary>
    /// The medals scroll sideways because a long list doesn't fit: six of them, with their gaps,
    /// take 6 × 68 + 5 × 4 = 428, as much as the banner is wide.
    /// </summary>
    protected override Widget Build() => window.Holding(
        banner.Wide(428).Holding(new Icon("icons/lock", 52).Pin(Anchor.BottomRight, -8, -6)),
        description,
        new Panel().Tall(66).Holding(new Row { Gap = 22 }.Holding(
            new FactRow("icons/basket", "popup-MapDetailsGrowMult", growMultiplier).Flexible(),
            new FactRow("icons/cash-up", "boost-x-profit-label", profitMultiplier).Flexible())),
        new Column { Gap = 4 }.Holding(
            new Row { Padding = new Edges(4, 0) }.Holding(
                new UILocSheet("popup-map-grows-here", TextStyles.OnPaper(15, FontWeight.SemiBold)),
                new Spacer(),
                strainCount),
            new Panel(Panel.InsetViolet) { Padding = 4 }.Tall(88).Holding(new ScrollView(strains, Axis.Horizontal).Tall(78))),
        new NoSeedsWarning(),
        new Row { Justify = Alignment.Center }.Holding(unlock.Sized(310, 62)));

    /// <summary>
    /// Frame and bud start without a sprite and are handed to the component before it shows the
    /// strain. A tap opens the strain's own popup.
    /// </summary>
    private static Widget StrainMedal(StrainSetting strain)
    {
        var frame = new Image();
        var bud = new Icon(null, 38);
        var info = new StrainInfoComponent { BgFrame = frame, Frames = RarityFrames.LookupSubRarity, BudImage = bud };
        GameButton medal = new GameButton(() => PopupStrainInfo.ShowFor(strain)) { Name = strain.Key, Components = [info] };
        info.Show(strain);
        return medal.Sized(68, 76).Holding(frame.Pin(Anchor.Center), bud.Pin(Anchor.Center, 0, -3));
    }
}

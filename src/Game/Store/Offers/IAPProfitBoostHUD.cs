namespace Greenstack.Game;

/// <summary>
/// Advertises the permanent offer until it is bought: on the HUD only until it has been seen, but always on the
/// screens that have their own icon for it.
/// </summary>
public sealed class IAPProfitBoostHUD : BaseOfferHUD
{
    private const string IconName = "PermanentOffer";

    private static readonly TextStyle FactorStyle =
        TextStyles.Outlined(20, Palette.Hex(0x5a2a9e), 4.5f) with { Color = Palette.Hex(0xffe14d) };

    private PermanentOfferSetting? offer;

    /// <summary>Puts it among the banners instead of the offer icons.</summary>
    public bool IsAlert { get; set; }

    public override bool ShouldShow => !IsAlert && WantsAttention;

    /// <summary>The offer is for sale, and the player is at a location where it would count.</summary>
    private static bool IsOnOffer => DefaultSettings.ShowProfitBoostIAP && !EventManager.IsCurrentLocationEvent
        && !GameState.HasPurchasedPermanentProfitMult
        && GameState is { HasCompletedDispensaryTutorial: true, HasCompletedIntroTutorial: true };

    private bool WantsAttention => offer is not null && IsOnOffer && HasShowDelayPassed
        && !GameState.HasSeenPermanentProfitMult && PurchaseQuery.ActiveSale is null;

    private BannerSlot Banner => field ??= new(() => offer!.HudIconSprite, _ => OnClicked())
    {
        Size = eAlertSize.BIG,
        Level = eAlertLevel.LOW,
        OnCreated = alert =>
        {
            alert.text = offer!.RewardValue + "x";
            PlayAppearSound();
        },
    };

    /// <summary>The icon for the top of a screen.</summary>
    public static Widget IconForScreen()
    {
        if (DrawOffer() is not { } offer)
            return new Widget();
        var icon = new OfferIcon { Name = IconName, Zoom = 0.82f };
        icon.SetIconImage(offer.HudIconSprite);
        icon.AddActionInButton(_ => Open(offer));
        return icon.Holding(FactorLabel(offer)).ShownWhen(static () => IsOnOffer);
    }

    public void OnClicked()
    {
        if (offer is not null)
            Open(offer);
    }

    protected override void OnStart() => offer = DrawOffer();

    protected override OfferIcon CreateIcon(OfferIconController icons) =>
        icons.CreateOfferIcon(offer!.HudIconSprite, _ => OnClicked(), OfferRank.Permanent).Named(IconName)
            .Holding(FactorLabel(offer));

    protected override void OnFixedUpdate()
    {
        base.OnFixedUpdate();
        Banner.Keep(IsAlert && WantsAttention);
    }

    private static PermanentOfferSetting? DrawOffer() => GameSettingsManager.GetAllPermanentOffers().Random();

    private static Label FactorLabel(PermanentOfferSetting offer) =>
        new Label(offer.RewardValue + "X", FactorStyle).CenterAt(52, 56);

    private static void Open(PermanentOfferSetting offer)
    {
        GameState.HasSeenPermanentProfitMult = true;
        PopupController?.Get<PopupPermanentOffer>(ePopupAppeareance.SHOW_BUT_HIDDEN).ShowOffer(offer, "HUD");
    }
}

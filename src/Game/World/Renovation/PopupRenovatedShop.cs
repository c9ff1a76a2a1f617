/*
 * Shows the renovated house dropping into place and then its new profit multiplier, and takes the
 * player to that shop. SetPopup fills the widgets and starts the animation, while Build lays out
 * those same instances. The button, the back key and the optional timer all end in GoToShop.
 * CloseAutomatically is read only while SetPopup runs, so it has to be set before that call.
 */
namespace Greenstack.Game;

/// <summary>Celebrates a renovation, and leads to the renovated shop.</summary>
public sealed class PopupRenovatedShop : BasePopup
{
    private const float DropSeconds = 0.7f;
    private const float DropHeight = 420;

    private readonly PivotPicture house = new() { Zoom = 2.8f };
    private readonly UILabel locationName = new(TextStyles.Outlined(32, Tone.Orange.Deep, 6));
    private readonly UILabel multiplier = new(TextStyles.Outlined(84, Tone.Gold.Deep, 12));
    private readonly Confetti confetti = new(480, 480);
    private string? locationId;

    public PopupRenovatedShop()
    {
        Entrance = PopupEntrance.Fade;
        TapAnywhereToHide = false;
        Overlay.Color = Palette.Sunk;
    }

    /// <summary>After this many seconds it leads to the shop by itself; if null, it waits for the player.</summary>
    public float? CloseAutomatically { get; set; }

    public void SetPopup(string id)
    {
        locationId = id;
        GrowLocationState location = GameState.FindOrCreateLocationState(id);
        house.Sprite = LocationPictures.CelebratedHouse(location);
        locationName.text = location.Name;
        multiplier.text = Money.Factor(location.PrestigeProfitMultiplier);
        // The house starts 420 units from its resting place and bounces into it within 0.7
        // seconds; the confetti waits for the end of that tween.
        house.TweenOffset(Vector2.Zero, DropSeconds).From(new Vector2(0, DropHeight)).Eased(Ease.OutBounce).Unscaled()
            .OnComplete(confetti.Burst);
        // Both tweens wait out the drop, so the multiplier starts at 0.7 seconds, is opaque by 0.8
        // and has its full size at 1.1.
        multiplier.TweenZoom(1, 0.4f).From(0.3f).Delayed(DropSeconds).Eased(Ease.OutBack).Unscaled();
        multiplier.TweenFade(1, 0.1f).From(0).Delayed(DropSeconds).Unscaled();
        if (CloseAutomatically is { } waitTime)
            After(waitTime, GoToShop);
    }

    public void GoToShop()
    {
        // The arrival is told to close nothing, because the popups are closed here as soon as the
        // journey has been requested. Without an id from SetPopup, it leads to the current
        // location.
        TravelManager.Instance.TravelTo(locationId ?? GameState.CurrentLocationId, hideAllPopups: false);
        popupController.HideAll();
    }

    public override void OnBackKey() => GoToShop();

    protected override Widget Build() => new Widget().Stretch().Holding(
        new Image(RarityFrames.LookupBackdrop(RarityLevels.Legendary)) { KeepsProportions = false }.Stretch(),
        new Rays(1300) { Alpha = 0.45f }.CenterAt(270, 400),
        new Icon("ui/glow", 560).CenterAt(270, 400),
        house.At(270, 496),
        confetti.CenterAt(270, 390),
        new TitleRibbon("ui/title-ribbon-violet", minWidth: 290)
            .CenterAt(270, 104)
            .Holding(new UILocSheet("popup-renovated-title", TextStyles.Title)),
        locationName.CenterAt(270, 614),
        new UILocSheet("popup-renovated-earns", TextStyles.Outlined(17, Tone.Orange.Deep)).CenterAt(270, 650),
        multiplier.CenterAt(270, 712),
        new TextButton(Tone.Green, "popup-renovated-go", GoToShop) { TextSize = 22 }
            .Sized(280, 62).CenterAt(270, 832).With(new HidePopupButton()));
}

namespace Greenstack.Game;

/// <summary>
/// Offers only the video boost. Just the cheat panel opens it: the HUD's chip opens
/// <see cref="PopupBoostDetails"/>, which covers all boosts.
/// </summary>
public sealed class PopupAd2xBoost : BasePopup
{
    public PopupAd2xBoost() => ShowTopBar();

    protected override Widget Build() => new Window(WindowFrame.Large, "popup-ad-boost-title").Wide(440).Holding(
        new Stage(Stage.Of(RarityLevels.Rare)).Tall(184).Holding(new Row { Gap = 30, Justify = Alignment.Center }.Holding(
            new Icon("goods/ad-cash", 152).With(new CountrySpecificSprite()),
            new NumberLabel(
                () => AdBoostOffer.Multiplier, factor => $"x{(float)factor}", TextStyles.Outlined(76, Tone.Blue.Deep, 11)))),
        new AdBoostOffer());
}

/*
 * Shows the video boost's factor at the current location, the place it belongs to and a clock.
 * Factor and clock are read through functions, while the place name is fixed when the row is
 * built.
 */
namespace Greenstack.Game;

/// <summary>The row of the boost screen about the video boost.</summary>
public sealed class PopupAdBoostDetailsList : Panel
{
    private const string TitleLabelLicalizationID = "label-adWatched-wData";

    public PopupAdBoostDetailsList()
    {
        Height = 62;
        var title = new NumberLabel(
            () => GlobalAdBoostManager.Instance.ActiveProfitMultiplier(LiveState.Required.CurrentLocationId),
            factor => LocalizationController.Format(TitleLabelLicalizationID, (float)factor),
            TextStyles.Name);
        var place = new Label($"({AdBoostOffer.PlaceName})", TextStyles.Footnote with { Size = 13.5f });
        AddChild(new Row { Gap = 10 }.Holding(
            new Icon("icons/tv", 40),
            new Column { Align = Alignment.Start, Justify = Alignment.Center }.Flexible().Holding(title, place),
            PopupBoostDetailsListItem.Clock(() => AdBoostOffer.TimeLeft)));
    }

    /// <summary>
    /// PopupBoostDetails hides the row by this, so it goes once no time is left.
    /// </summary>
    public bool isEmpty => AdBoostOffer.TimeLeft <= 0;
}

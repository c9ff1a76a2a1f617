/*
 * Lists the ended events that brought no cup, as PopupEventTrophyRoom.GetAllMissedEvents selects
 * them. BuildRow lays out a row whose silhouette and description are fixed, so RefreshDisplayItem
 * only has to write the title.
 */
namespace Greenstack.Game;

/// <summary>The events that ended without a cup for the player.</summary>
public sealed class MissedTrophyList() : UIListController<TrophyInfoComponent, EventSetting>(BuildRow)
{
    public const string Silhouette = "Trophy-Sillouette";

    public override IReadOnlyList<EventSetting> GetDataItems() => PopupEventTrophyRoom.GetAllMissedEvents();

    public override void RefreshDisplayItem(TrophyInfoComponent displayItem, EventSetting dataItem) =>
        displayItem.TrophyTitle.text = dataItem.Title;

    private static Panel BuildRow()
    {
        // The widgets held by info are the same ones placed in the panel below, which is how a
        // title set in RefreshDisplayItem appears in the row.
        var info = new TrophyInfoComponent(
            new UILabel(TextStyles.Name) { Align = TextAlign.Left },
            new UILocSheet("popup-trophies-not-earned",
                TextStyles.Small with { Color = Palette.QuietText })
            { Align = TextAlign.Left },
            new Icon(Silhouette, 56));
        return new Panel(Panel.RowLocked).Tall(80).With(info).Holding(new Row { Gap = 14 }.Holding(
            info.TrophyImage,
            new Column { Gap = 2, Justify = Alignment.Center }.Flexible().Holding(info.TrophyTitle, info.TrophyDescription)));
    }
}

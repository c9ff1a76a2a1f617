/*
 * Offers the strains that are neither unlocked nor tied to an event, as tiles that open a popup
 * about the strain when clicked.
 */
namespace Greenstack.Game;

/// <summary>Tiles for the strains that haven't been found yet, each of which says where to find it. Events have none.</summary>
public sealed class PickLockedStrainList() : UIListController<StrainInfoComponent, StrainSetting>(CreateTile)
{
    /// <summary>
    /// A strain without a state counts as locked too, because null also fails to match the unlocked
    /// pattern.
    /// </summary>
    public override IReadOnlyList<StrainSetting> GetDataItems() => EventManager.IsCurrentLocationEvent
        ? []
        : Array.FindAll(
            StrainStateQuery.AllStrainSettings,
            strain => !strain.IsEventStrain && GameState.FindStrainState(strain.Key) is not { IsUnlocked: true });

    public override void RefreshDisplayItem(StrainInfoComponent displayItem, StrainSetting dataItem) =>
        displayItem.Show(dataItem);

    private static GameButton CreateTile()
    {
        var card = new MiniStrainCard(1.3f);
        card.Info.LockedDescription = new UILabel(TextStyles.OnPaper(13.5f, FontWeight.SemiBold)) { Wrap = true };
        // The strain is read at the click, so the popup fits whatever the tile shows by then.
        return new GameButton(Panel.TileGrey, () => PopupStrainInfo.ShowFor(card.Info.StrainSetting))
            .Holding(card.CenterAt(50, 60), card.Info.LockedDescription.CenterAt(50, 127).Sized(90, 32));
    }
}

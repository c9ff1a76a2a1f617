/*
 * Builds a compact tile from a bracket: its ranks, then a row of up to four drops, each a symbol
 * above its amount. The kind of the drop picks the symbol through SymbolOf, and the drop itself
 * gives the colour.
 */
namespace Greenstack.Game;

/// <summary>A bracket as a compact tile, with a plain symbol for each kind of drop. Only the gallery shows one.</summary>
public sealed class TournamentRewardsGroup : Panel
{
    private const int MostDrops = 4;

    public TournamentRewardsGroup(TournamentEventRewardSetting bracket)
        : base(Tile)
    {
        var drops = new Row { Gap = 12, Justify = Alignment.Center };
        foreach (EventRewardDrop drop in bracket.Rewards.Take(MostDrops))
        {
            var icon = new Icon(SymbolOf(drop.RewardType), 40) { Color = drop.IconColor };
            // Cards take their figure from CardCount, so three cards read "x3"; other kinds show
            // RewardValue as it stands.
            bool isCards = drop.RewardType is RewardDropTypes.Cards or RewardDropTypes.ManagerCards;
            drops.AddChild(
                new Column().Holding(icon, new Label(isCards ? $"x{drop.CardCount}" : drop.RewardValue, TextStyles.Small)));
        }

        this.Holding(new Label($"{LocalizationController.Format("popup-rank")} {bracket.RanksText}", TextStyles.Name), drops);
    }

    /// <summary>
    /// A kind that isn't listed gets the cash symbol.
    /// </summary>
    private static string SymbolOf(string rewardType) => rewardType switch
    {
        RewardDropTypes.Buds => "Icon-Tokins",
        RewardDropTypes.Cards => "Icon-Cards",
        RewardDropTypes.Gems => "Icon-Gem",
        RewardDropTypes.Boost => "Lightning",
        RewardDropTypes.ManagerCards => "Icon-Manager-Cards",
        _ => "Icon-Cash",
    };
}

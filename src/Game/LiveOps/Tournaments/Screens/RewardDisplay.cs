namespace Greenstack.Game;

/// <summary>One drop of a bracket: its icon beside its amount.</summary>
public sealed class RewardDisplay : Row
{
    public RewardDisplay(BaseRewardDropSetting drop, TextStyle style)
    {
        Gap = 3;
        int amount = TournamentLook.AmountOf(drop);
        this.Holding(new Icon(null, 36) { Sprite = drop.IconSprite }, new Label(amount > 0 ? $"{amount}" : "", style));
    }
}

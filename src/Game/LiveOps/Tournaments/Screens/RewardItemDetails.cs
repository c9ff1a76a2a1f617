namespace Greenstack.Game;

/// <summary>One drop of a bracket: its icon above its amount.</summary>
public sealed class RewardItemDetails : Column
{
    private readonly Icon ItemIcon;
    private readonly UILabel AmountDisplay = new(TextStyles.Figure with { Size = 15 });

    public RewardItemDetails(float iconSize)
    {
        Align = Alignment.Center;
        ItemIcon = AddChild(new Icon(null, iconSize));
        AddChild(AmountDisplay.Tall(22));
    }

    public bool DontShowX { get; init; }

    /// <summary>
    /// Assigns each drop of a bracket to one of the items, as far as there are enough, and hides the other items.
    /// </summary>
    public static void Fill(RewardItemDetails[] items, TournamentEventRewardSetting? bracket)
    {
        foreach ((int i, RewardItemDetails item) in items.Index())
        {
            EventRewardDrop? drop = bracket?.Rewards.ElementAtOrDefault(i);
            item.Active = drop is not null;
            if (drop is not null)
                item.AssignRewardDetails(drop.IconSprite, TournamentLook.AmountOf(drop));
        }
    }

    public void AssignRewardDetails(Sprite? icon, int amount)
    {
        ItemIcon.Sprite = icon;
        AmountDisplay.text = amount <= 0 ? "" : DontShowX ? $"{amount}" : $"x {amount}";
    }
}

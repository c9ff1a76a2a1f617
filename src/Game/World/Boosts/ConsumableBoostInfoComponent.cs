namespace Greenstack.Game;

/// <summary>Fills in the parts of a boost's card. A card passes in only the parts that it has.</summary>
public class ConsumableBoostInfoComponent : BaseComponent
{
    public ConsumableBoostSetting? Boost { get; set; }

    public Image? CoinBackground { get; set; }

    public bool ApplyColorToCardBackground { get; set; } = true;

    public Image? IconImage { get; set; }

    /// <summary>This and the next two are each shown only for their own kind of boost.</summary>
    public SceneObject? ProfitMultiplierRoot { get; set; }

    public SceneObject? InstantIncomeRoot { get; set; }

    public SceneObject? GrowthMultiplierRoot { get; set; }

    public Label? TitleLabel { get; set; }

    public Label? DurationLabel { get; set; }

    public Label? CashDurationLabel { get; set; }

    /// <summary>Empty for instant income.</summary>
    public Label? MultiplierLabel { get; set; }

    /// <summary>What instant income pays; empty for the other kinds.</summary>
    public Label? CoinDropLabel { get; set; }

    public Label? GrowthDescriptionLabel { get; set; }

    public void Show(ConsumableBoostSetting? boost)
    {
        Boost = boost;
        Refresh();
    }

    public virtual void Refresh()
    {
        if (Boost is not { } boost)
            return;

        bool isIncome = boost.BoostType == ConsumableBoostType.InstantIncome;
        bool isGrowth = boost.BoostType == ConsumableBoostType.GrowthMultiplier;
        ProfitMultiplierRoot?.Active = boost.BoostType == ConsumableBoostType.ProfitMultiplier;
        InstantIncomeRoot?.Active = isIncome;
        GrowthMultiplierRoot?.Active = isGrowth;

        if (ApplyColorToCardBackground)
            CoinBackground?.Color = boost.FrameColor;
        IconImage?.Sprite = boost.IconSprite;
        TitleLabel?.Text = boost.Title;
        DurationLabel?.Text = boost.DurationText;
        CashDurationLabel?.Text = boost.DurationText;
        MultiplierLabel?.Text = isIncome ? "" : $"{boost.Multiplier}x";
        CoinDropLabel?.Text = isIncome ? boost.BaseIncome.ToFigure() : "";
        GrowthDescriptionLabel?.Text = isGrowth ? boost.Description : "";
    }
}
